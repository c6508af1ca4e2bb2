import { NavigationContext } from "@react-navigation/native"
import { useContext, useEffect, useState } from "react"

import type { FamilyInvite } from "@/domain/user"
import { parseDeepLink } from "@/navigation/deepLinks"
import { wasOpenedByNotification } from "@/platform/notifications/notifications"
import { getLaunchLink } from "@/platform/page/linking"
import { useAppSelector } from "@/store/hooks"

import { openInvitation } from "./openInvitation"

/** An older record was kept from an earlier run of the app. */
const FRESH = 5000
/** For so long what a link or a notification has opened isn't covered. */
const REDIRECT_FIRST = 60_000
const PAUSE = 600

const wasOpenedByRedirect = async () => {
  const [link, isNotified] = await Promise.all([
    getLaunchLink().catch(() => null),
    wasOpenedByNotification().catch(() => false),
  ])
  // A browser always has an address, but seldom one that leads into the app.
  return isNotified || (!!link && !!parseDeepLink(link))
}

/** Each change of the user's record brings a copy of the invitation. */
const isSameInvite = (one?: FamilyInvite | null, other?: FamilyInvite | null) =>
  one?.id === other?.id

/** Opens an invitation by itself when a fresh record of the user brings one. */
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
      // Whatever else the user is busy with isn't covered. The home's banner tells it, too.
      if (start.isInFront()) openInvitation(pendingInvite)
    }
    void start.isRedirected.then(isRedirected => {
      if (!isRedirected || Date.now() - start.at > REDIRECT_FIRST) setTimeout(open, PAUSE)
    })
  }, [pendingInvite, lastRefresh, start])
}
