/*
 * Forwards pipeline events to Mixpanel. The client is created by the first settings that hold a
 * token; until then each call to it is skipped and the event just passes through.
 */
import {
  DestinationPlugin,
  type IdentifyEventType,
  type ScreenEventType,
  type SegmentAPISettings,
  type TrackEventType,
} from "@segment/analytics-react-native"
import { Mixpanel } from "mixpanel-react-native"

const EUROPEAN_SERVER = "https://api-eu.mixpanel.com"

/**
 * An entry of another shape gives an empty text, which the caller treats as no token.
 */
const getToken = (entry: unknown) =>
  typeof entry === "object" && entry !== null && "token" in entry && typeof entry.token === "string"
    ? entry.token
    : ""

export class QelMixpanelPlugin extends DestinationPlugin {
  key = "Mixpanel"
  private mixpanel?: Mixpanel

  update({ integrations }: SegmentAPISettings) {
    const token = getToken(integrations[this.key])
    // Settings can arrive again; the first client then stays, even if the token differs.
    if (!token || this.mixpanel) return
    this.mixpanel = new Mixpanel(token, false)
    // Not awaited, so `update` returns before the client has finished its start.
    void this.mixpanel.init(false, {}, EUROPEAN_SERVER)
  }

  async identify(event: IdentifyEventType) {
    if (event.userId) await this.mixpanel?.identify(event.userId)
    if (event.traits) this.mixpanel?.getPeople().set(event.traits)
    return event
  }

  track(event: TrackEventType) {
    this.mixpanel?.track(event.event, event.properties)
    return event
  }

  screen(event: ScreenEventType) {
    // Screens are sent as ordinary events: "Home" becomes "Viewed Home Screen".
    this.mixpanel?.track(`Viewed ${event.name} Screen`, event.properties)
    return event
  }

  flush() {
    this.mixpanel?.flush()
  }

  reset() {
    this.mixpanel?.reset()
  }
}
