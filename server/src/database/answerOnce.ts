import { createCipheriv, createDecipheriv, createHash, randomBytes } from "node:crypto"
import type { FastifyInstance, FastifyRequest } from "fastify"
import type { Services } from "../app.ts"

const KEPT_MS = 3600_000
const CIPHER = "aes-256-gcm"

interface KeptAnswer {
  until: number
  /** The first record that the request created. */
  createdId: number
  /** The answer, encrypted with the request's key: deleted data leave no readable copy here. */
  sealed: string
}

const digest = (...parts: unknown[]) => createHash("sha256").update(JSON.stringify(parts)).digest()

const seal = (key: string, text: string) => {
  const nonce = randomBytes(12)
  const cipher = createCipheriv(CIPHER, digest("answer", key), nonce)
  const sealed = Buffer.concat([cipher.update(text, "utf8"), cipher.final()])
  return Buffer.concat([nonce, cipher.getAuthTag(), sealed]).toString("base64")
}

const open = (key: string, text: string) => {
  const bytes = Buffer.from(text, "base64")
  const cipher = createDecipheriv(CIPHER, digest("answer", key), bytes.subarray(0, 12))
  cipher.setAuthTag(bytes.subarray(12, 28))
  return Buffer.concat([cipher.update(bytes.subarray(28)), cipher.final()]).toString()
}

/**
 * Creates a record only once. A request that is sent again with the same `Idempotency-Key`, because
 * its answer was lost, gets the first answer as long as the record exists. Other writes can simply
 * be repeated.
 */
export const answerOnce = (
  app: FastifyInstance,
  { database, caller }: Pick<Services, "database" | "caller">,
) => {
  const answers = database.collection<KeptAnswer>("answers")

  const nameOf = async (request: FastifyRequest, key: string) => {
    const account = await caller(request).catch(() => undefined)
    const { method, url, body } = request
    return digest("name", account?.id, key, method, url, body).toString("base64")
  }

  app.addHook("onRoute", route => {
    const { handler } = route
    route.handler = async function (request, reply) {
      const key = request.headers["idempotency-key"]
      if (request.method === "GET" || typeof key !== "string")
        return handler.call(this, request, reply)
      const name = await nameOf(request, key)
      const known = answers.get(name)
      if (known && known.until > Date.now() && database.isStanding(known.createdId))
        return JSON.parse(open(key, known.sealed))

      const answer = await handler.call(this, request, reply)
      const createdId = database.firstCreated()
      if (createdId === undefined) return answer
      answers.deleteBelow("until", Date.now())
      const until = Date.now() + KEPT_MS
      answers.set(name, { until, createdId, sealed: seal(key, JSON.stringify(answer)) })
      return answer
    }
  })
}
