import type { BiometricKind } from "./biometrics"

const KINDS = ["finger", "face", "iris"] as const

/**
 * Browsers know no finger or face. To try out or test what a phone does, write one of the kinds into
 * the local storage under this name: its owner then passes every time.
 */
const STAND_IN = "standIn.biometrics"

export const getBiometricKind = async (): Promise<BiometricKind | undefined> =>
  KINDS.find(kind => kind === localStorage.getItem(STAND_IN))

export const askForBiometrics = async (_message: string, _cancelLabel: string) =>
  (await getBiometricKind()) !== undefined
