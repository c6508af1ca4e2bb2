/*
 * Shows a banner on the home when the store holds a pending invitation with a known first name,
 * and opens that invitation on a press. FamilyInviteBanner reads the store and decides whether to
 * show anything; FamilyInviteBannerUI only draws what it is given.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { logFamilyCoParentSelectInviteBanner } from "@/analytics/accountEvents"
import { PremiumBanner } from "@/design/bars/PremiumBanner"
import { colorTokens } from "@/design/tokens"
import { TAB_NAMES } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"

import { openInvitation } from "./openInvitation"

interface FamilyInviteBannerUIProps {
  coparentName: string
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

const gutters = { marginHorizontal: 16 }

/**
 * The gutters come first in the style list, so the caller's style can override them. Asterisks are
 * taken out for the title only, where "A*nn" becomes "Ann"; the description keeps the name as it
 * is.
 */
export const FamilyInviteBannerUI = ({
  coparentName,
  style,
  onPress,
}: FamilyInviteBannerUIProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "BANNER.PROMOTIONAL.FAMILY" })
  return (
    <PremiumBanner
      style={[gutters, style]}
      onPress={onPress}
      title={t("TITLE", {
        // Asterisks would change the colour.
        name: coparentName.replaceAll("*", ""),
        color1: colorTokens.accent.mandarin.secondary,
        color2: colorTokens.content.primaryInverse,
      })}
      description={t("DESCRIPTION", { name: coparentName })}
    />
  )
}

/** Announces on the home that somebody wants to share an account with the user. */
export const FamilyInviteBanner = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const invitation = useAppSelector(({ user }) => user.data.pendingInvite)
  const name = invitation?.appUser?.firstName
  // An invitation without a first name is treated like none, as both texts are built around the
  // name.
  if (!name) return null
  const open = () => {
    openInvitation(invitation)
    void logFamilyCoParentSelectInviteBanner({ Screen: TAB_NAMES.HOME })
  }
  return <FamilyInviteBannerUI coparentName={name} style={style} onPress={open} />
}

// Skips renders caused by the parent as long as style is the same object; an inline style would
// defeat this. Changes of the invitation still get through, because the selector runs inside the
// component.
FamilyInviteBanner.Memo = memo(FamilyInviteBanner)
