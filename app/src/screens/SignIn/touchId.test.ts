/*
 * Plays the server's part in signing in with a device key: it encrypts messages for the device's
 * public key, and checks that enrolling and later requests for codes decrypt them. The key
 * functions for phones and browsers are tested against the same encryption, so both have to follow
 * one message format. The last group starts each test with an enrolled device and looks at when
 * its key is kept or deleted.
 */
import { webcrypto } from "node:crypto"

import type { auth } from "@/api/session/auth"
import { askForBiometrics } from "@/platform/identity/biometrics"
import * as phoneKeys from "@/platform/identity/deviceKey"

import { ECIES, normalizeEmail } from "./ECIES"
import { enrollTouchId, performTouchId } from "./touchId"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))
jest.mock("@/platform/identity/biometrics", () => ({
  getBiometricKind: async () => "face",
  askForBiometrics: jest.fn(async () => true),
}))
jest.mock("expo-crypto", () => {
  const { randomBytes, randomUUID } = jest.requireActual("node:crypto")
  return { getRandomBytes: randomBytes, randomUUID }
})
// Puts Node's Web Crypto where browser code finds its own.
Object.defineProperty(globalThis, "crypto", { value: webcrypto })

const { subtle } = webcrypto
const CURVE = { name: "ECDH", namedCurve: "P-256" }

/** Encrypts a code like the service. */
const encryptFor = async (publicKey: string, text: string) => {
  const receiver = await subtle.importKey("raw", Buffer.from(publicKey, "base64"), CURVE, false, [])
  // A new key pair for each message; its public half travels with the message, so the receiver can
  // derive the same secret.
  const sender = await subtle.generateKey(CURVE, false, ["deriveBits"])
  const shared = await subtle.deriveBits({ name: "ECDH", public: receiver }, sender.privateKey, 256)
  // Part of the key derivation: with another text here, the receiver would get a different key and
  // decryption would fail.
  const info = new TextEncoder().encode("qel-device-key")
  const key = await subtle.deriveKey(
    { name: "HKDF", hash: "SHA-256", salt: new Uint8Array(), info },
    await subtle.importKey("raw", shared, "HKDF", false, ["deriveKey"]),
    { name: "AES-GCM", length: 256 },
    false,
    ["encrypt"],
  )
  const iv = webcrypto.getRandomValues(new Uint8Array(12))
  const sealed = await subtle.encrypt({ name: "AES-GCM", iv }, key, new TextEncoder().encode(text))
  // The receiver splits the message by position: 65 bytes of uncompressed public key, 12 of IV,
  // then the ciphertext with its 16-byte tag. A code of 8 digits makes 101 bytes before base64.
  const parts = [await subtle.exportKey("raw", sender.publicKey), iv, sealed]
  return Buffer.concat(parts.map(part => Buffer.from(new Uint8Array(part)))).toString("base64")
}

test.each([
  ["phones", phoneKeys],
  ["browsers", jest.requireActual<typeof phoneKeys>("@/platform/identity/deviceKey.web")],
])("%s read what is encrypted for their key, and nothing else", async (_name, keys) => {
  const key = await keys.generateEciesKey()
  const message = await encryptFor(await keys.getEciesPublicKey(key), "12345678")
  expect(await keys.decryptBufferEcies(key, message)).toBe("12345678")
  // A second key must fail with an error and not return garbage; AES-GCM's tag makes that
  // possible.
  await expect(keys.decryptBufferEcies(await keys.generateEciesKey(), message)).rejects.toThrow()
})

test("an e-mail names its entry in secure storage", () => {
  // Accents are removed, "+" becomes "__", the space disappears and "@" becomes "--".
  expect(normalizeEmail("zoé+bébé 1@demo.example")).toBe("zoe__bebe1--demo.example")
})

describe("a device that stands in for the SMS code", () => {
  const email = "julie@demo.example"
  const credentials = { email, password: "Bonjour1" }
  const t = (key: string) => key
  const answer = <Data>(data: Data, status = 200) => ({ data, status, statusText: "", config: {} })
  // Filled by `prepare`, so that later codes can be encrypted for the key that was enrolled.
  let publicKey = ""

  const prepare: typeof auth.prepareTouchId = async ({ touchIdPublicKey }) => {
    publicKey = touchIdPublicKey
    return answer({ encryptedMessage: await encryptFor(publicKey, "challenge") })
  }
  const enroll = jest.fn<
    ReturnType<typeof auth.enrollTouchId>,
    Parameters<typeof auth.enrollTouchId>
  >(async () => answer({}))
  const perform = (requestCode: typeof auth.requestTouchId2faCode) =>
    performTouchId(credentials, email, requestCode, t)
  const isEnrolled = async () => !!(await ECIES.getDeviceId(email))

  // Does nothing if the previous test left the device enrolled, and enrolls it anew if its key was
  // deleted.
  beforeEach(() => enrollTouchId(email, prepare, enroll, t))

  test("proves its key once, and then receives codes", async () => {
    // Sending back the decrypted challenge proves that the device holds the private key.
    expect(enroll.mock.calls[0][0]).toMatchObject({ plainMessage: "challenge" })
    await enrollTouchId(email, prepare, enroll, t)
    // The second call stops at the stored device id. The count is 1 because no earlier test in
    // this group has enrolled.
    expect(enroll).toHaveBeenCalledTimes(1)
    const sent = async () => answer({ encryptedMessage: await encryptFor(publicKey, "87654321") })
    expect(await perform(sent)).toBe("87654321")
    // Declining the prompt once gives no code, but says nothing against the key, so the device
    // stays enrolled.
    jest.mocked(askForBiometrics).mockResolvedValueOnce(false)
    expect(await perform(sent)).toBeUndefined()
    expect(await isEnrolled()).toBe(true)
  })

  // `isRefusal` covers 400 to 499 except 429, so of these four only 403 deletes the key. The
  // others may pass, and the key could still be valid.
  test.each([
    ["no connection", {}, true],
    ["a server in trouble", { status: 503 }, true],
    ["too many tries", { status: 429 }, true],
    ["a refusal", { status: 403 }, false],
  ])("after %s", async (_name, failure, isKept) => {
    expect(await perform(() => Promise.reject(failure))).toBeUndefined()
    expect(await isEnrolled()).toBe(isKept)
  })

  test("forgets a key that no longer fits", async () => {
    const other = await phoneKeys.getEciesPublicKey(await phoneKeys.generateEciesKey())
    const encryptedMessage = await encryptFor(other, "1")
    // The request itself succeeds, so the key is deleted because decryption yields no code. An
    // error thrown there without a 4xx status would have kept it.
    expect(await perform(async () => answer({ encryptedMessage }))).toBeUndefined()
    expect(await isEnrolled()).toBe(false)
  })
})
