const SCRIPT_SCHEMES = ["javascript:", "data:", "vbscript:", "blob:"]

/**
 * The scheme of an address that may be handed to the system, with its colon.
 * Nothing for what isn't an address and for schemes that can carry a script.
 */
export const openableScheme = (address: string): string | undefined => {
  try {
    // The parser drops capitals, blanks and tabs just as a browser would when it follows the link.
    const { protocol } = new URL(address)
    return SCRIPT_SCHEMES.includes(protocol) ? undefined : protocol
  } catch {
    return undefined
  }
}
