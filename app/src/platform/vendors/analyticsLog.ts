import { BuildEnv } from "../start/buildEnv"

export interface AnalyticsLogEntry {
  message: string
  subject?: unknown
  values?: object
}

declare global {
  /** What analytics wrote since the start, for tests; absent in production. */
  var __analytics: AnalyticsLogEntry[] | undefined
}

const isProduction = BuildEnv.ENV === "PROD"

if (!isProduction) globalThis.__analytics = []

// The log of a production phone can be read by others.
const withoutContact = (key: string, value: unknown) =>
  isProduction && (key === "email" || key === "phone") ? undefined : value

/** The debug log of everything that analytics does without its services. */
export const logAnalytics = (message: string, subject?: unknown, values?: object) => {
  globalThis.__analytics?.push({ message, subject, values })
  const details = [subject, values && JSON.stringify(values, withoutContact, 2)]
  console.debug(message, ...details.filter(detail => detail !== undefined))
}
