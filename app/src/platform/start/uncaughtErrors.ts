/**
 * Replaces React Native's global handler; a missing `isFatal` counts as false.
 */
type Handler = (error: unknown, isFatal: boolean) => void

export const onUncaughtError = (handler: Handler) =>
  ErrorUtils.setGlobalHandler((error, isFatal) => handler(error, isFatal ?? false))
