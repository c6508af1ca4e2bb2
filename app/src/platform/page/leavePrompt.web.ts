/**
 * Makes the browser ask before the page closes, until the returned function removes the listener.
 */
const ask = (event: BeforeUnloadEvent) => {
  event.preventDefault()
  // Older browsers only know this.
  event.returnValue = true
}

export const askBeforeLeaving = () => {
  window.addEventListener("beforeunload", ask)
  return () => window.removeEventListener("beforeunload", ask)
}
