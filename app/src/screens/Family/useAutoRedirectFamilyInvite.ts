import { NavigationContext } from "@react-navigation/native"
import { useContext, useEffect, useState } from "react"

import type { FamilyInvite } from "@/domain/user"
import { parseDeepLink } from "@/navigation/deepLinks"
import { wasOpenedByNotification } from "@/platform/notifications/notifications"
import { getLaunchLink } from "@/platform/page/linking"
import { useAppSelector } from "@/store/hooks"

import { openInvitation } from "./openInvitation"

/** In ms. An older record is from an earlier run of the app. */
const FRESH = 5000
/** In ms. For this long, a screen that a link or notification has opened isn't covered. */
const REDIRECT_FIRST = 60_000
const PAUSE = 600

const wasOpenedByRedirect = async () => {
  const [link, isNotified] = await Promise.all([
    getLaunchLink().catch(() => null),
    wasOpenedByNotification().catch(() => false),
  ])
  // A browser always has an address, but it rarely leads into the app.
  return isNotified || (!!link && !!parseDeepLink(link))
}

/** Compares by content, as each new record of the user has a copy of the invitation. */
const isSameInvite = (one?: FamilyInvite | null, other?: FamilyInvite | null) =>
  one?.id === other?.id

/** Opens an invitation automatically when a new record of the user contains one. */
export const useAutoRedirectFamilyInvite = () => {
  const pendingInvite = useAppSelector(({ user }) => user.data.pendingInvite, isSameInvite)
  const lastRefresh = useAppSelector(({ user }) => user.lastRefresh)
  const navigation = useContext(NavigationContext)
  const [start] = useState(() => ({
    at: Date.now(),
    isRedirected: wasOpenedByRedirect(),
    isInFront: () => navigation?.isFocused() ?? true,
  }))

  useEffect(() => {
    if (!pendingInvite || !lastRefresh || Math.abs(lastRefresh - Date.now()) >= FRESH) return
    const open = () => {
      // Doesn't cover another screen; the home's banner shows the invitation, too.
      if (start.isInFront()) openInvitation(pendingInvite)
    }
    void start.isRedirected.then(isRedirected => {
      if (!isRedirected || Date.now() - start.at > REDIRECT_FIRST) setTimeout(open, PAUSE)
    })
  }, [pendingInvite, lastRefresh, start])
}
