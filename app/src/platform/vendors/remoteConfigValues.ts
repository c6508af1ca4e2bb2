/*
 * Merges a source's active values with the app's defaults and converts them on reading. Both are
 * looked up at each call, so a value object taken earlier keeps its old value.
 */
import type { ConfigDefault, ConfigValue, RemoteConfigService } from "./remoteConfigService.types"

const toValue = (value: ConfigDefault): ConfigValue => ({
  asString: () => String(value),
  // Text that isn't a number gives NaN, which becomes 0.
  asNumber: () => Number(value) || 0,
  // The number 1 and the text "Yes" count as true, "2" as false.
  asBoolean: () => /^(1|true|t|yes|y|on)$/i.test(String(value)),
})

interface Source extends Pick<RemoteConfigService, "restore" | "fetchAndActivate" | "activate"> {
  getActivated: () => Record<string, ConfigDefault>
}

/** Creates a service that gives the values of a source, or else the defaults. */
export const createRemoteConfigService = (source: Source): RemoteConfigService => {
  let defaults: Record<string, ConfigDefault> = {}
  return {
    setDefaults: values => {
      defaults = values
    },
    restore: source.restore,
    fetchAndActivate: source.fetchAndActivate,
    activate: source.activate,
    getAll: () =>
      Object.fromEntries(
        Object.entries({ ...defaults, ...source.getActivated() }).map(([key, value]) => [
          key,
          toValue(value),
        ]),
      ),
    // Only a missing value falls through: a fetched false or 0 still beats the default.
    getValue: key => toValue(source.getActivated()[key] ?? defaults[key] ?? ""),
  }
}
