import type { KeyValueStorage } from "./keyValueStorage.types"

// Each call writes before it returns, so that even the page's last event can save something.
export const keyValueStorage: KeyValueStorage & { clear: () => Promise<void> } = {
  getItem: async key => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async key => localStorage.removeItem(key),
  clear: async () => localStorage.clear(),
}
