import { getUuid, sha256 } from "@/platform/identity/crypto"
import { getLaunchLink } from "@/platform/page/linking"
import { BuildEnv } from "@/platform/start/buildEnv"
import { firstDraw } from "@/platform/start/firstDraw"
import { logAnalytics } from "@/platform/vendors/analyticsLog"
import { setPartnerParameters } from "@/platform/vendors/attributionService"
import { captureException } from "@/platform/vendors/crashReporting"
import { createEventPipeline } from "@/platform/vendors/eventPipeline"
import type { EventPipeline, PipelineContext } from "@/platform/vendors/eventPipeline.types"
import {
  clearIdentityCIO,
  identifyCIO,
  initializeCIO,
  recordScreenCIO,
  registerPushTokenCIO,
  sendReadNotificationCIO,
  sendReceivedNotificationCIO,
} from "@/platform/vendors/messagingPlatform"
import type { AdAttribution, IdentificationTraits } from "@/store/slices/analytics"

import { hasAttribution, readAttribution } from "./attribution"
import { AUTH, PAYMENT } from "./events"

export const EURO_ISO4217 = "EUR"

/** The route of the home tab: only it, and the screen opened from it, count as screen views. */
export const HOME_SCREEN = "homeTab"

const CONVERSION_EVENTS: string[] = [
  PAYMENT.ADD_INFO,
  PAYMENT.PURCHASE,
  AUTH.SIGNUP,
  AUTH.ONBOARDING_END,
]
const FLUSH_AT_ONCE_EVENTS: string[] = [AUTH.ONBOARDING_END, AUTH.SIGNUP, PAYMENT.PURCHASE]

const SINK_PATIENCE = 3000

/** The event pipeline; none before its start, and none outside production. */
let segmentClient: EventPipeline | undefined

let isMessagingStarted = false
let launchAttribution: AdAttribution = {}
let onAttribution: ((attribution: AdAttribution) => void) | undefined
let lastScreen: string | undefined

/** Waits for a call to a sink, but not for long. A failure is only logged. */
const waitForSink = async (failure: string, call: () => Promise<unknown> | undefined) => {
  let stopWaiting = () => {}
  const patience = new Promise(resolve => {
    const timer = setTimeout(resolve, SINK_PATIENCE)
    stopWaiting = () => clearTimeout(timer)
  })
  try {
    await Promise.race([call(), patience])
  } catch (error) {
    logAnalytics(failure, error)
  } finally {
    stopWaiting()
  }
}

const readLaunchLink = async () => {
  try {
    const link = await getLaunchLink()
    if (!link) return
    launchAttribution = readAttribution(link, launchAttribution)
  } catch {
    return
  }
  if (launchAttribution.fbclid || launchAttribution.fbpid) onAttribution?.(launchAttribution)
}

const onDeferredLink = (link: string) => {
  try {
    const address = link.replace("__DEEPLINK__", `https://${BuildEnv.WEB_SITE_HOST}/`)
    const attribution = readAttribution(address, launchAttribution)
    if (hasAttribution(attribution)) onAttribution?.(attribution)
  } catch (error) {
    captureException(error, { extra: { deeplink: link } })
  }
}

/** Starts the sinks of a production build; called once, early in every launch. */
export const toggleAnalyticsWithEnv = async (
  env: string,
  attributionCallback?: (attribution: AdAttribution) => void,
) => {
  onAttribution = attributionCallback
  await readLaunchLink()
  if (env !== "PROD" || !BuildEnv.SEGMENT_WRITE_KEY) return
  try {
    segmentClient = await createEventPipeline({
      writeKey: BuildEnv.SEGMENT_WRITE_KEY,
      onContext: notifyWaitingListeners,
      onDeferredLink,
      getInstallProperties: () => ({
        fbclid: launchAttribution.fbclid,
        fbpid: launchAttribution.fbpid,
      }),
    })
  } catch (error) {
    captureException(error)
  }
  isMessagingStarted = await initializeCIO()
}

export const flush = () => waitForSink("Error while flushing", () => segmentClient?.flush())

// The functions below can be called at any time: they wait for the first screen themselves.

/** Sends one event as it is. Features call the loggers instead, which say where the user was. */
export const logEvent = async (name: string, properties: Record<string, unknown> = {}) => {
  await firstDraw
  const sent =
    CONVERSION_EVENTS.includes(name) && !properties.event_id
      ? { ...properties, event_id: getUuid(), extinfo: "a2" }
      : properties
  if (!segmentClient) return logAnalytics("Event track", name, sent)
  await waitForSink("Error while tracking", () => segmentClient?.track(name, sent))
  if (FLUSH_AT_ONCE_EVENTS.includes(name)) void flush()
}

export const screenView = async ({
  screenName,
  screenClass,
}: {
  screenName: string
  screenClass: string
}) => {
  await firstDraw
  if (!segmentClient) return logAnalytics("Screen view", screenName)
  const isNearHome = screenName === HOME_SCREEN || lastScreen === HOME_SCREEN
  lastScreen = screenName
  if (!isNearHome) return
  const properties = { screen_class: screenClass }
  if (isMessagingStarted) {
    await waitForSink("Error while recording a screen", () =>
      recordScreenCIO(screenName, properties),
    )
  }
  await waitForSink("Error while recording a screen", () =>
    segmentClient?.screen(screenName, properties),
  )
}

/** The SHA-256 digest of a text, in lower-case hexadecimal. */
export const getHashedValue = (value: string) => sha256(value)

/** Sends who the user is. The phone number leaves the device only as a digest. */
export const identify = async (
  userId: string,
  { phone, ...traits }: Omit<IdentificationTraits, "id">,
) => {
  await firstDraw
  if (!segmentClient && !isMessagingStarted) return
  const { email, name } = traits
  const sent = {
    ...traits,
    ...(email && { hashedEmail: await getHashedValue(email) }),
    ...(phone && { hashedPhone: await getHashedValue(phone) }),
    ...(name && { hashedFirstName: await getHashedValue(name) }),
  }
  if (isMessagingStarted) {
    await waitForSink("Error while identifying user", () => identifyCIO(userId, sent))
  }
  await waitForSink("Error while identifying user", () => segmentClient?.identify(userId, sent))
}

/** Sends what is queued, then forgets the user. */
export const resetAnalytics = async () => {
  await flush()
  await waitForSink("Error while forgetting the user", () => segmentClient?.reset())
  if (isMessagingStarted) await waitForSink("Error while forgetting the user", clearIdentityCIO)
}

/** Who the user is, as the advertising partners may know it. */
export interface HashedIdentity {
  fbc?: string
  fbp?: string
  hashedEmail?: string
  hashedPhone?: string
  hashedFirstName?: string
  userId?: string
  country?: string
  ge?: string
}

const PARTNER_PARAMETERS = [
  ["fbc", "fbc"],
  ["fbp", "fbp"],
  ["hashedEmail", "em"],
  ["hashedPhone", "ph"],
  ["hashedFirstName", "fn"],
  ["userId", "external_id"],
  ["country", "country"],
  ["ge", "ge"],
] as const

export const setAdjustPartnerParameters = async (identity: HashedIdentity) => {
  await firstDraw
  const parameters: Record<string, string> = {}
  for (const [field, parameter] of PARTNER_PARAMETERS) {
    const value = identity[field]
    if (value) parameters[parameter] = value
  }
  await waitForSink("Error while setting partner parameters", () =>
    setPartnerParameters(parameters),
  )
}

/** Reports a push message that arrived while the app is in front. */
export const sendReceivedNotification = async (data: Record<string, unknown>) => {
  void sendReceivedNotificationCIO(data)
}

/** Reports a push message that the user opened. */
export const sendReadNotification = async (data: Record<string, unknown>) => {
  if (!isMessagingStarted) return
  await waitForSink("Error while reporting a push message", () => sendReadNotificationCIO(data))
}

export const sendAnalyticsPushToken = async (token: string) => {
  if (!isMessagingStarted) return
  await waitForSink("Error while registering the push token", () => registerPushTokenCIO(token))
}

type ContextListener = (context: PipelineContext) => void

let contextListeners: ContextListener[] = []
let lastContext: PipelineContext | undefined

/** Hears of the device as the pipeline knows it, now and after each change. */
export const addSegmentClientIdListener = (listener: ContextListener) => {
  contextListeners = [...contextListeners, listener]
  const timer = setTimeout(() => {
    if (lastContext) listener(lastContext)
  }, 0)
  return () => {
    clearTimeout(timer)
    contextListeners = contextListeners.filter(other => other !== listener)
  }
}

export const notifyWaitingListeners = (context: PipelineContext | undefined) => {
  lastContext = context
  if (context) for (const listener of contextListeners) listener(context)
}
