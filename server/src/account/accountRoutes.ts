/*
 * Lets signed-in people read and change their own account, and hands out what other services need
 * to recognise them. Each handler finds the account through caller(request), so no route takes an
 * account's id from the client. Bodies go through a zod schema before anything is stored, and
 * changes are written with people.change(), whose result is the new record. The shared services
 * come in as one object, and nothing is kept between requests here.
 */
import { createHmac } from "node:crypto"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { askForProof } from "../auth/emailProof.ts"
import { refuse } from "../refusal.ts"
import { LOCALES } from "./locales.ts"
import { describeAccount } from "./record.ts"

const accountChanges = z.object({
  email: z.string().trim().toLowerCase().email().optional(),
  firstName: z.string().trim().min(1).max(200).optional(),
  phone: z.string().max(30).optional(),
  locale: z.enum(LOCALES).optional(),
  storeCountryIso2: z.string().max(20).optional(),
  anonymousResearchConsent: z.boolean().optional(),
})

const device = z.object({
  deviceId: z.string().optional(),
  type: z.string().optional(),
  adid: z.string().optional(),
  adjustId: z.string().optional(),
})

/** Fields aren't listed, as answers of questionnaires are stored here, too. */
const profileChanges = z
  .record(z.string().max(100), z.unknown())
  .refine(profile => !("aiChatTester" in profile), "aiChatTester can't be changed.")

/** The signed-in account: its record, and what the app reports about its device. */
export const accountRoutes: Routes = (app, services) => {
  const { people, media, sessions, pushes, caller } = services

  app.get("/patients", async request => describeAccount(services, request, await caller(request)))

  app.put("/patients", async request => {
    const account = await caller(request)
    const changes = accountChanges.parse(request.body)
    const holder = changes.email && people.accountByEmail(changes.email)
    // Sending one's own address again is fine: the holder is then the account itself.
    if (holder && holder.id !== account.id) refuse(409, "email: this address is in use.")
    const changed = people.change(account, changes)
    // Relies on people.change() leaving the record passed to it as it was, so that account still
    // has the old address here. Without a new address, no proof is asked for.
    if (changed.email !== account.email) askForProof(services, request, changed)
    return describeAccount(services, request, changed)
  })

  app.get("/patients/intercom", async request => {
    const { id } = await caller(request)
    // The same account gets the same hash for as long as the secret stays the same. The word
    // before the id keeps this hash apart from others made with that secret.
    const hash = createHmac("sha256", sessions.secret).update(`support ${id}`).digest("hex")
    return { intercomHash: hash }
  })

  app.post("/patients/s3-uploader", async request => media.announce(request, await caller(request)))

  app.patch("/patients/avatar", async request => {
    const account = await caller(request)
    const { mediaId } = z.object({ mediaId: z.string() }).parse(request.body)
    // Comes before the change, so that nobody can take another account's upload as their picture.
    media.assertOwn(mediaId, account)
    people.change(account, { mediaId })
    if (account.mediaId) media.forget(account.mediaId)
    return { image: media.addressOf(request, mediaId) }
  })

  app.post("/patients/device", async request => {
    const account = await caller(request)
    const { deviceId, ...ids } = device.parse(request.body)
    // A field that the device no longer sends is removed.
    return people.change(account, { device: { id: deviceId, ...ids } }).device
  })

  for (const method of ["PUT", "POST"] as const)
    app.route({
      method,
      url: "/profiles",
      handler: async request => {
        const account = await caller(request)
        // Merged one level deep: { a: 1, b: 2 } with { b: 3 } sent becomes { a: 1, b: 3 }, but an
        // object inside is replaced as a whole.
        const profile = { ...account.profile, ...profileChanges.parse(request.body) }
        return people.change(account, { profile }).profile
      },
    })

  app.post("/scenario", async request => {
    const account = await caller(request)
    const { scenario } = z.object({ scenario: z.string().min(1).max(100) }).parse(request.body)
    // A scenario that is already there keeps its place and isn't added twice.
    const scenarios = [...new Set([...account.scenarios, scenario])]
    people.change(account, { scenarios })
    return { scenarios }
  })

  app.post("/push_notifications", async request => {
    const { token } = z.object({ token: z.string().min(1).max(4_096) }).parse(request.body)
    pushes.register(await caller(request), token)
    return {}
  })

  app.get("/search/token", async request => {
    const { id } = await caller(request)
    const seconds = sessions.settings.searchSeconds
    // The token's lifetime is set in seconds, but the app is told milliseconds: 600 becomes
    // 600000.
    return { token: sessions.sign("search", { id }, seconds), duration: seconds * 1000 }
  })
}
