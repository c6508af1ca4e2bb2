/*
 * Creates accounts and confirms their e-mail addresses. The two checking routes reserve nothing,
 * so the final sign-up checks the address and the number again. It opens no session and answers
 * with an empty object, while the proof of the address is asked for separately and comes back
 * through the confirm route.
 */
import { z } from "zod"
import { LOCALES } from "../account/locales.ts"
import type { Routes } from "../app.ts"
import { outsideTurn } from "../database/turns.ts"
import { hasProvenPhone } from "../people.ts"
import { refuse } from "../refusal.ts"
import { askForProof, proveEmail } from "./emailProof.ts"
import { hashPassword, newPassword } from "./passwords.ts"

const email = z.string().trim().toLowerCase().email()
const phone = z.string().regex(/^\+[1-9]\d{6,14}$/, "Expected a number such as +33612345678.")

const signUp = z.object({
  email,
  phone: phone.or(z.literal("")).optional(),
  firstName: z.string().trim().min(1).max(200),
  password: newPassword,
  newsLetter: z.boolean().default(false),
  survey: z.boolean().default(false),
  locale: z.enum(LOCALES).default("fr"),
})

export const signUpRoutes: Routes = (app, services) => {
  const { people } = services
  const assertFree = (address: string) => {
    if (people.accountByEmail(address)) refuse(409, "email: this address has an account.")
  }
  // An account that merely entered the number doesn't block it; one that has proven it does. The
  // rightful owner can therefore still sign up after somebody else typed the number.
  const assertPhoneFree = (number: string) => {
    if (people.accounts.where("phone", number).some(hasProvenPhone))
      refuse(409, "phone: this number has an account.")
  }

  app.post("/signup/email", async request => {
    assertFree(z.object({ email }).parse(request.body).email)
    return {}
  })

  app.post("/signup/phone", async request => {
    assertPhoneFree(z.object({ phone }).parse(request.body).phone)
    return {}
  })

  app.post("/signup", async request => {
    const { password, newsLetter, survey, ...details } = signUp.parse(request.body)
    const passwordHash = await outsideTurn(() => hashPassword(password))
    // Checked after the hashing, as another sign-up can take the address while this one is outside
    // its turn. Nothing is awaited between here and the creation.
    assertFree(details.email)
    if (details.phone) assertPhoneFree(details.phone)
    // Giving a phone number turns the second factor on; an empty or missing one is stored as ""
    // and leaves it off.
    const account = people.createAccount({
      ...details,
      phone: details.phone ?? "",
      passwordHash,
      consents: { newsLetter, survey },
      twoFAActivated: Boolean(details.phone),
    })
    askForProof(services, request, account)
    return {}
  })

  app.get("/signup/confirm/:token", async (request, reply) => {
    const { token } = z.object({ token: z.string() }).parse(request.params)
    const text = proveEmail(services, token)
      ? "Thank you, your e-mail address is confirmed. You can go back to the app."
      : "This link has expired, or your e-mail address has changed since."
    return reply.type("text/plain; charset=utf-8").send(text)
  })
}
