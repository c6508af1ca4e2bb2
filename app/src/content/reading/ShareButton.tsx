/*
 * Offers the share button in two layers: one that fixes its icon and label, and one that connects
 * it to the share sheet and shows it as loading until the sheet has answered or failed.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { usePopup } from "@/design/overlays/Popup"

import { type ShareHandler, type ShareOptions, useShare } from "./useShare"

export const ShareButtonUI = (props: Omit<IconButtonProps, "name">) => {
  const { t } = useTranslation()
  // The order of the props is a rule: a caller may replace the variant and the label, but the name
  // comes after the spread and stays as it is.
  return <IconButton variant="secondary" aria-label={t("COMMON.SHARE")} {...props} name="share" />
}

interface ShareButtonProps {
  options?: ShareOptions
  onShared?: ShareHandler
  /** A press only shows that this isn't possible here. */
  blocked?: boolean
  style?: StyleProp<ViewStyle>
}

export const ShareButton = ({ options, onShared, blocked, style }: ShareButtonProps) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const { share, isSharing } = useShare(options, onShared)
  return (
    <ShareButtonUI
      style={style}
      isLoading={isSharing}
      onPress={blocked ? () => displayText(t("COMMON.DISABLED_ACTION")) : share}
    />
  )
}
