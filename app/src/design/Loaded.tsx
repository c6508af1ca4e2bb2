import type { UseQueryResult } from "@tanstack/react-query"
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { isTransportFailure } from "@/api/http/errors"
import { NO_NETWORK } from "@/api/http/failureTexts"

import { Loader } from "./Loader"
import { RetryButton } from "./RetryButton"
import { Stack } from "./Stack"
import { Text } from "./Text"

export type Reading = Pick<UseQueryResult, "isLoading" | "isLoadingError" | "failureReason"> & {
  refetch: () => unknown
}

/** Joins several queries into one, which has loaded once all have. */
export const joinReadings = (...readings: Reading[]): Reading => ({
  isLoading: readings.some(({ isLoading }) => isLoading),
  isLoadingError: readings.some(({ isLoadingError }) => isLoadingError),
  failureReason: readings.find(({ failureReason }) => failureReason)?.failureReason ?? null,
  refetch: () => {
    for (const reading of readings) if (getReadState(reading) !== "read") reading.refetch()
  },
})

export const getReadState = ({ isLoading, isLoadingError, failureReason }: Reading) => {
  // Without a network the next attempts won't help: that is said at once.
  if ((isLoading || isLoadingError) && isTransportFailure(failureReason)) return "offline"
  if (isLoadingError) return "failed"
  return isLoading ? "loading" : "read"
}

const FAILURES = {
  offline: NO_NETWORK.text,
  failed: "GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR",
}

interface LoadedProps {
  /** The query that the content needs. */
  reading: Reading
  /** Key of what is said of a failure other than a lost network, in place of the general text. */
  failureText?: string
  /** Among other things of a card, where there is little room. */
  isSmall?: boolean
  children?: ReactNode
}

/** Shows its children once the query has data; until then a loader, or the failure and "Retry". */
export const Loaded = ({ reading, failureText, isSmall, children }: LoadedProps) => {
  const { t } = useTranslation()
  const state = getReadState(reading)
  if (state === "read") return children
  if (state === "loading") return <Loader size="lg" style={{ flex: 1 }} />
  return (
    <Stack grow align="center" justify="center" gap={isSmall ? 8 : 16} padding={isSmall ? 0 : 24}>
      <Text align="center" role="alert">
        {t((state === "failed" && failureText) || FAILURES[state])}
      </Text>
      <RetryButton size={isSmall ? "md" : "lg"} onRetry={reading.refetch} />
    </Stack>
  )
}
