import { BuildEnv } from "../start/buildEnv"
import { openableScheme } from "./addressScheme"

/** The event by which a link reaches the running app; its `detail` is the address. */
export const LINK_EVENT = "qel:link"

export const canOpenAddress = async (address: string) => openableScheme(address) !== undefined

export const openAddress = async (address: string) => {
  const scheme = openableScheme(address)
  if (!scheme) return false
  if (scheme === "http:" || scheme === "https:") {
    window.open(address, "_blank", "noopener")
  } else {
    // Mail and phone apps open without leaving an empty tab behind.
    window.location.assign(address)
  }
  return true
}

/** Opens a page of the local services that stands in for the system settings. */
export const openSettings = async () => {
  window.open("/demo#settings", "_blank", "noopener")
}

/** Read at the start, as navigation changes the page's address. */
const launchAddress = window.location.href

/** Turns an address of the page into the link that would open the app on a phone. */
const toAppLink = (address: string) =>
  address.startsWith(`${window.location.origin}/`)
    ? `https://${BuildEnv.DYNAMIC_LINK_HOST}${address.slice(window.location.origin.length)}`
    : address

/** A browser can't register the app's own scheme: such a link comes as the `link` parameter. */
export const getLaunchLink = async (): Promise<string | null> => toAppLink(launchAddress)

export const onLink = (listener: (link: string) => void) => {
  const onEvent = (event: Event) => {
    if (event instanceof CustomEvent && typeof event.detail === "string")
      listener(toAppLink(event.detail))
  }
  window.addEventListener(LINK_EVENT, onEvent)
  return () => window.removeEventListener(LINK_EVENT, onEvent)
}
