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

/** Answers whether the phone's owner is there; false on a phone that can't tell. */
const proveOwner = async (t: Translate) => {
  const kind = await getBiometricKind()
  if (!kind) return false
  const prefix = "AUTH.VERIFICATION_CODE"
  return askForBiometrics(t(`${prefix}.${PROMPTS[kind]}`), t(`${prefix}.CANCEL`))
}

/** Offers to sign in by finger or face from now on. Nothing is kept unless all of it succeeds. */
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

/** The code of the second factor by this device's key; nothing when another way has to serve. */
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
    // A lost connection or a server in trouble says nothing about the key.
    if (isRefusal(error)) await record.delete()
    return undefined
  }
}
