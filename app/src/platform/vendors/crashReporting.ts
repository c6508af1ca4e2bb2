/*
 * Turns whatever was thrown into a clean error with clean extra values, and passes it to
 * `crashReporter`. `captureException` and `captureMessage` do all their work inside `report`, so a
 * failure in cleaning or sending ends there. The rules for dropping take another way:
 * `bootstrapSentry` hands them to the reporter, which asks them about each event before it is
 * sent.
 */
import { crashReporter } from "./crashReporter"
import type { CrashReport, Extra } from "./crashReporter.types"
import { cleanExtra, getHttpFailure, hideSecrets } from "./crashReportPrivacy"

const includesAll = (text: string, parts: string[]) => parts.every(part => text.includes(part))

const getExceptions = (report: CrashReport) => report.exception?.values ?? []

/** Whether a report is only about a full disk. */
export const shouldDropStorageDiskFullManifestError = (report: CrashReport) => {
  const text = [
    report.message,
    report.culprit,
    ...getExceptions(report).flatMap(({ type, value }) => [type, value]),
  ]
    .filter(part => typeof part === "string")
    .join("\n")
  // The three texts may be spread over the message, the culprit and the exceptions, but all must
  // be there.
  return includesAll(text, [
    "Failed to write manifest file",
    "RCTAsyncLocalStorage",
    "manifest.json",
  ])
}

/**
 * Type and text must match exactly and in the same exception: a TypeError with this text is still
 * sent.
 */
const isConnectionStartError = (report: CrashReport) =>
  getExceptions(report).some(
    ({ type, value }) => type === "Error" && value === "Failed to initialize connection",
  )

/** Whether a report is about the app hanging behind the system's sign-in sheet, which is normal. */
export const shouldDropOAuthSystemWebAuthAppHang = (report: CrashReport) => {
  const exceptions = getExceptions(report)
  const isHang = exceptions.some(
    ({ mechanism, type = "", value = "" }) =>
      mechanism?.type === "AppHang" || type.includes("App Hang") || value.includes("App hanging"),
  )
  // A hang alone isn't enough: a frame of the sign-in must be there too, though it may belong to
  // another exception of the report.
  return (
    isHang &&
    exceptions
      .flatMap(({ stacktrace }) => stacktrace?.frames ?? [])
      .some(({ function: name = "" }) =>
        ["ASWebAuthenticationSession", "OIDExternalUserAgentIOS"].some(part => name.includes(part)),
      )
  )
}

export const shouldDropReport = (report: CrashReport) =>
  shouldDropStorageDiskFullManifestError(report) ||
  isConnectionStartError(report) ||
  shouldDropOAuthSystemWebAuthAppHang(report)

/** Called once, before the first component. Returns whether the reporter runs. */
export const bootstrapSentry = () => crashReporter.start(shouldDropReport)

/**
 * Read once at import, so a `wrapRoot` replaced later on `crashReporter` isn't seen here.
 */
export const wrapRoot = crashReporter.wrapRoot

export const navigationIntegration = {
  registerNavigationContainer: crashReporter.registerNavigation,
}

interface Context {
  level?: "error" | "warning"
  extra?: Extra
}

/**
 * One of the two names is enough: { id: 4 } is itself the extra, while of { level: "warning", id:
 * 4 } only the level is used.
 */
const isContext = (context: Context | Extra): context is Context =>
  "extra" in context || "level" in context

const getExtra = (context?: Context | Extra) => {
  const extra = context && (isContext(context) ? context.extra : context)
  return extra && cleanExtra(extra)
}

/**
 * The caller's error is never changed. If its message holds a secret, a copy with the same name
 * and a cleaned stack is sent, without the class and other fields.
 */
const withoutSecrets = (error: Error) => {
  const message = hideSecrets(error.message)
  if (message === error.message) return error
  const safe = new Error(message)
  safe.name = error.name
  safe.stack = error.stack && hideSecrets(error.stack)
  return safe
}

const toReportedError = (error: unknown, extra?: Extra) => {
  // Comes first, as a failed request can also be an Error. Status 500 from "/a?b=1" with the
  // message "Broken" becomes "500 while calling /a: Broken".
  const failure = getHttpFailure(error)
  if (failure) {
    const { status = "no answer", path = "unknown path", message = "" } = failure
    const reported = new Error(`${status} while calling ${path}: ${message}`)
    reported.name = "HttpFailure"
    // The failure's own status, path and message win over extra values of the same names.
    return { error: reported, extra: { ...extra, ...failure } }
  }
  if (error instanceof Error) return { error: withoutSecrets(error), extra }
  if (typeof error === "string") return { error: new Error(hideSecrets(error)), extra }
  // Any other value, null included, travels under `thrown` and is cleaned like the extra values.
  return { error: new Error("Not an error"), extra: { ...extra, ...cleanExtra({ thrown: error }) } }
}

const report = (send: () => void) => {
  try {
    send()
  } catch {
    // A failure to report must not disturb the caller.
  }
}

/** Reports an error. Also serves as the handler of a rejected promise. */
export const captureException = (error: unknown, context?: Context | Extra) =>
  report(() => {
    const reported = toReportedError(error, getExtra(context))
    crashReporter.captureException(reported.error, reported.extra)
  })

export const captureMessage = (message: string, context?: Context | Extra) =>
  report(() => {
    // Without a level the message counts as an error.
    const level = context && isContext(context) ? context.level : undefined
    crashReporter.captureMessage(hideSecrets(message), level ?? "error", getExtra(context))
  })

export const setSentryUser = (id: number | string) =>
  report(() => crashReporter.setUser(String(id)))

/**
 * Null makes the reporter forget the user.
 */
export const unsetSentryUser = () => report(() => crashReporter.setUser(null))
