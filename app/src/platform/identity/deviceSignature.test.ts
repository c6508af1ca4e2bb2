/*
 * Compares the app's own digest with Node's SHA-256, using a fixed install id.
 */
import { createHash } from "node:crypto"

import { DeviceAuth } from "./deviceSignature"

jest.mock("./installId", () => ({ getInstallId: () => "device-1" }))

test("a signature is the install id and the digest of id and body", () => {
  // With `device-1.` and two quotes, 1000 letters make 1011 bytes, which pad to 16 blocks.
  const bodies = [
    { empty: true },
    { comment: "Zoé a bien dormi 😴", date: new Date(0) },
    ...[46, 47, 48, 54, 55, 56, 64, 1000].map(length => "x".repeat(length)),
  ]
  for (const body of bodies) {
    const text = `device-1.${JSON.stringify(body)}`
    expect(DeviceAuth.generateSignature(body)).toBe(
      `device-1.${createHash("sha256").update(text).digest("hex")}`,
    )
  }
})
