/*
 * Feeds the shared config service from Firebase Remote Config. Each step goes through one
 * function, which loads the client on first use, runs the step and copies the active values into a
 * module variable. The getters read that copy, so they need no promise.
 */
import type { ConfigDefault } from "./remoteConfigService.types"
import { createRemoteConfigService } from "./remoteConfigValues"

let activated: Record<string, ConfigDefault> = {}

/** Undefined in a build without a project of the service. */
const loadClient = async () => {
  const { getApps } = await import("@react-native-firebase/app")
  if (!getApps().length) return undefined
  const client = await import("@react-native-firebase/remote-config")
  return { client, instance: client.getRemoteConfig() }
}

let loading: ReturnType<typeof loadClient> | undefined

type Client = NonNullable<Awaited<ReturnType<typeof loadClient>>>

/** Runs a step of the service, then reads the values that are active after it. */
const run = async (step: (client: Client) => Promise<boolean>) => {
  // Steps that overlap share one load, also when it has found no Firebase app.
  loading ??= loadClient()
  const loaded = await loading
  if (!loaded) return false
  const hasChanged = await step(loaded)
  const values = Object.entries(loaded.client.getAll(loaded.instance))
  // Keeps only values from the server; others would hide the app's own defaults, which are merged
  // in later.
  activated = Object.fromEntries(
    values
      .filter(([, value]) => value.getSource() === "remote")
      .map(([key, value]) => [key, value.asString()]),
  )
  return hasChanged
}

export const remoteConfigService = createRemoteConfigService({
  // Initializing brings back stored values but fetches none, hence the fixed false.
  restore: () =>
    run(({ client, instance }) => client.ensureInitialized(instance).then(() => false)),
  fetchAndActivate: () => run(({ client, instance }) => client.fetchAndActivate(instance)),
  activate: () => run(({ client, instance }) => client.activate(instance)),
  getActivated: () => activated,
})
