/*
 * Sorts failures of queries and writes into those worth a report and those to pass over. A failure
 * with a numeric status is reported as a message with its details, and one without is taken for a
 * fault in the code and reported as an exception.
 */
import type { QueryKey } from "@tanstack/react-query"

import { captureException, captureMessage } from "@/platform/vendors/crashReporting"

import { ApiError, isCancellation, isTransportFailure, readField } from "./errors"

/** The server's answer that a failure is, or that it holds. */
const getAnswer = (error: unknown) =>
  [readField(error, "response"), error].find(
    answer => typeof readField(answer, "status") === "number",
  )

const reportAnswer = (answer: unknown, code: unknown, queryKey?: QueryKey) => {
  const status = Number(readField(answer, "status"))
  const data = readField(answer, "data")
  const message = readField(data, "message")
  const url = readField(readField(answer, "config"), "url")
  if (status >= 400 && status < 500) return
  if (String(message).toLowerCase() === "canceled") return
  // The query is cut off, so "/apifo/data?secret=1" with a 500 gives "500 while calling
  // /apifo/data". Without an address this is false and "no message" is used.
  const call = typeof url === "string" && `${status} while calling ${url.split("?")[0]}`
  captureMessage(typeof message === "string" && message ? message : call || "no message", {
    level: "error",
    extra: { code, status, data, called: url, queryKey },
  })
}

/** Reports what the app's developers can mend: neither lost networks nor refused requests. */
export const captureQueryError = (error: unknown, query?: { queryKey: QueryKey }) => {
  // Must come before the search for an answer: these failures mostly have no status and would end
  // up as exceptions.
  if (error instanceof ApiError || isCancellation(error) || isTransportFailure(error)) return
  const answer = getAnswer(error)
  if (answer) reportAnswer(answer, readField(error, "code"), query?.queryKey)
  else captureException(error)
}
