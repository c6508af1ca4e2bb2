/*
 * Feeds the shared config service from the page or, failing that, from a request to its origin. A
 * fetch keeps the entries that are plain settings, compares them with the active ones and replaces
 * those at once.
 */
import { PAGE_ORIGIN } from "../page/pageOrigin"
import type { ConfigDefault } from "./remoteConfigService.types"
import { createRemoteConfigService } from "./remoteConfigValues"

let activated: Record<string, ConfigDefault> = {}

/**
 * Adds the `code` that the service's interface promises on a rejection.
 */
const failure = (message: string) =>
  Object.assign(new Error(message), { code: "remoteConfig/failure" })

/**
 * Lists, objects and null are dropped, as `typeof` gives "object" for them.
 */
const isSetting = (entry: [string, unknown]): entry is [string, ConfigDefault] =>
  ["string", "number", "boolean"].includes(typeof entry[1])

/** Reads the values that the page holds, so that the first screen needn't wait for them. */
const takeFromPage = () => {
  const values = window.remoteConfig
  // Cleared once read, so that the next fetch asks the server instead of taking the same values
  // again.
  window.remoteConfig = undefined
  return values
}

const requestValues = async (): Promise<Record<string, unknown>> => {
  const answer = await fetch(`${PAGE_ORIGIN}/demo/remote-config`).catch(() => {
    throw failure("No answer")
  })
  if (!answer.ok) throw failure(`Status ${answer.status}`)
  return answer.json()
}

const fetchValues = async () => {
  const values = takeFromPage() ?? (await requestValues())
  return Object.fromEntries(Object.entries(values).filter(isSetting))
}

declare global {
  interface Window {
    remoteConfig?: Record<string, unknown>
  }
}

/** The stand-in of the browser build: the local services hold the values. */
export const remoteConfigService = createRemoteConfigService({
  restore: async () => {},
  fetchAndActivate: async () => {
    const values = await fetchValues()
    const hasChanged = JSON.stringify(values) !== JSON.stringify(activated)
    activated = values
    return hasChanged
  },
  // A fetch activates its values itself, so none are left waiting here.
  activate: async () => false,
  getActivated: () => activated,
})
