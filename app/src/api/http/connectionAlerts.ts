/*
 * Turns the outcome of each query into alerts in the store. A failure only starts a timer, and an
 * answer from a server stops the timers concerned and hides what is already shown. The returned
 * function chooses between the two by status, while the timers live in the closure, so one
 * instance has to see all outcomes.
 */
import type { Dispatch } from "@reduxjs/toolkit"

import { ApiErrorAlertCreators } from "@/store/slices/apiError"

import { getErrorStatus, isTransportFailure, readField } from "./errors"

const ALERT_DELAY = 1000

const createDelayed = (run: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  const cancel = () => clearTimeout(timer)
  const start = () => {
    // A repeated failure starts the second anew, so two timers never run side by side.
    cancel()
    timer = setTimeout(run, ALERT_DELAY)
  }
  return { start, cancel }
}

const getBaseURL = (...carriers: unknown[]) => {
  const urls = carriers.map(carrier => readField(readField(carrier, "config"), "baseURL"))
  return urls.find(url => typeof url === "string") ?? ""
}

/**
 * Raises and clears the two app-wide alerts, "no connection" and "being updated", from the outcome
 * of each query. An alert waits a second, in which a good answer calls it off.
 */
export const createConnectionAlerts = (dispatch: Dispatch) => {
  const noNetwork = createDelayed(() => dispatch(ApiErrorAlertCreators.noNetworkAlertShow()))
  // One timer for each server: an answer from one must not call off the alert of another.
  const badGateways = new Map<string, ReturnType<typeof createDelayed>>()

  const startBadGateway = (baseURL: string) => {
    const known = badGateways.get(baseURL)
    const alert =
      known ?? createDelayed(() => dispatch(ApiErrorAlertCreators.badGatewayAlertShow({ baseURL })))
    badGateways.set(baseURL, alert)
    alert.start()
  }

  const clear = (baseURL: string) => {
    badGateways.get(baseURL)?.cancel()
    noNetwork.cancel()
    dispatch(ApiErrorAlertCreators.noNetworkAlertHide())
    dispatch(ApiErrorAlertCreators.badGatewayAlertHide({ baseURL }))
  }

  return (result: unknown, error: unknown) => {
    const baseURL = getBaseURL(result, error, readField(error, "response"))
    if (!error) {
      // Data without a numeric status proves nothing about a server and clears nothing.
      if (getErrorStatus(result)) clear(baseURL)
      return
    }
    const status = getErrorStatus(error)
    // Statuses above 500 other than 502, such as 503, neither raise nor clear an alert.
    if (status === 502 && baseURL) startBadGateway(baseURL)
    else if (status >= 200 && status <= 500) clear(baseURL)
    else if (isTransportFailure(error)) noNetwork.start()
  }
}
