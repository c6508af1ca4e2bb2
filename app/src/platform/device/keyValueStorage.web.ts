import type { KeyValueStorage } from "./keyValueStorage.types"

// Each call reaches the storage before it returns: what is written on the page's last event stays.
export const keyValueStorage: KeyValueStorage & { clear: () => Promise<void> } = {
  getItem: async key => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async key => localStorage.removeItem(key),
  clear: async () => localStorage.clear(),
}
