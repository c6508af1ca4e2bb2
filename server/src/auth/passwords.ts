/*
 * Hashes passwords with scrypt, checks them against stored hashes, and sets the rules for new
 * ones.
 */
import { randomBytes, scrypt, timingSafeEqual } from "node:crypto"
import { promisify } from "node:util"
import { z } from "zod"

const derive = promisify<string, Buffer, number, Buffer>(scrypt)
const KEY_LENGTH = 32

export const hashPassword = async (password: string) => {
  const salt = randomBytes(16)
  const key = await derive(password, salt, KEY_LENGTH)
  // Base64 has no dot, so the dot splits salt and key unambiguously.
  return `${salt.toString("base64")}.${key.toString("base64")}`
}

/** Takes the same time without a hash, so that nobody can measure which accounts exist. */
export const isPassword = async (password: string, hash: string | undefined) => {
  const [salt = "", key = ""] = hash?.split(".") ?? []
  const expected = Buffer.from(key, "base64")
  const actual = await derive(password, Buffer.from(salt, "base64"), KEY_LENGTH)
  // timingSafeEqual throws on buffers of different lengths, so the lengths are compared first.
  return expected.length === actual.length && timingSafeEqual(expected, actual)
}

export const newPassword = z
  .string()
  .min(8)
  .max(200)
  .regex(/\d/, "A password needs a digit.")
  .regex(/\p{Ll}/u, "A password needs a lower-case letter.")
  .regex(/\p{Lu}/u, "A password needs an upper-case letter.")
