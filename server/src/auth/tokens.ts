import { createHmac, timingSafeEqual } from "node:crypto"

const HEADER = Buffer.from('{"alg":"HS256"}').toString("base64url")

export type Claims = Record<string, unknown> & { iat: number; exp: number }

const now = () => Math.floor(Date.now() / 1000)

/**
 * Signs and checks JSON web tokens synchronously. The thread pool can be busy hashing passwords for
 * seconds, and requests need their token during their turn at the database.
 */
export const createTokens = (secret: Buffer) => {
  const signatureOf = (text: string) => createHmac("sha256", secret).update(text).digest()

  return {
    sign(claims: Record<string, unknown>, seconds: number) {
      const payload = JSON.stringify({ ...claims, iat: now(), exp: now() + seconds })
      const text = `${HEADER}.${Buffer.from(payload).toString("base64url")}`
      return `${text}.${signatureOf(text).toString("base64url")}`
    },

    /** Returns the claims of a token if it was signed here and hasn't expired. */
    read(token: string): Claims | undefined {
      const [header, payload = "", signature = "", ...more] = token.split(".")
      const given = Buffer.from(signature, "base64url")
      const expected = signatureOf(`${header}.${payload}`)
      if (more.length > 0 || given.length !== expected.length) return undefined
      if (!timingSafeEqual(given, expected)) return undefined
      const claims: Claims = JSON.parse(Buffer.from(payload, "base64url").toString())
      return claims.exp > now() ? claims : undefined
    },
  }
}
