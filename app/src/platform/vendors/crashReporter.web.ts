import { BuildEnv } from "../start/buildEnv"
import type { CrashReporter, Extra } from "./crashReporter.types"

interface RecordedReport {
  level: "error" | "warning"
  error: unknown
  extra?: Extra
  user: string | null
}

const MOST_REPORTS = 100

/** The reports that would have been sent, oldest first. */
export const recordedReports: RecordedReport[] = []

let user: string | null = null

const record = (level: RecordedReport["level"], error: unknown, extra?: Extra) => {
  recordedReports.push({ level, error, extra, user })
  if (recordedReports.length > MOST_REPORTS) recordedReports.shift()
  if (BuildEnv.ENV !== "PROD") console[level === "error" ? "error" : "warn"](error, extra ?? "")
}

/** Stands in for the reporter in the browser: it keeps the reports in `recordedReports`. */
export const crashReporter: CrashReporter = {
  start: () => false,
  captureException: (error, extra) => record("error", error, extra),
  captureMessage: (message, level, extra) => record(level, message, extra),
  setUser: id => {
    user = id
  },
  wrapRoot: root => root,
  registerNavigation: () => {},
}
