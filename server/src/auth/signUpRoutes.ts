import { z } from "zod"
import { LOCALES } from "../account/locales.ts"
import type { Routes } from "../app.ts"
import { refuse } from "../refusal.ts"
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

export const signUpRoutes: Routes = (app, { people }) => {
  const assertFree = (address: string) => {
    if (people.accountByEmail(address)) refuse(409, "email: this address has an account.")
  }
  const assertPhoneFree = (number: string) => {
    if (people.accounts.find(account => account.phone === number))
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
    const passwordHash = await hashPassword(password)
    assertFree(details.email)
    if (details.phone) assertPhoneFree(details.phone)
    people.createAccount({
      ...details,
      phone: details.phone ?? "",
      passwordHash,
      consents: { newsLetter, survey },
      twoFAActivated: Boolean(details.phone),
    })
    return {}
  })
}
