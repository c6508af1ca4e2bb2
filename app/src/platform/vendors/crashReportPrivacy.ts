import type { Breadcrumb, CrashReport, Extra } from "./crashReporter.types"

const HIDDEN_TOKEN = "[token]"
const HIDDEN_VALUE = "[value]"
const MOST_LEVELS = 5

/**
 * Fields that hold answers or health data: only the names of their members may leave the device.
 */
const HEALTH_RECORDS = ["userData", "externalData", "answers"]
/** Fields that hold the contents of requests and answers. */
const REQUEST_CONTENTS = ["headers", "data", "body", "params"]

const THREE_PARTS = /^[\w-]+\.[\w-]+\.[\w-]+$/
const VERSION = /^\d+\.\d+\.\d+$/
const TOKEN_IN_TEXT = /\beyJ[\w-]+\.[\w-]+\.[\w-]+|[\w-]{16,}\.[\w-]{16,}\.[\w-]{16,}/g
const QUERY_IN_TEXT = /(\/[^\s?]*)\?.*/g

const secrets = new Map<string, string>()

/** Keeps a secret out of all reports. Without a value, the last one of this name is forgotten. */
export const protectSecret = (name: string, value?: string | null) => {
  if (value) secrets.set(name, value)
  else secrets.delete(name)
}

export const hideSecrets = (text: string) => {
  let safe = text
  for (const secret of secrets.values()) safe = safe.replaceAll(secret, HIDDEN_TOKEN)
  return safe.replace(TOKEN_IN_TEXT, HIDDEN_TOKEN)
}

const cleanText = (text: string) =>
  THREE_PARTS.test(text) && !VERSION.test(text)
    ? HIDDEN_TOKEN
    : hideSecrets(text).replace(QUERY_IN_TEXT, "$1")

const isRecord = (value: unknown): value is Extra => typeof value === "object" && value !== null

const getFieldNames = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(getFieldNames)
  return isRecord(value) ? Object.keys(value) : HIDDEN_VALUE
}

interface HttpFailure extends Extra {
  status?: number
  path?: string
  message?: string
}

/** The details of a failed request that may be reported; undefined for any other value. */
export const getHttpFailure = (error: unknown): HttpFailure | undefined => {
  if (!isRecord(error)) return undefined
  const answer = isRecord(error.response) ? error.response : error
  const config = [answer.config, error.config].find(isRecord)
  if (!config && !("request" in error) && !("headers" in answer) && answer === error)
    return undefined
  const body = isRecord(answer.data) ? answer.data : undefined
  const message = [body?.message, error.message].find(text => typeof text === "string")
  return {
    status: typeof answer.status === "number" ? answer.status : undefined,
    path: typeof config?.url === "string" ? cleanText(config.url.split("?")[0]) : undefined,
    message: typeof message === "string" ? cleanText(message) : undefined,
  }
}

const cleanValue = (name: string, value: unknown, level: number): unknown => {
  if (HEALTH_RECORDS.includes(name)) return getFieldNames(value)
  if (REQUEST_CONTENTS.includes(name)) return HIDDEN_VALUE
  if (typeof value === "string") return cleanText(value)
  if (!isRecord(value)) return value
  if (level === MOST_LEVELS) return HIDDEN_VALUE
  if (name === "queryKey" && Array.isArray(value))
    return value.map((part, at) => (at === 0 ? cleanValue("", part, level + 1) : HIDDEN_VALUE))
  if (Array.isArray(value)) return value.map(item => cleanValue("", item, level + 1))
  const failure = getHttpFailure(value)
  if (failure) return failure
  if (value instanceof Error) return { name: value.name, message: cleanText(value.message) }
  return cleanExtra(value, level + 1)
}

/** The extra values of a report, without tokens, health records and contents of requests. */
export const cleanExtra = (extra: Extra, level = 0): Extra =>
  Object.fromEntries(
    Object.entries(extra).map(([name, value]) => [name, cleanValue(name, value, level)]),
  )

/**
 * Cleans a finished report. Errors that the reporter catches itself arrive here uncleaned, with a
 * thrown record among the extra values.
 */
export const cleanReport = <Report extends CrashReport>(report: Report): Report => {
  for (const exception of report.exception?.values ?? [])
    if (exception.value) exception.value = hideSecrets(exception.value)
  if (report.message) report.message = hideSecrets(report.message)
  if (report.extra && "__serialized__" in report.extra) report.extra = cleanExtra(report.extra)
  return report
}

/** Removes the query from requests, and drops lines of the console, which can hold anything. */
export const cleanBreadcrumb = <Step extends Breadcrumb>(step: Step): Step | null => {
  if (step.category === "console") return null
  if (step.message) step.message = hideSecrets(step.message)
  const { url, method, status_code } = step.data ?? {}
  if (typeof url === "string") step.data = { url: url.split("?")[0], method, status_code }
  return step
}
