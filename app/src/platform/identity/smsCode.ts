import { Platform } from "react-native"

const TIMEOUT = "Timeout Error."

const subscribe = async (listener: (message: string) => void) => {
  const { getOtp, startOtpListener } = await import("react-native-otp-verify")
  return startOtpListener(message => {
    // The system stops waiting after five minutes.
    if (message === TIMEOUT) getOtp().catch(() => {})
    else listener(message)
  })
}

/**
 * Calls the listener with the next SMS that Android recognizes as meant for this app. An iPhone
 * offers the code above its keyboard instead. Returns a function that removes the listener.
 */
export const onSmsCode = (listener: (message: string) => void) => {
  if (Platform.OS !== "android") return () => {}
  const subscription = subscribe(listener)
  // On a phone without this service the user types the code.
  subscription.catch(() => {})
  return () => {
    subscription.then(listening => listening.remove()).catch(() => {})
  }
}
