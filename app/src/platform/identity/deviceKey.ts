import { gcm } from "@noble/ciphers/aes.js"
import { p256 } from "@noble/curves/nist.js"
import { hkdf } from "@noble/hashes/hkdf.js"
import { sha256 } from "@noble/hashes/sha2.js"
import { getRandomBytes } from "expo-crypto"

const POINT_LENGTH = 65
const NONCE_LENGTH = 12
const INFO = new TextEncoder().encode("qel-device-key")

const toText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const toBytes = (text: string) => Uint8Array.from(atob(text), char => char.charCodeAt(0))

/**
 * A key pair of this device, as a text to be kept in secure storage. The service encrypts for it:
 * - public keys are points of P-256 in full length, in base64;
 * - a message is the sender's one-time public key, a nonce and the AES-256-GCM ciphertext, in base64;
 * - its key is the HKDF-SHA-256 of the shared secret.
 */
export const generateEciesKey = async () => toText(p256.keygen(getRandomBytes(48)).secretKey)

export const getEciesPublicKey = async (key: string) =>
  toText(p256.getPublicKey(toBytes(key), false))

/** Throws for a message that wasn't encrypted for this key. */
export const decryptBufferEcies = async (key: string, message: string) => {
  const bytes = toBytes(message)
  const sender = bytes.subarray(0, POINT_LENGTH)
  const nonce = bytes.subarray(POINT_LENGTH, POINT_LENGTH + NONCE_LENGTH)
  // The curve's point without its prefix byte: both sides derive from its first coordinate.
  const shared = p256.getSharedSecret(toBytes(key), sender).subarray(1)
  const secret = hkdf(sha256, shared, undefined, INFO, 32)
  const text = gcm(secret, nonce).decrypt(bytes.subarray(POINT_LENGTH + NONCE_LENGTH))
  return new TextDecoder().decode(text)
}
