import { randomUUID, webcrypto } from "node:crypto"
import type { Database } from "../database/database.ts"
import { outsideTurn } from "../database/turns.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"

const { subtle } = webcrypto
const CURVE = { name: "ECDH", namedCurve: "P-256" }

/**
 * Encrypts a text for the holder of a device key. The app's device key module does the reverse:
 * - public keys are raw P-256 points (65 bytes) in base64;
 * - the message is base64 of: sender's one-time public key (65 bytes), nonce (12), ciphertext;
 * - the AES-256-GCM key is HKDF-SHA-256 of the shared secret, without salt, info "qel-device-key".
 */
export const encryptFor = async (publicKey: string, text: string) => {
  const receiver = await subtle
    .importKey("raw", Buffer.from(publicKey, "base64"), CURVE, false, [])
    .catch(() => refuse(400, "touchIdPublicKey: this is no public key."))
  const sender = await subtle.generateKey(CURVE, false, ["deriveBits"])
  const shared = await subtle.deriveBits({ name: "ECDH", public: receiver }, sender.privateKey, 256)
  const key = await subtle.deriveKey(
    {
      name: "HKDF",
      hash: "SHA-256",
      salt: new Uint8Array(),
      info: new TextEncoder().encode("qel-device-key"),
    },
    await subtle.importKey("raw", shared, "HKDF", false, ["deriveKey"]),
    { name: "AES-GCM", length: 256 },
    false,
    ["encrypt"],
  )
  const nonce = webcrypto.getRandomValues(new Uint8Array(12))
  const sealed = await subtle.encrypt(
    { name: "AES-GCM", iv: nonce },
    key,
    new TextEncoder().encode(text),
  )
  const senderKey = await subtle.exportKey("raw", sender.publicKey)
  return Buffer.concat([senderKey, nonce, sealed].map(part => new Uint8Array(part))).toString(
    "base64",
  )
}

interface DeviceKey {
  appUserId: number
  publicKey: string
  /** The text that the device has to decrypt to prove that it has the key. Removed afterwards. */
  challenge?: string
}

export type DeviceKeys = ReturnType<typeof createDeviceKeys>

export const createDeviceKeys = (database: Database) => {
  const keys = database.collection<DeviceKey>("deviceKeys")
  const nameOf = (account: Account, deviceId: string) => `${account.id} ${deviceId}`

  return {
    async prepare(account: Account, deviceId: string, publicKey: string) {
      const challenge = randomUUID()
      const encryptedMessage = await outsideTurn(() => encryptFor(publicKey, challenge))
      keys.set(nameOf(account, deviceId), { appUserId: account.id, publicKey, challenge })
      return encryptedMessage
    },

    enroll(account: Account, deviceId: string, publicKey: string, plainMessage: string) {
      const name = nameOf(account, deviceId)
      const key = keys.get(name)
      if (!key?.challenge || key.publicKey !== publicKey || key.challenge !== plainMessage)
        refuse(403, "This device has not proven that it holds the key.")
      keys.set(name, { appUserId: account.id, publicKey })
    },

    publicKeyOf(account: Account, deviceId: string) {
      const key = keys.get(nameOf(account, deviceId))
      if (!key || key.challenge) refuse(403, "This device is not enrolled.")
      return key.publicKey
    },
  }
}
