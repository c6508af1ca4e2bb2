/**
 * Answers undefined rather than false, so callers can tell unknown from off.
 */
export const useScreenReader = (): boolean | undefined => undefined
