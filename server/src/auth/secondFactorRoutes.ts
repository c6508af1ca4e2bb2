/*
 * Covers the second step of signing in and the enrolment of a device for it. The sending routes
 * prove the first factor, issue a code and deliver it by text message, by e-mail or encrypted for
 * a device. `/auth/2fa` then takes that code along with the first factor again and opens the
 * session, so nothing is remembered here between the two calls. The other routes need a caller who
 * is already signed in.
 */
import { z } from "zod"
import type { Routes } from "../app.ts"
import { afterCommit, outsideTurn } from "../database/turns.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { newCode } from "./codes.ts"
import { encryptFor } from "./deviceKeys.ts"
import { emailLogin, proveByPassword, proveFirstFactor } from "./firstFactor.ts"
import { openSession } from "./openSession.ts"

const SENDS_A_MINUTE = 10
const SETTINGS_CODE_MINUTES = 5

const deviceKey = z.object({
  deviceId: z.string().min(1).max(200),
  touchIdPublicKey: z.string().min(1).max(1_000),
})

export const secondFactorRoutes: Routes = (app, services) => {
  const { attempts, people, codes, deviceKeys, outbox, caller } = services

  // The key holds only the account's id, so the three sending routes share one budget: with 10,
  // seven text messages and three e-mails use it up. It is spent after the first factor is proven,
  // so nobody can use it up by merely naming an account.
  const limitSending = ({ id }: Account) => attempts.spend(`send ${id}`, SENDS_A_MINUTE)

  app.post("/auth/send_sms2fa", async request => {
    const account = await proveFirstFactor(services, request.body)
    if (!account.phone) refuse(400, "This account has no phone number.")
    limitSending(account)
    const code = codes.issue(account, "sms")
    const text = `Your code is ${code}.`
    // Sent after the commit, so that no code goes out that the database doesn't hold.
    afterCommit(() => outbox.send({ way: "sms", to: account.phone, text, code }))
    return {}
  })

  app.post("/auth/email-2fa-backup-code", async request => {
    const account = await proveByPassword(services, emailLogin.parse(request.body))
    limitSending(account)
    const code = codes.issue(account, "email")
    const text = `Your sign-in code is ${code}.`
    afterCommit(() => outbox.send({ way: "email", to: account.email, text, code }))
    return {}
  })

  app.post("/auth/send_touchId2fa", async request => {
    const account = await proveFirstFactor(services, request.body)
    const { deviceId } = deviceKey.pick({ deviceId: true }).parse(request.body)
    limitSending(account)
    // Looked up by account and device, not taken from the body: otherwise whoever has the first
    // factor could have the code encrypted for a key of their own.
    const publicKey = deviceKeys.publicKeyOf(account, deviceId)
    const code = newCode()
    const encryptedMessage = await outsideTurn(() => encryptFor(publicKey, code))
    // Issued only once the encryption has succeeded, so a failure leaves no new code behind.
    codes.issue(account, "device", { code })
    return { encryptedMessage }
  })

  app.post("/auth/2fa", async request => {
    const { code } = z.object({ code: z.string() }).parse(request.body)
    const account = await proveFirstFactor(services, request.body)
    const way = codes.redeemSecondFactor(account, code)
    // A redeemed code proves the address it was sent to, so "sms" records the phone and "email"
    // the e-mail address. For another way both spreads are of `false`, which adds nothing.
    const proven = {
      ...(way === "sms" && { provenPhone: account.phone }),
      ...(way === "email" && { provenEmail: account.email }),
    }
    return openSession(services, request, people.change(account, proven))
  })

  app.post("/auth/generate-2fa-backup-code", async request => {
    const account = await caller(request)
    if (!account.twoFAActivated) refuse(400, "This account has no second factor.")
    return { code: codes.issue(account, "settings", { minutes: SETTINGS_CODE_MINUTES }) }
  })

  app.post("/device/prepareTouchId", async request => {
    const account = await caller(request)
    const { deviceId, touchIdPublicKey } = deviceKey.parse(request.body)
    const encryptedMessage = await deviceKeys.prepare(account, deviceId, touchIdPublicKey)
    return { encryptedMessage }
  })

  app.post("/device/enrollTouchId", async request => {
    const account = await caller(request)
    const { deviceId, touchIdPublicKey, plainMessage } = deviceKey
      .extend({ plainMessage: z.string() })
      .parse(request.body)
    deviceKeys.enroll(account, deviceId, touchIdPublicKey, plainMessage)
    return {}
  })
}
