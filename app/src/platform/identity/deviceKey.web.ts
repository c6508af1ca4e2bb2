/**
 * Creates this browser's key pair, exports its public half and decrypts messages sent to it, all
 * with Web Crypto. Decryption cuts the message into sender's point, nonce and ciphertext, then
 * derives the AES key from the stored private key and that point. The lengths and the info text
 * must match those of the sender.
 */
const CURVE = { name: "ECDH", namedCurve: "P-256" }
const POINT_LENGTH = 65
const NONCE_LENGTH = 12

const toText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const toBytes = (text: string) => Uint8Array.from(atob(text), char => char.charCodeAt(0))

/** Browsers have the same key pairs built in; the text is their JSON Web Key. */
export const generateEciesKey = async () => {
  const { privateKey } = await crypto.subtle.generateKey(CURVE, true, ["deriveBits"])
  return JSON.stringify(await crypto.subtle.exportKey("jwk", privateKey))
}

export const getEciesPublicKey = async (key: string) => {
  // Without `d` only the public point is left, and the private key's permitted operations don't
  // apply to it.
  const { d: _, key_ops: __, ...publicPart } = JSON.parse(key)
  const point = await crypto.subtle.importKey("jwk", publicPart, CURVE, true, [])
  return toText(new Uint8Array(await crypto.subtle.exportKey("raw", point)))
}

const deriveSecret = async (key: string, sender: Uint8Array<ArrayBuffer>) => {
  const own = await crypto.subtle.importKey("jwk", JSON.parse(key), CURVE, false, ["deriveBits"])
  const other = await crypto.subtle.importKey("raw", sender, CURVE, false, [])
  // 256 bits are the whole first coordinate of the shared point, the same 32 bytes that the
  // phone's code uses.
  const shared = await crypto.subtle.deriveBits({ name: "ECDH", public: other }, own, 256)
  const info = new TextEncoder().encode("qel-device-key")
  return crypto.subtle.deriveKey(
    { name: "HKDF", hash: "SHA-256", salt: new Uint8Array(), info },
    await crypto.subtle.importKey("raw", shared, "HKDF", false, ["deriveKey"]),
    { name: "AES-GCM", length: 256 },
    false,
    ["decrypt"],
  )
}

export const decryptBufferEcies = async (key: string, message: string) => {
  const bytes = toBytes(message)
  const iv = bytes.subarray(POINT_LENGTH, POINT_LENGTH + NONCE_LENGTH)
  // Rejects if the authentication tag at the end of the ciphertext doesn't fit.
  const text = await crypto.subtle.decrypt(
    { name: "AES-GCM", iv },
    await deriveSecret(key, bytes.subarray(0, POINT_LENGTH)),
    bytes.subarray(POINT_LENGTH + NONCE_LENGTH),
  )
  return new TextDecoder().decode(text)
}
