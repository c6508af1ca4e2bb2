/** A page can't read messages: tests send the event "sms" with the text as its `detail`. */
export const onSmsCode = (listener: (message: string) => void) => {
  const onEvent = (event: Event) => {
    if (event instanceof CustomEvent && typeof event.detail === "string") listener(event.detail)
  }
  window.addEventListener("sms", onEvent)
  return () => window.removeEventListener("sms", onEvent)
}
