const SCRIPT_SCHEMES = ["javascript:", "data:", "vbscript:", "blob:"]

/**
 * Returns the scheme of an address, with its colon, if the address may be handed to the system.
 * Undefined for texts that are no address, and for schemes that can carry a script.
 */
export const openableScheme = (address: string): string | undefined => {
  try {
    // Parsing removes capitals, blanks and tabs, as a browser does when it follows the link.
    const { protocol } = new URL(address)
    return SCRIPT_SCHEMES.includes(protocol) ? undefined : protocol
  } catch {
    return undefined
  }
}
