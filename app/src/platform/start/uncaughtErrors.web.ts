type Handler = (error: unknown, isFatal: boolean) => void

let removeFormer = () => {}

/** A browser goes on after an uncaught error, so none of them is fatal. */
export const onUncaughtError = (handler: Handler) => {
  removeFormer()
  const onError = (event: ErrorEvent) => handler(event.error ?? event.message, false)
  const onRejection = (event: PromiseRejectionEvent) => handler(event.reason, false)
  window.addEventListener("error", onError)
  window.addEventListener("unhandledrejection", onRejection)
  removeFormer = () => {
    window.removeEventListener("error", onError)
    window.removeEventListener("unhandledrejection", onRejection)
  }
}
