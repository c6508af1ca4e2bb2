import { createHash } from "node:crypto"

/** The signed text of requests without a body. */
const NOTHING = ["{}", '{"empty":true}']

/**
 * Whether a body is the one that the app has signed with its install's id (`X-Device-Auth`).
 * Without a signature it is accepted, as the demo page and tools send none.
 */
export const isAsSigned = (signature: unknown, body: string) => {
  if (typeof signature !== "string") return true
  const installId = signature.slice(0, signature.lastIndexOf("."))
  const texts = body === "" || body === "{}" ? NOTHING : [body]
  return texts.some(text => {
    const digest = createHash("sha256").update(`${installId}.${text}`).digest("hex")
    return signature === `${installId}.${digest}`
  })
}
