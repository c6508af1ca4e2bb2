/** The browser's own online state stands in for the device's reachability service. */
export const onReachabilityChange = (listener: (isReachable: boolean) => void) => {
  const tell = () => listener(navigator.onLine)
  window.addEventListener("online", tell)
  window.addEventListener("offline", tell)
  let isListening = true
  queueMicrotask(() => isListening && tell())
  return () => {
    isListening = false
    window.removeEventListener("online", tell)
    window.removeEventListener("offline", tell)
  }
}
