import { createHmac, randomInt } from "node:crypto"
import type { Database } from "../database/database.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import type { Attempts } from "./attempts.ts"

/** The way a code was sent. A new code only replaces the last one sent the same way. */
type Way = "sms" | "email" | "device" | "settings" | "password-reset"

const SECOND_FACTOR: Way[] = ["sms", "email", "device", "settings"]
const MINUTE_MS = 60_000
const TRIES = 5

interface Code {
  appUserId: number
  digest: string
  until: number
}

export type Codes = ReturnType<typeof createCodes>

export const newCode = () => String(randomInt(100_000_000)).padStart(8, "0")

/** Eight-digit codes that prove who somebody is. Each works once, for a short time. */
export const createCodes = (database: Database, attempts: Attempts, secret: Buffer) => {
  const codes = database.collection<Code>("codes")
  const keyOf = (account: Account, way: Way) => `${account.id} ${way}`
  const digest = (code: string) => createHmac("sha256", secret).update(code).digest("base64")

  const issue = (account: Account, way: Way, { minutes = 10, code = newCode() } = {}) => {
    const until = Date.now() + minutes * MINUTE_MS
    codes.set(keyOf(account, way), { appUserId: account.id, digest: digest(code), until })
    return code
  }

  const redeem = (account: Account, code: string, ways: Way[]) => {
    const limit = `code ${account.id}`
    attempts.spend(limit, TRIES)
    const way = ways.find(way => {
      const known = codes.get(keyOf(account, way))
      return known && known.until > Date.now() && known.digest === digest(code)
    })
    if (!way) refuse(400, "The code is wrong or has expired.")
    codes.delete(keyOf(account, way))
    attempts.forgive(limit)
    return way
  }

  return {
    issue,
    /** Returns the way the code was sent. */
    redeemSecondFactor: (account: Account, code: string) => redeem(account, code, SECOND_FACTOR),
    redeemPasswordReset: (account: Account, code: string) =>
      redeem(account, code, ["password-reset"]),
  }
}
