/*
 * Serves the booking of consultations: categories, free slots, bookings, cancellations, video
 * calls and payments. Handlers identify the caller and parse the input, then leave the decisions
 * to the object from openConsultations, and consultations leave through describe. To pay for a
 * booking, the app first asks for a payment sheet and then sends that sheet's paymentIntent along
 * as paymentIntentId.
 */
import { z } from "zod"
import type { Routes } from "../app.ts"
import { languageOf } from "../content/library.ts"
import { inLanguage } from "../content/translations.ts"
import { refuse } from "../refusal.ts"
import { originOf } from "../uploads/media.ts"
import { CATEGORIES } from "./categories.ts"
import { type Consultation, openConsultations } from "./consultations.ts"

/**
 * Four hours, or 14,400 seconds, handed over with the token for a video call.
 */
const CALL_SECONDS = 4 * 3600

/** Writes equal instants in the same way, so that they can be compared as texts. */
const instant = z
  .string()
  .datetime({ offset: true })
  .transform(text => new Date(text).toISOString())

/**
 * Fields that aren't listed are dropped by zod, so a price sent by the phone has no effect. The
 * reason is trimmed before its length is checked, so blanks alone are refused.
 */
const booking = z.object({
  categoryId: z.number().int(),
  childId: z.number().int(),
  startDate: instant,
  endDate: instant,
  reason: z.string().trim().min(1).max(20_000),
  phoneOnly: z.boolean(),
  files: z.array(z.string()).max(50),
  paymentIntentId: z.string().optional(),
})

/** A text if the programme was opened by a link. */
const programBooking = booking.extend({
  therapySlug: z.string().min(1),
  therapyItemId: z.coerce.number().int(),
})

/**
 * Coerced because the id comes as text in a query and as a number in a body.
 */
const byId = z.object({ id: z.coerce.number().int() })

/**
 * Names each field that goes out, so anything else on a stored consultation stays on the server. A
 * new field reaches the app only if it is added to both lists.
 */
const describe = ({
  id,
  start,
  end,
  childId,
  reason,
  phoneOnly,
  visioCode,
  patientEmailContent,
}: Consultation) => ({
  id,
  start,
  end,
  childId,
  reason,
  phoneOnly,
  visioCode,
  patientEmailContent,
})

export const consultationRoutes: Routes = (app, services) => {
  const { caller, media, sessions } = services
  const consultations = openConsultations(services)

  app.get("/consultation-categories", async request => {
    const language = languageOf((await caller(request)).locale)
    // Prices are kept in cents and sent in whole units: 3990 becomes 39.9.
    return CATEGORIES.map(({ id, slug, name, description, picture, price }) => ({
      id,
      slug,
      name: inLanguage(name, language, "consultation"),
      description: inLanguage(description, language, "consultation"),
      image: `${originOf(request)}/files/content/pictures/${picture}.webp`,
      subscribedPriceAmount: price / 100,
    }))
  })

  app.get("/consultations/availableSlots", () => consultations.listFree())

  app.post("/consultations/s3-uploader", async request =>
    media.announce(request, await caller(request)),
  )

  // Answers with a list, although an id names a single consultation.
  app.get("/consultations", async request => {
    const account = await caller(request)
    return [describe(consultations.find(account, byId.parse(request.query).id))]
  })

  // Coming and closed share this test, so at any moment a consultation belongs to one of the two.
  // One that ends at this very millisecond is over.
  const isOver = ({ end }: Consultation) => Date.parse(end) <= Date.now()

  app.get("/consultations/coming", async request =>
    consultations
      .listOfFamily(await caller(request))
      .filter(consultation => !isOver(consultation))
      .map(describe),
  )

  app.get("/consultations/closed", async request =>
    consultations
      .listOfFamily(await caller(request))
      .filter(isOver)
      .map(describe),
  )

  app.post("/consultations", async request => {
    const account = await caller(request)
    return describe(consultations.book(account, booking.parse(request.body)))
  })

  // The two programme fields are gathered under program, which is what sets this booking apart
  // from an ordinary one. An item id of "12" from a link becomes 12.
  app.post("/consultations/therapy", async request => {
    const account = await caller(request)
    const { therapySlug, therapyItemId, ...rest } = programBooking.parse(request.body)
    return describe(
      consultations.book(account, { ...rest, program: { therapySlug, therapyItemId } }),
    )
  })

  for (const path of ["/consultations/cancel", "/consultations/therapy/cancel"])
    app.post(path, async request => {
      consultations.cancel(await caller(request), byId.parse(request.body).id)
      return {}
    })

  // findCall is there for its refusals and must come before the signing: 404 for an unknown code,
  // 403 for another family's call.
  app.get("/toktoken/:visioCode", async request => {
    const { visioCode } = z.object({ visioCode: z.string() }).parse(request.params)
    consultations.findCall(await caller(request), visioCode)
    return { user_tok_token: await sessions.sign("video-call", { visioCode }, CALL_SECONDS) }
  })

  // The payment platform keeps the cards.
  app.get("/payments/check_payment_methods", () => ({}))

  app.post("/purchase-payment-sheet", async request => {
    const account = await caller(request)
    const { categoryId } = z.object({ categoryId: z.number().int() }).parse(request.body)
    const category =
      CATEGORIES.find(({ id }) => id === categoryId) ??
      refuse(400, "categoryId: there is no such category.")
    // A payment that was made but not yet used is found again here, with isPaid true, so an app
    // that was closed in between can book without paying twice.
    const { id, secret, state } = consultations.payments.request(account, category)
    return {
      customer: `cus_${account.id}`,
      ephemeralKey: `ek_${account.id}`,
      paymentIntent: id,
      paymentIntentClientSecret: secret,
      isPaid: state === "paid",
    }
  })
}
