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

/** How the owner can prove to be there; nothing when the phone knows no finger or face. */
export const getBiometricKind = async (): Promise<BiometricKind | undefined> => {
  if (!(await isEnrolledAsync())) return undefined
  const [type] = await supportedAuthenticationTypesAsync()
  return type && KINDS[type]
}

/** Answers whether the owner passed. The phone's code doesn't count. */
export const askForBiometrics = async (promptMessage: string, cancelLabel: string) => {
  const { success } = await authenticateAsync({
    promptMessage,
    cancelLabel,
    disableDeviceFallback: true,
  })
  return success
}
