import type { BiometricKind } from "./biometrics"

const KINDS = ["finger", "face", "iris"] as const

/**
 * Browsers have no biometrics. To try them out, write one of the kinds into the local storage under
 * this name: every check then succeeds.
 */
const STAND_IN = "standIn.biometrics"

export const getBiometricKind = async (): Promise<BiometricKind | undefined> =>
  KINDS.find(kind => kind === localStorage.getItem(STAND_IN))

export const askForBiometrics = async (_message: string, _cancelLabel: string) =>
  (await getBiometricKind()) !== undefined
