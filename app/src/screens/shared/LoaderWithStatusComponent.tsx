import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"

import { isTransportFailure } from "@/api/http/errors"
import { useRetry } from "@/api/http/useRetry"
import { BackButton } from "@/design/bars/BackButton"
import { Loader } from "@/design/Loader"
import { AlertModal } from "@/design/overlays/AlertModal"
import { useGoBack } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { canGoBack } from "@/navigation/navigate"

interface LoaderWithStatusProps {
  isLoading?: boolean
  isError?: boolean
  errorTitle?: string
  errorMessage?: string
  /** The error, to tell a lost network from other failures. */
  failure?: unknown
  /** The label of the button that goes back. */
  errorCta?: string
  /** Tries again what has failed. */
  onRetry?: () => void
  /** Postpones the screen's task. Called instead of going back. */
  onLeave?: () => void
}

/** When there is no screen to go back to, as in the onboarding, closing the alert tries again. */
const LoadingAlert = ({
  errorTitle,
  errorMessage,
  failure,
  errorCta,
  onRetry,
  onLeave,
}: LoaderWithStatusProps) => {
  const { t } = useTranslation()
  const goBack = useGoBack()
  const leave = onLeave ?? goBack
  const leaveLabel = t(onLeave ? "FORM.LATER" : "THERAPY.ERROR.DEFAULT.CTA")
  const cause = isTransportFailure(failure)
    ? "API_ERROR.NO_NETWORK.MSG"
    : "THERAPY.ERROR.DEFAULT.MESSAGE"
  const back = { label: errorCta ?? leaveLabel, onPress: leave }
  const tryAgain = useRetry(onRetry)
  const retry = onRetry && { label: t("API_ERROR.RETRY"), onPress: tryAgain }
  const hasWayBack = !onLeave && canGoBack()
  return (
    <AlertModal
      isVisible
      title={errorTitle ?? t("THERAPY.ERROR.DEFAULT.TITLE")}
      description={errorMessage ?? t(cause)}
      primaryAction={retry ?? back}
      secondaryAction={retry && (onLeave || hasWayBack) ? back : undefined}
      inlineActions={false}
      onClose={retry && !hasWayBack ? tryAgain : leave}
    />
  )
}

/** Fills a screen while its data load, and shows an alert if that fails. */
export const LoaderWithStatusComponent = ({
  isLoading = true,
  isError = false,
  ...alert
}: LoaderWithStatusProps) => {
  if (isError) return <LoadingAlert {...alert} />
  if (!isLoading) return null
  return (
    <SafeAreaView style={{ flex: 1 }}>
      <Stack grow align="center" justify="center">
        <Loader size="lg" />
      </Stack>
      {canGoBack() && (
        <Stack.Absolute top={16} left={16}>
          <BackButton />
        </Stack.Absolute>
      )}
    </SafeAreaView>
  )
}
