import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from "expo-local-authentication"

export type BiometricKind = "finger" | "face" | "iris"

const KINDS: Record<AuthenticationType, BiometricKind> = {
  [AuthenticationType.FINGERPRINT]: "finger",
  [AuthenticationType.FACIAL_RECOGNITION]: "face",
  [AuthenticationType.IRIS]: "iris",
}

/** The way in which the phone can recognize its owner; undefined if none is set up. */
export const getBiometricKind = async (): Promise<BiometricKind | undefined> => {
  if (!(await isEnrolledAsync())) return undefined
  const [type] = await supportedAuthenticationTypesAsync()
  return type && KINDS[type]
}

/**
 * Asks for finger or face; returns whether it was recognized. The phone's code isn't accepted
 * instead.
 */
export const askForBiometrics = async (promptMessage: string, cancelLabel: string) => {
  const { success } = await authenticateAsync({
    promptMessage,
    cancelLabel,
    disableDeviceFallback: true,
  })
  return success
}
