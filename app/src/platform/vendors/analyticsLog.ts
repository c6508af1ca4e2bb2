import { BuildEnv } from "../start/buildEnv"

export interface AnalyticsLogEntry {
  message: string
  subject?: unknown
  values?: object
}

declare global {
  /** What analytics has logged since the start, for tests. Undefined in production. */
  var __analytics: AnalyticsLogEntry[] | undefined
}

const isProduction = BuildEnv.ENV === "PROD"

if (!isProduction) globalThis.__analytics = []

// Others could read the log of a phone.
const withoutContact = (key: string, value: unknown) =>
  isProduction && (key === "email" || key === "phone") ? undefined : value

/** Logs what analytics would send to its services. */
export const logAnalytics = (message: string, subject?: unknown, values?: object) => {
  globalThis.__analytics?.push({ message, subject, values })
  const details = [subject, values && JSON.stringify(values, withoutContact, 2)]
  console.debug(message, ...details.filter(detail => detail !== undefined))
}
