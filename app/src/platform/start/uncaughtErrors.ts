type Handler = (error: unknown, isFatal: boolean) => void

/** Replaces the handler of errors that nobody caught. */
export const onUncaughtError = (handler: Handler) =>
  ErrorUtils.setGlobalHandler((error, isFatal) => handler(error, isFatal ?? false))
