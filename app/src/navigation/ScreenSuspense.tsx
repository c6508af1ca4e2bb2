import { type PropsWithChildren, Suspense, useEffect, useState } from "react"

import { useTranslation } from "react-i18next"

import { CrashBoundary } from "@/design/CrashBoundary"
import { Loader } from "@/design/Loader"
import { RetryButton } from "@/design/RetryButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { ScreenPlaceholder } from "./ScreenPlaceholder"

const CALM_TIME = 300

/** Shows its children after a short while only, as most screens load faster. */
export const AfterDelay = ({ children }: PropsWithChildren) => {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsLong, CALM_TIME, true)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Stack color="secondary" grow>
      {isLong && children}
    </Stack>
  )
}

export const ScreenWaiting = () => (
  <AfterDelay>
    <Loader size="lg" style={{ flex: 1 }} />
  </AfterDelay>
)

/** A screen that can't be drawn leaves the others as they are, and the way back to them. */
const BrokenScreen = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation()
  return (
    <ScreenPlaceholder testID="brokenScreen">
      <Stack grow align="center" justify="center" gap={16} padding={24}>
        <Text font="h2" align="center">
          {t("CRASH_LOG.TITLE")}
        </Text>
        <Text align="center" role="alert">
          {t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR")}
        </Text>
        <RetryButton size="lg" onRetry={onRetry} />
      </Stack>
    </ScreenPlaceholder>
  )
}

const GuardedScreen = ({ children }: PropsWithChildren) => {
  const [attempt, setAttempt] = useState(0)
  return (
    <CrashBoundary
      key={attempt}
      fallback={<BrokenScreen onRetry={() => setAttempt(attempt + 1)} />}
    >
      <Suspense fallback={<ScreenWaiting />}>{children}</Suspense>
    </CrashBoundary>
  )
}

/** Around every screen, for what it loads while it is drawn and for its failures. Navigators call it. */
export const ScreenSuspense = ({ children }: PropsWithChildren) => (
  <GuardedScreen>{children}</GuardedScreen>
)
