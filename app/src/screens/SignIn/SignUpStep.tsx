/*
 * Lays out a sign-up question as title, fields, next button and optional footer. It keeps no
 * state: the form around it tells when the button is enabled and when it is busy.
 */
import type { PropsWithChildren, ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Stack } from "@/design/Stack"

type SignUpStepProps = PropsWithChildren<{
  title: string
  /**
   * Locks only the button; a form that also submits by the return key must test its values itself.
   */
  isReady: boolean
  isSubmitting: boolean
  onNext: () => void
  footer?: ReactNode
}>

/** The layout of a question of the sign-up. */
export const SignUpStep = ({
  title,
  isReady,
  isSubmitting,
  onNext,
  footer,
  children,
}: SignUpStepProps) => {
  const { t } = useTranslation()
  return (
    <Stack gap={24}>
      <NavBar title={title} />
      {children}
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("AUTH.SIGN_UP.BTN_NEXT")}
        testID="nextButton"
        disabled={!isReady}
        isLoading={isSubmitting}
        onPress={onNext}
      />
      {footer}
    </Stack>
  )
}
