export type ConfigDefault = string | number | boolean

export interface ConfigValue {
  asString: () => string
  asNumber: () => number
  asBoolean: () => boolean
}

export interface RemoteConfigService {
  setDefaults: (defaults: Record<string, ConfigDefault>) => void
  /** Brings back the values that were in force when the app was last open. */
  restore: () => Promise<unknown>
  /** Answers whether new values are in force; fails with a `code`. */
  fetchAndActivate: () => Promise<boolean>
  /** Puts values fetched earlier in force. */
  activate: () => Promise<boolean>
  /** Every key that has a fetched value or a default. */
  getAll: () => Record<string, ConfigValue>
  /** A key without either reads as an empty text, 0 and false. */
  getValue: (key: string) => ConfigValue
}
