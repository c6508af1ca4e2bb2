/*
 * Forwards pipeline events to Firebase Analytics, with names and traits brought into the form it
 * takes. Each event is returned unchanged, so the conversion affects only what Firebase receives.
 */
import {
  getAnalytics,
  logEvent,
  logScreenView,
  setUserId,
  setUserProperties,
} from "@react-native-firebase/analytics"
import {
  DestinationPlugin,
  type IdentifyEventType,
  type ScreenEventType,
  type TrackEventType,
} from "@segment/analytics-react-native"

const MAX_NAME_LENGTH = 40

/**
 * "Sign Up: Step 1" becomes "Sign_Up__Step_1". Names that differ only in replaced characters or
 * after the 40th one end up the same.
 */
const toFirebaseName = (name: string) =>
  name.replace(/[^a-zA-Z0-9]/g, "_").slice(0, MAX_NAME_LENGTH)

/**
 * Null stays null instead of turning into the text "null"; undefined traits are left out.
 */
const asTexts = (traits: object) =>
  Object.fromEntries(
    Object.entries(traits)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, value === null ? null : String(value)]),
  )

export class FirebasePlugin extends DestinationPlugin {
  key = "Firebase"

  async identify(event: IdentifyEventType) {
    if (event.userId) await setUserId(getAnalytics(), event.userId)
    if (event.traits) await setUserProperties(getAnalytics(), asTexts(event.traits))
    return event
  }

  track(event: TrackEventType) {
    logEvent(getAnalytics(), toFirebaseName(event.event), event.properties)
    return event
  }

  async screen(event: ScreenEventType) {
    // The event's own properties come last, so a `screen_name` among them replaces the default.
    await logScreenView(getAnalytics(), {
      screen_name: event.name,
      screen_class: event.name,
      ...event.properties,
    })
    return event
  }

  reset() {
    return setUserId(getAnalytics(), null)
  }
}
