import { getErrorStatus, readField } from "@/api/http/errors"
import type { auth, OneFACredentials } from "@/api/session/auth"
import {
  askForBiometrics,
  type BiometricKind,
  getBiometricKind,
} from "@/platform/identity/biometrics"
import { getUuid } from "@/platform/identity/crypto"
import { captureException } from "@/platform/vendors/crashReporting"

import { ECIES } from "./ECIES"

type Translate = (key: string) => string

const PROMPTS: Record<BiometricKind, string> = { finger: "TOUCHID", face: "FACEID", iris: "IRIS" }

/** Asks for finger or face. Returns false on a phone without either. */
const proveOwner = async (t: Translate) => {
  const kind = await getBiometricKind()
  if (!kind) return false
  const prefix = "AUTH.VERIFICATION_CODE"
  return askForBiometrics(t(`${prefix}.${PROMPTS[kind]}`), t(`${prefix}.CANCEL`))
}

/** Offers to sign in by finger or face in future. Stores nothing unless every step succeeds. */
export const enrollTouchId = async (
  email: string,
  prepare: typeof auth.prepareTouchId,
  enroll: typeof auth.enrollTouchId,
  t: Translate,
) => {
  try {
    if (!email || (await ECIES.getDeviceId(email)) || !(await proveOwner(t))) return
    const deviceId = getUuid()
    const record = await ECIES.getDeviceECIES(deviceId, email)
    const touchIdPublicKey = await record?.getPublicKey()
    if (!record || !touchIdPublicKey) return
    const { data } = await prepare({ deviceId, touchIdPublicKey })
    const plainMessage = await record.decryptBufferEcies(data.encryptedMessage)
    if (!plainMessage) return
    const { status } = await enroll({ deviceId, plainMessage, touchIdPublicKey })
    if (status === 200) await record.save()
  } catch (error) {
    if (!readField(error, "ignoreErrorMonitoring")) captureException(error)
  }
}

const isRefusal = (error: unknown) => {
  const status = getErrorStatus(error)
  return status >= 400 && status < 500 && status !== 429
}

/** Gets the second factor's code with this device's key; undefined if the user has to enter it. */
export const performTouchId = async (
  credentials: OneFACredentials,
  email: string,
  requestCode: typeof auth.requestTouchId2faCode,
  t: Translate,
): Promise<string | undefined> => {
  const deviceId = await ECIES.getDeviceId(email)
  if (!deviceId || !(await proveOwner(t))) return undefined
  const record = await ECIES.getDeviceECIES(deviceId, email)
  if (!record) return undefined
  try {
    const { data } = await requestCode({ ...credentials, deviceId })
    const code = await record.decryptBufferEcies(data.encryptedMessage)
    if (!code) await record.delete()
    return code
  } catch (error) {
    // Kept after a lost connection or a failing server, as the key may still be valid.
    if (isRefusal(error)) await record.delete()
    return undefined
  }
}
