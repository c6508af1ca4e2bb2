import type { ComponentType } from "react"

export type Extra = Record<string, unknown>

export interface CrashReport {
  message?: string
  culprit?: unknown
  exception?: {
    values?: {
      type?: string
      value?: string
      mechanism?: { type?: string }
      stacktrace?: { frames?: { function?: string }[] }
    }[]
  }
  extra?: Extra
}

/** A step that led to a report. */
export interface Breadcrumb {
  category?: string
  message?: string
  data?: Extra
}

export interface CrashReporter {
  /** `shouldDrop` says which reports aren't sent. Returns whether the reporter runs. */
  start: (shouldDrop: (report: CrashReport) => boolean) => boolean
  captureException: (error: unknown, extra?: Extra) => void
  captureMessage: (message: string, level: "error" | "warning", extra?: Extra) => void
  setUser: (id: string | null) => void
  wrapRoot: <P extends Record<string, unknown>>(root: ComponentType<P>) => ComponentType<P>
  /** Adds the current screen to reports. */
  registerNavigation: (container: unknown) => void
}
