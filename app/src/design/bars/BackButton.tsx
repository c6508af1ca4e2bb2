/*
 * Wraps `IconButton` as the ghost button that leaves a screen, going back unless the caller passes
 * its own `onPress`.
 */
import { useTranslation } from "react-i18next"
import { IconButton, type IconButtonProps } from "../IconButton"
import { useGoBack } from "../ScreenFrame"

export type BackButtonProps = Partial<IconButtonProps> & { type?: "back" | "close" }

/**
 * The other props are spread last, so a caller's `name` or `aria-label` wins over the one `type`
 * picks.
 */
export const BackButton = ({ type = "back", onPress, ...props }: BackButtonProps) => {
  const { t } = useTranslation()
  const goBack = useGoBack()
  return (
    <IconButton
      testID="backButton"
      variant="ghost"
      name={type === "close" ? "close" : "arrow_back_ios_new"}
      aria-label={t(type === "close" ? "COMMON.CLOSE" : "COMMON.BACK")}
      onPress={onPress ?? goBack}
      {...props}
    />
  )
}
