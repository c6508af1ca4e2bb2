export type ConfigDefault = string | number | boolean

export interface ConfigValue {
  asString: () => string
  asNumber: () => number
  asBoolean: () => boolean
}

export interface RemoteConfigService {
  setDefaults: (defaults: Record<string, ConfigDefault>) => void
  /** Restores the values that were active when the app was last open. */
  restore: () => Promise<unknown>
  /** Returns whether new values are active; rejects with an error that has a `code`. */
  fetchAndActivate: () => Promise<boolean>
  /** Activates values that were fetched earlier. */
  activate: () => Promise<boolean>
  /** Every key that has a fetched value or a default. */
  getAll: () => Record<string, ConfigValue>
  /** An unknown key gives an empty text, 0 and false. */
  getValue: (key: string) => ConfigValue
}
