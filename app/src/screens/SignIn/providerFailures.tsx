/*
 * Sorts the errors of provider calls into three kinds and shows a modal for each. A screen passes
 * its error to `getLoginFailure` or `getSignupFailure`, hands the result to `show` and renders
 * `modals`. A single state value holds the current failure, so no two of the modals are visible
 * together.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { getErrorStatus } from "@/api/http/errors"
import { AlertModal } from "@/design/overlays/AlertModal"
import { capitalize } from "@/domain/text"
import { useAppSelector } from "@/store/hooks"
import { APP_STATE } from "@/store/slices/appState"

import type { VendorProvider } from "./providerCalls"

/** What the identity is used for. Sign-ups and logins have the same texts. */
export type Purpose = "authorize" | "signup" | "attach"

interface ModalProps {
  isVisible: boolean
  onClose: () => void
}

/**
 * The common form of the three modals. Its button calls the same `onClose` as the modal itself, so
 * both ways of leaving have the same effect.
 */
const FailureModal = ({
  title,
  message,
  ...props
}: ModalProps & { title: string; message: string }) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_IN.ERROR" })
  return (
    <AlertModal
      {...props}
      title={title}
      description={message}
      primaryAction={{ label: t("BUTTON"), onPress: props.onClose }}
    />
  )
}

export const SignInFailedModal = (props: ModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_IN.ERROR" })
  return (
    <FailureModal
      {...props}
      title={t("SIGN_IN_FAILED_TITLE")}
      message={t("SIGN_IN_FAILED_MESSAGE")}
    />
  )
}

/**
 * The provider is an identifier in small letters, so "google" is put into the text as "Google".
 */
export const NoAccountAssociatedModal = ({
  provider,
  ...props
}: ModalProps & { provider: string }) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_IN.ERROR" })
  return (
    <FailureModal
      {...props}
      title={t("NO_ACCOUNT_TITLE")}
      message={t("NO_ACCOUNT_MESSAGE", { provider: capitalize(provider) })}
    />
  )
}

/**
 * Only "attach" has a text of its own; the other purposes, or none, share the general one.
 */
export const EmailUsedModal = ({
  provider,
  purpose,
  ...props
}: ModalProps & { provider: string; purpose?: Purpose }) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_IN.ERROR" })
  const message =
    purpose === "attach" ? "EMAIL_ALREADY_USED_ATTACH_MESSAGE" : "EMAIL_ALREADY_USED_MESSAGE"
  return (
    <FailureModal
      {...props}
      title={t("EMAIL_ALREADY_USED_TITLE")}
      message={t(message, { provider })}
    />
  )
}

export type ProviderFailure = "failed" | "noAccount" | "emailUsed"

/** The address already has an account without a phone number, so the user can't prove to own it. */
export class EmailInUse extends Error {
  override name = "EmailInUse"
  /**
   * The same status that `getSignupFailure` takes for a used address.
   */
  readonly status = 400
}

/**
 * The class is checked first because its status, 400, would end up as "failed" below, where only
 * 404 is singled out.
 */
export const getLoginFailure = (error: unknown): ProviderFailure => {
  if (error instanceof EmailInUse) return "emailUsed"
  return getErrorStatus(error) === 404 ? "noAccount" : "failed"
}

/**
 * A sign-up has no "noAccount" case: a 404 counts as "failed" here.
 */
export const getSignupFailure = (error: unknown): ProviderFailure =>
  getErrorStatus(error) === 400 ? "emailUsed" : "failed"

/**
 * Shows why signing in with a provider has failed. Render `modals` outside of a sheet that closes.
 */
export const useProviderFailure = (
  provider: VendorProvider,
  { purpose, onClose }: { purpose?: Purpose; onClose?: () => void } = {},
) => {
  // Undefined while there is nothing to show.
  const [failure, setFailure] = useState<ProviderFailure>()
  // While the app isn't active the modal is hidden, but the failure is kept, so it appears once
  // the app is active again. This matters when the provider's own window has covered the app.
  const isInFront = useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)
  // Closing any of the modals clears the failure and then tells the owner, if it gave a callback.
  const close = () => {
    setFailure(undefined)
    onClose?.()
  }
  const propsFor = (kind: ProviderFailure) => ({
    isVisible: isInFront && failure === kind,
    onClose: close,
  })
  // `show` is the state's setter, so a second failure replaces the first one and isn't queued
  // behind it.
  return {
    show: setFailure,
    modals: (
      <>
        <SignInFailedModal {...propsFor("failed")} />
        <NoAccountAssociatedModal {...propsFor("noAccount")} provider={provider} />
        <EmailUsedModal {...propsFor("emailUsed")} provider={provider} purpose={purpose} />
      </>
    ),
  }
}
