const entries = new Map<string, string>()

/** Stands in for the device's secure storage. */
export const secureStorage = {
  getItem: async (key: string) => entries.get(key) ?? null,
  setItem: async (key: string, value: string) => {
    entries.set(key, value)
  },
  removeItem: async (key: string) => {
    entries.delete(key)
  },
}
