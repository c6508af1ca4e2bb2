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
}

export interface CrashReporterOptions {
  /** Answers whether a report, or a trace of what led to it, stays on the device. */
  shouldDrop: (report: CrashReport) => boolean
  /** Takes the secrets out of a text that is about to leave the device. */
  hideSecrets: (text: string) => string
}

export interface CrashReporter {
  /** Answers whether the reporter runs. */
  start: (options: CrashReporterOptions) => boolean
  captureException: (error: unknown, extra?: Extra) => void
  captureMessage: (message: string, level: "error" | "warning", extra?: Extra) => void
  setUser: (id: string | null) => void
  wrapRoot: <P extends Record<string, unknown>>(root: ComponentType<P>) => ComponentType<P>
  /** Makes reports name the screen in use. */
  registerNavigation: (container: unknown) => void
}
