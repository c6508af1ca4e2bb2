/*
 * Draws the sign-in button of any provider and sends its press through `PressGate`. Icon, label
 * and test id follow from the provider, while a gate around the button decides when the handler
 * runs. With no gate around it, the handler runs at once.
 */
import { createContext, useContext } from "react"
import { useTranslation } from "react-i18next"

import { Button, type ButtonProps } from "@/design/Button"
import type { IconName } from "@/design/Icon/Icon"
import { capitalize } from "@/domain/text"

import type { SignInProvider } from "./useHandle2FASuccess"

/**
 * Keyed by the whole provider type, so a new provider doesn't compile until it has an icon.
 */
const ICONS: Record<SignInProvider, IconName> = {
  google: "custom:logo_google",
  apple: "custom:logo_apple",
  qel: "mail_fill",
}

export interface SignInButtonProps {
  variant?: ButtonProps["variant"]
  provider: SignInProvider
  onPress: () => void
  isSubmitting?: boolean
  /** Signed-in users attach a provider to their account. */
  actionLabel?: "CONTINUE_WITH" | "ATTACH_WITH"
}

/** Handles the presses of all provider buttons inside it, for example to delay them. */
export const PressGate = createContext<(press: () => void) => void>(press => press())

export const SignInButton = ({
  variant = "secondary",
  provider,
  onPress,
  isSubmitting,
  actionLabel = "CONTINUE_WITH",
}: SignInButtonProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_IN" })
  const gate = useContext(PressGate)
  // Signing in by e-mail has a label without a provider name. With `ATTACH_WITH`, "qel" takes the
  // common text like the others.
  const isEmail = provider === "qel" && actionLabel === "CONTINUE_WITH"
  return (
    <Button
      size="lg"
      alignSelf="stretch"
      variant={variant}
      leftIcon={{ name: ICONS[provider] }}
      label={
        isEmail ? t("CONTINUE_WITH_EMAIL") : t(actionLabel, { provider: capitalize(provider) })
      }
      isLoading={isSubmitting}
      onPress={() => gate(onPress)}
      testID={`${provider}Button`}
    />
  )
}
