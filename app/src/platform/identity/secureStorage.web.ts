import type { KeyValueStorage } from "../device/keyValueStorage.types"

const PASSWORD = "password"
const PREFIX = "secure."

let password: string | null = null

/**
 * Browsers have no secure storage. This stand-in keeps the session for all tabs of the browser, so
 * that one of them doesn't sign the others out, and the password only as long as the page.
 */
export const secureStorage: KeyValueStorage = {
  getItem: async key => (key === PASSWORD ? password : localStorage.getItem(PREFIX + key)),
  setItem: async (key, value) => {
    if (key === PASSWORD) password = value
    else localStorage.setItem(PREFIX + key, value)
  },
  removeItem: async key => {
    if (key === PASSWORD) password = null
    else localStorage.removeItem(PREFIX + key)
  },
}
