/*
 * Fetches settings as JSON and hands them to `createRemoteConfigService`. The first request leaves
 * when this module runs; the first `fetchAndActivate` takes over its answer, and later ones ask
 * anew. `activated` changes only after a successful answer.
 */
import { PAGE_ORIGIN } from "./pageOrigin"
import type { ConfigDefault } from "./remoteConfigService.types"
import { createRemoteConfigService } from "./remoteConfigValues"

let activated: Record<string, ConfigDefault> = {}

const failure = (message: string) =>
  Object.assign(new Error(message), { code: "remoteConfig/failure" })

/**
 * Null, lists and records are left out: { a: 1, b: null } becomes { a: 1 }.
 */
const isSetting = (entry: [string, unknown]): entry is [string, ConfigDefault] =>
  ["string", "number", "boolean"].includes(typeof entry[1])

const fetchValues = async () => {
  const answer = await fetch(`${PAGE_ORIGIN}/demo/remote-config`).catch(() => {
    throw failure("No answer")
  })
  if (!answer.ok) throw failure(`Status ${answer.status}`)
  const values: Record<string, unknown> = await answer.json()
  return Object.fromEntries(Object.entries(values).filter(isSetting))
}

/** Asked for while the page is being made: its start waits for the answer. */
let early: ReturnType<typeof fetchValues> | undefined = fetchValues()
// Keeps an early failure from counting as unhandled; whoever awaits `early` still gets it.
early.catch(() => {})

/** The stand-in of the browser build: the local services hold the values. */
export const remoteConfigService = createRemoteConfigService({
  restore: async () => {},
  fetchAndActivate: async () => {
    const answer = early ?? fetchValues()
    // Cleared before the wait, so a failed first answer isn't used again.
    early = undefined
    const values = await answer
    const hasChanged = JSON.stringify(values) !== JSON.stringify(activated)
    activated = values
    return hasChanged
  },
  activate: async () => false,
  getActivated: () => activated,
})
