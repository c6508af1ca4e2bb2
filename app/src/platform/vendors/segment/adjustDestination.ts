/*
 * Passes pipeline events on to the Adjust SDK. Settings that arrive in `update` start the SDK and
 * hold the token of each counted event, so before them `track` sends nothing to Adjust. `identify`
 * attaches the user's ids as global parameters, which stay until `reset`. Both hand their event
 * back, so that the pipeline can go on with it.
 */
import {
  DestinationPlugin,
  type IdentifyEventType,
  type SegmentAPISettings,
  type TrackEventType,
} from "@segment/analytics-react-native"
import { Adjust, AdjustConfig, AdjustEvent } from "react-native-adjust"

import type { AttributionSettings } from "../eventPipeline.types"

interface AdjustSettings {
  appToken: string
  setEnvironmentProduction?: unknown
  /** The attribution service's token for each event that it counts. */
  customEvents?: Record<string, string>
}

const isAdjustSettings = (entry: unknown): entry is AdjustSettings =>
  typeof entry === "object" &&
  entry !== null &&
  "appToken" in entry &&
  typeof entry.appToken === "string"

/**
 * Callback parameters are texts: "year" stays as it is, 3 becomes "3" and a list becomes its JSON.
 */
const asText = (value: unknown) => (typeof value === "string" ? value : JSON.stringify(value))

export class QelAdjustPlugin extends DestinationPlugin {
  key = "Adjust"
  private settings?: AdjustSettings

  constructor(private readonly attribution: AttributionSettings) {
    super()
  }

  update({ integrations }: SegmentAPISettings) {
    const settings = integrations[this.key]
    if (!isAdjustSettings(settings)) return
    // Has to be read before the next line stores the settings, or it would always be false.
    const isFirstStart = !this.settings
    this.settings = settings
    // Only the boolean true selects production; a missing value or the text "true" gives the
    // sandbox.
    const environment = settings.setEnvironmentProduction === true ? "production" : "sandbox"
    const config = new AdjustConfig(settings.appToken, environment)
    // Only the first config gets the attribution callback, and it must have it before the SDK
    // starts with that config.
    if (isFirstStart) this.reportInstall(config)
    config.setDeferredDeeplinkCallback(({ deeplink }) => this.attribution.onDeferredLink(deeplink))
    Adjust.initSdk(config)
  }

  private reportInstall(config: AdjustConfig) {
    // Runs when the attribution arrives, so the install properties are read then, not at the
    // start. They are spread last and win over a field of the same name.
    config.setAttributionCallback(attribution => {
      void this.analytics?.track("Install Attributed", {
        provider: "Adjust",
        trackerToken: attribution.trackerToken,
        trackerName: attribution.trackerName,
        campaign: {
          source: attribution.network,
          name: attribution.campaign,
          content: attribution.clickLabel,
          adCreative: attribution.creative,
          adGroup: attribution.adgroup,
        },
        ...this.attribution.getInstallProperties(),
      })
    })
  }

  identify(event: IdentifyEventType) {
    if (event.userId) Adjust.addGlobalPartnerParameter("user_id", event.userId)
    if (event.anonymousId) Adjust.addGlobalPartnerParameter("anonymous_id", event.anonymousId)
    return event
  }

  track(event: TrackEventType) {
    const token = this.settings?.customEvents?.[event.event]
    if (!token) return event
    const adjustEvent = new AdjustEvent(token)
    // Revenue and currency never become callback parameters. With revenue 9.9, currency "EUR" and
    // plan "year", only plan is added as one, and the other two go to `setRevenue`.
    const { revenue, currency, ...properties } = event.properties ?? {}
    for (const [name, value] of Object.entries(properties)) {
      if (value !== undefined) adjustEvent.addCallbackParameter(name, asText(value))
    }
    // An amount without a currency is left out, while the event itself is still sent.
    if (typeof revenue === "number" && typeof currency === "string") {
      adjustEvent.setRevenue(revenue, currency)
    }
    Adjust.trackEvent(adjustEvent)
    return event
  }

  reset() {
    // Otherwise the ids of the former user would go along with later events.
    Adjust.removeGlobalPartnerParameters()
  }
}
