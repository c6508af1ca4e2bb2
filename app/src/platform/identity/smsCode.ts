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
 * Hands over the next SMS that Android knows to be meant for this app; an iPhone offers its code
 * above the keyboard by itself. Answers how to stop listening.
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
