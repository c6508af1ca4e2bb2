/*
 * Sorts pipeline errors into actions: a server limit slows sending down, a failed start is
 * retried, an unknown network error is dropped and the rest is reported. The retry count lives as
 * long as the handler and isn't set back.
 */
import { ErrorType, type SegmentError } from "@segment/analytics-react-native"

import { logAnalytics } from "../analyticsLog"
import { captureException } from "../crashReporting"

/**
 * Compared with the library's own messages, so both texts have to match them exactly.
 */
const FAILED_START = "Client did not initialize correctly"
const SLOW_QUEUE = "Queue restoration timeout"
const MAX_RETRIES = 3
const RETRY_DELAY = 5000

/** Handles errors of the pipeline: it slows down, restarts or reports. */
export const createErrorHandler = (actions: { slowDown: () => void; restart: () => void }) => {
  let retries = 0
  let isRetryPending = false

  const retryLater = () => {
    retries += 1
    isRetryPending = true
    logAnalytics(`Segment init failed, retrying (${retries}/${MAX_RETRIES})...`)
    setTimeout(() => {
      // Cleared before the restart, so that a failure of the new start counts again. The waits
      // grow: 5, 10, then 15 seconds.
      isRetryPending = false
      actions.restart()
    }, RETRY_DELAY * retries)
  }

  const onFailedStart = (error: SegmentError) => {
    // While a retry is waiting, further start errors neither use up an attempt nor get reported.
    if (isRetryPending || error.message === SLOW_QUEUE) return
    if (error.message === FAILED_START && retries < MAX_RETRIES) return retryLater()
    captureException(error, {
      extra: {
        errorType: ErrorType[error.type],
        errorMessage: error.message,
        innerError: error.innerError,
        initRetryCount: retries,
      },
    })
  }

  return (error: SegmentError) => {
    switch (error.type) {
      case ErrorType.NetworkServerLimited:
        return actions.slowDown()
      case ErrorType.NetworkUnknown:
        return
      case ErrorType.InitializationError:
        return onFailedStart(error)
      default:
        captureException(error, { extra: { errorType: ErrorType[error.type] } })
    }
  }
}
