/*
 * A Button with the translated retry label whose press handler useRetry makes from onRetry; both
 * come after the caller's props and can't be replaced.
 */
import { useTranslation } from "react-i18next"

import { useRetry } from "@/api/http/useRetry"

import { Button, type ButtonProps } from "./Button"

type RetryButtonProps = Omit<ButtonProps, "label" | "onPress"> & {
  /** Reads again what couldn't be loaded. */
  onRetry: () => unknown
}

export const RetryButton = ({ onRetry, ...props }: RetryButtonProps) => {
  const { t } = useTranslation()
  return <Button {...props} label={t("API_ERROR.RETRY")} onPress={useRetry(onRetry)} />
}
