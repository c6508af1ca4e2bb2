/*
 * Creates the Segment client and connects it to its surroundings. Errors slow it down or restart
 * it, reachability switches its flush policies, and three plugins pass its events on to Adjust,
 * Firebase and Mixpanel. The client itself is returned as the pipeline.
 */
import { createClient, type SegmentClient } from "@segment/analytics-react-native"
import { onReachabilityChange } from "@/platform/device/reachability"
import type { EventPipeline, PipelineSettings } from "../eventPipeline.types"
import { QelAdjustPlugin } from "./adjustDestination"
import { createErrorHandler } from "./errorHandler"
import { FirebasePlugin } from "./firebaseDestination"
import { flushNormally, flushRarely, INITIAL_FLUSH_POLICIES, pauseFlushing } from "./flushPolicies"
import { QelMixpanelPlugin } from "./mixpanelDestination"

/** Stops the client from reporting each change between front and background, which isn't used. */
const ignoreAppState = (client: SegmentClient) => {
  // Read by name, past the client's type, so its shape is checked before use; if it differs,
  // nothing is removed.
  const subscription: unknown = Reflect.get(client, "appStateSubscription")
  if (typeof subscription !== "object" || subscription === null) return
  if ("remove" in subscription && typeof subscription.remove === "function") subscription.remove()
}

export const startSegment = (settings: PipelineSettings): EventPipeline => {
  const client = createClient({
    writeKey: settings.writeKey,
    trackAppLifecycleEvents: true,
    trackDeepLinks: true,
    collectDeviceId: true,
    flushPolicies: INITIAL_FLUSH_POLICIES,
    errorHandler: createErrorHandler({
      // Both actions read `client` only when called, as it has no value until `createClient`
      // returns.
      slowDown: () => flushRarely(client),
      restart: () => void client.init(),
    }),
  })
  ignoreAppState(client)
  // A return of the network also ends a limit, since it brings the normal policies back.
  onReachabilityChange(isReachable => (isReachable ? flushNormally : pauseFlushing)(client))
  client.add({ plugin: new QelAdjustPlugin(settings) })
  client.add({ plugin: new FirebasePlugin() })
  client.add({ plugin: new QelMixpanelPlugin() })
  client.context.onChange(settings.onContext)
  // The listener hears only of later changes, so the present context is handed over once here.
  settings.onContext(client.context.get())
  return client
}
