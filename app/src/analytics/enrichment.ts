import { UNKNOWN_COUNTRY } from "@/domain/locale"
import { logAnalytics } from "@/platform/vendors/analyticsLog"
import { store } from "@/store/store"
import { defaultLocale } from "@/translations/i18n"

import { screenView, setAdjustPartnerParameters, logEvent as trackEvent } from "./client"
import { type EventIdentity, getHashedIdentity } from "./hashedIdentity"

export type EventProperties = Record<string, unknown>

let currentScreen: string | undefined
let previousScreen: string | undefined
let notificationOrigin: string | undefined
let dynamicLinkOrigin: string | undefined

/** Says that a notification is about to open a screen. */
export const setNotificationOrigin = (routeName: string) => {
  notificationOrigin = routeName
}

/** Says that a link is about to open a screen. */
export const setDynamicLinkOrigin = (routeName: string) => {
  dynamicLinkOrigin = routeName
}

export const logScreenView = async (view: { screenName: string; screenClass: string }) => {
  const { screenName } = view
  previousScreen = currentScreen
  currentScreen = screenName
  if (screenName !== notificationOrigin) notificationOrigin = undefined
  if (screenName !== dynamicLinkOrigin) dynamicLinkOrigin = undefined
  await screenView(view)
}

const getOriginScreen = () => {
  if (notificationOrigin) return "notification"
  if (dynamicLinkOrigin) return "deep-link"
  return previousScreen
}

const getContext = () => {
  const { storeCountry, storeCountryIso2 } = store.getState().localization
  const originScreen = getOriginScreen()
  return {
    ...(originScreen && { origin_screen: originScreen }),
    ...(currentScreen && { screen: currentScreen }),
    locale: defaultLocale(),
    ...(storeCountry !== UNKNOWN_COUNTRY && { storeCountry }),
    ...(storeCountryIso2 !== UNKNOWN_COUNTRY && { storeCountryIso2 }),
  }
}

/** The services expect texts, except for lists and the revenue. */
const asTexts = (properties: EventProperties) =>
  Object.fromEntries(
    Object.entries(properties).map(([name, value]) => [
      name,
      Array.isArray(value) || name === "revenue" ? value : String(value),
    ]),
  )

/** Sends an event with the screen, language and market it comes from. Only loggers call this. */
export const logEvent = async (name: string, properties: EventProperties = {}) =>
  trackEvent(name, { ...getContext(), ...asTexts(properties) })

/** Sends an event that the advertising networks match with a person, whom they know by digests. */
export const logEventWithFBParams = async (
  name: string,
  properties: EventProperties,
  identity: EventIdentity = {},
): Promise<void> => {
  try {
    const hashed = await getHashedIdentity(properties, identity)
    await setAdjustPartnerParameters(hashed)
    void logEvent(name, { ...properties, ...hashed })
  } catch (error) {
    logAnalytics("Error while hashing the user", error)
  }
}

/** A logger that sends the record it is given. */
export const eventLogger =
  <Properties extends EventProperties>(name: string) =>
  (properties: Properties) =>
    logEvent(name, properties)

/** A logger without properties; also safe as the handler of a press. */
export const bareEventLogger = (name: string) => () => logEvent(name)
