/*
 * Starts the whole app and checks booking from the outside: what pays for a consultation, who may
 * see or cancel it, and what becomes of slots, credits and payments. Camille and Thomas are
 * parents of one family and Nina belongs to another, while demo plays the practice and the payment
 * platform. The tests share one database and run in order, so each sets the credits it needs, and
 * drafts pick from the slots that are still free.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { createClient, signIn } from "../testClient.ts"
import type { FollowedProgram } from "../therapies/followed.ts"
import type { Payment } from "./payments.ts"
import { atPractice, listOpeningHours } from "./timetable.ts"

type Client = Awaited<ReturnType<typeof signIn>>

let app: Awaited<ReturnType<typeof createApp>>
let demo: ReturnType<typeof createClient>
let camille: Client
let thomas: Client
let nina: Client
/**
 * One child of Camille's family and one of Nina's, to tell a permitted booking from a foreign one.
 */
let childId: number
let foreignChild: number

before(async () => {
  app = await createApp()
  demo = createClient(app.address)
  camille = await signIn(app.address, "Camille")
  thomas = await signIn(app.address, "Thomas")
  nina = await signIn(app.address, "Nina")
  childId = camille.appUser.kids[0].id
  const child = { firstName: "Ivo", sex: "m", birthDay: "2025-05-01" }
  foreignChild = (await nina.main("POST", "children", child)).data.id
})
after(() => app.close())

/**
 * The id of the sleep category in CATEGORIES.
 */
const SLEEP = 3
/**
 * Asked anew each time, as every booking or cancellation changes the list.
 */
const slots = async () => (await camille.main("GET", "consultations/availableSlots")).data
const setCredits = (consultationsNumber: number, to = "camille@demo.example") =>
  demo.call("PUT", "/demo/practice/credits", { to, consultationsNumber })
const credits = async () => (await camille.main("GET", "patients")).data.consultationsNumber

/**
 * Takes the last free slot at the time of the call, so two drafts without a booking in between
 * name the same one. The changes are spread last and win over the slot and the defaults.
 */
const draft = async (changes: object = {}) => ({
  ...{ categoryId: SLEEP, childId, reason: "Wakes at night", phoneOnly: false, files: [] },
  // Late enough to be cancelled.
  ...(await slots()).at(-1),
  ...changes,
})
const book = async (changes?: object, who = camille) =>
  who.main("POST", "consultations", await draft(changes))

/**
 * Asks for a sheet, has the demo platform mark it as paid, and returns the id that a booking sends
 * as paymentIntentId.
 */
const pay = async (who = camille, categoryId = SLEEP) => {
  const { data } = await who.main("POST", "purchase-payment-sheet", { categoryId })
  const secret = data.paymentIntentClientSecret
  await demo.call("POST", "/demo/practice/payments", { secret, state: "paid" })
  return data.paymentIntent
}
const cancel = (id: number, who = camille) => who.main("POST", "consultations/cancel", { id })

test("a credit books one consultation, whichever phone comes first", async () => {
  await setCredits(1)
  // Two different slots, so that only the single credit can decide between the bookings.
  const [one, other] = (await slots()).slice(-2)
  const answers = await Promise.all([book(one), book(other)])
  // Either request may win, hence the sorting: one gets 200 and the other 402.
  assert.deepEqual(answers.map(({ status }) => status).sort(), [200, 402])
  assert.equal(await credits(), 0)
  const booked = answers.find(({ status }) => status === 200)
  // The co-parent sees it and may cancel it. The credit then returns to the one who had it.
  const coming = (await thomas.main("GET", "consultations/coming")).data
  assert.ok(coming.some(({ id }: { id: number }) => id === booked?.data.id))
  assert.equal((await cancel(booked?.data.id, thomas)).status, 200)
  // Nobody waits in the call of a consultation that the other parent has cancelled.
  for (const path of [`consultations?id=${booked?.data.id}`, `toktoken/${booked?.data.visioCode}`])
    assert.equal((await camille.main("GET", path)).status, 404, path)
  // Cancelling again is answered like the first time but gives nothing more back: the credits end
  // at 1, not 2.
  assert.equal((await cancel(booked?.data.id)).status, 200)
  assert.equal(await credits(), 1)
})

test("a payment books once, for who has paid it and what it was paid for", async () => {
  await setCredits(0)
  const { data } = await camille.main("POST", "purchase-payment-sheet", { categoryId: SLEEP })
  // Asking for a sheet isn't paying, so its id alone books nothing.
  const unpaid = { paymentIntentId: data.paymentIntent }
  assert.equal((await book(unpaid)).status, 402)

  const paymentIntentId = await pay()
  // Camille paid, and for sleep: neither Thomas nor a booking in category 1 can use her payment.
  assert.equal((await book({ paymentIntentId }, thomas)).status, 402)
  assert.equal((await book({ paymentIntentId, categoryId: 1 })).status, 402)
  // An app that was killed after the payment asks for the sheet again.
  const again = await camille.main("POST", "purchase-payment-sheet", { categoryId: SLEEP })
  assert.deepEqual([again.data.paymentIntent, again.data.isPaid], [paymentIntentId, true])

  // The same body is sent twice, as a phone does that got no answer. The second call must return
  // the first consultation and not book another. The price in it is ignored.
  const body = await draft({ paymentIntentId, price: 1 })
  const first = await camille.main("POST", "consultations", body)
  const second = await camille.main("POST", "consultations", body)
  assert.equal(first.status, 200)
  assert.equal(second.data.id, first.data.id)
  // This draft names another slot, so it is a new booking and not a repetition, and the payment is
  // already used.
  assert.equal((await book({ paymentIntentId })).status, 402)
  await cancel(first.data.id)
  assert.equal((await book({ paymentIntentId })).status, 402, "the money went back")
})

test("only a payment that covers nothing goes back when a booking is repeated", async () => {
  await setCredits(1)
  const paymentIntentId = await pay()
  // The payment covers this booking, which leaves the one credit for the next.
  const paid = await book({ paymentIntentId })
  const onCredit = await draft()
  const { data } = await camille.main("POST", "consultations", onCredit)
  const stateOf = (id: string) =>
    app.services.database.collection<Payment>("payments").get(id)?.state
  // Repeats the booking made on credit, now with a payment added to the same body.
  const repeat = (id: string) =>
    camille.main("POST", "consultations", { ...onCredit, paymentIntentId: id })

  assert.equal((await repeat(paymentIntentId)).data.id, data.id)
  // This payment covers the first consultation and must stay; the second one covers nothing and is
  // refunded. Cancelling the first consultation then refunds its payment too.
  assert.equal(stateOf(paymentIntentId), "paid")
  const second = await pay()
  await repeat(second)
  assert.equal(stateOf(second), "refunded")
  await cancel(paid.data.id)
  assert.equal(stateOf(paymentIntentId), "refunded")
})

test("a slot is given once", async () => {
  await setCredits(5)
  await setCredits(5, "nina@demo.example")
  // Camille and Nina use the same body, so they compete for one slot, and both have credits
  // enough.
  const body = await draft()
  assert.equal((await camille.main("POST", "consultations", body)).status, 200)
  const late = await nina.main("POST", "consultations", { ...body, childId: foreignChild })
  assert.deepEqual([late.status, late.data.statusCode], [404, 404])
  const { startDate } = await draft()
  // The taken slot has left the list, so a new draft falls on another one. The practice then
  // withdraws that one, and it can't be booked either.
  assert.notEqual(startDate, body.startDate)
  await demo.call("DELETE", `/demo/practice/slots/${startDate}`)
  assert.equal((await book({ startDate })).status, 404)
})

test("what belongs to another family, or to nobody, is refused", async () => {
  // With credits at hand, none of the refusals below can come from a lack of payment.
  await setCredits(5)
  const { data } = await book()
  const upload = { filename: "a.png", ContentType: "image/png" }
  const { readUrl } = (await nina.main("POST", "consultations/s3-uploader", upload)).data
  // The calls all start while the list is being built. Foreign things give 403, unknown ones 404,
  // and unusable input 400.
  const refusals: [string, Promise<{ status: number }>, number][] = [
    ["child", book({ childId: foreignChild }), 403],
    ["no child", book({ childId: 0 }), 403],
    ["category", book({ categoryId: 99 }), 400],
    ["picture", book({ files: [readUrl] }), 400],
    ["slot that isn't offered", book({ endDate: "2031-01-01T00:00:00.000Z" }), 404],
    ["reading", nina.main("GET", `consultations?id=${data.id}`), 403],
    ["cancelling", cancel(data.id, nina), 403],
    ["video call", nina.main("GET", `toktoken/${data.visioCode}`), 403],
    ["unknown video call", camille.main("GET", "toktoken/none"), 404],
  ]
  // The name is the assertion's message, so a failure tells which case it was.
  for (const [name, answer, status] of refusals) assert.equal((await answer).status, status, name)
})

test("less than 24 hours before its start nothing is cancelled", async () => {
  await setCredits(1)
  // Five seconds short of 24 hours from now, so just inside the time in which cancelling is
  // refused.
  const start = new Date(Date.now() + 24 * 3_600_000 - 5_000).toISOString()
  const { data: slot } = await demo.call("POST", "/demo/practice/slots", { start })
  const { data } = await book({ startDate: slot.startDate, endDate: slot.endDate })
  assert.equal((await cancel(data.id)).status, 403)
  // The refused cancellation gives no credit back.
  assert.equal(await credits(), 0)
})

test("a programme covers its one consultation, or has it paid", async () => {
  const items = app.services.database.collection<FollowedProgram>("therapyItems")
  // Writes the followed programme straight into the database. The id is returned as text, the form
  // it has when a programme is opened by a link.
  const follow = (therapySlug: string) => {
    const therapyItemId = items.nextId()
    items.set(therapyItemId, { id: therapyItemId, appUserId: camille.appUser.id, therapySlug })
    return { therapySlug, therapyItemId: String(therapyItemId) }
  }
  // Category 0 doesn't exist, so these bookings rest on the programme alone unless the changes
  // name a category.
  const bookFor = async (program: object, changes: object = {}, who = camille) =>
    who.main(
      "POST",
      "consultations/therapy",
      await draft({ categoryId: 0, ...program, ...changes }),
    )
  const detailOf = async ({ therapyItemId }: { therapyItemId: string }) =>
    (await camille.main("GET", `therapy-item/${therapyItemId}/details`)).data

  const included = follow("sleep_cs")
  // Nina books for her own child here, so the refusal is about the programme, which is Camille's.
  assert.equal((await bookFor(included, { childId: foreignChild }, nina)).status, 403)
  const { status, data } = await bookFor(included)
  assert.equal(status, 200)
  assert.equal((await detailOf(included)).consultationId, data.id)
  // The included consultation is taken, so another one would have to be paid. Cancelling it
  // removes its id from the programme's details.
  assert.equal((await bookFor(included)).status, 402)
  await camille.main("POST", "consultations/therapy/cancel", { id: data.id })
  assert.equal((await detailOf(included)).consultationId, undefined)

  const sold = follow("sleep")
  assert.equal((await bookFor(sold)).status, 402)
  const paymentIntentId = await pay()
  // The payment is refused for the included programme and then accepted for the sold one, so a
  // refusal doesn't use it up.
  assert.equal((await bookFor(included, { paymentIntentId, categoryId: SLEEP })).status, 400)
  assert.equal((await bookFor(sold, { paymentIntentId, categoryId: SLEEP })).status, 200)
})

test("the practice opens at its own time on both sides of a clock change", () => {
  const utc = (day: string, hour: number) => new Date(atPractice(day, hour)).toISOString()
  // Nine o'clock is 8:00 UTC in winter time. On 29 March the clocks go forward and it becomes 7:00
  // UTC; on 25 October they go back and it is 8:00 again.
  assert.equal(utc("2026-03-28", 9), "2026-03-28T08:00:00.000Z")
  assert.equal(utc("2026-03-29", 9), "2026-03-29T07:00:00.000Z")
  assert.equal(utc("2026-10-25", 9), "2026-10-25T08:00:00.000Z")
  // Listed from shortly before the clocks go back, when an hour occurs twice; still no start may
  // appear twice.
  const starts = listOpeningHours(Date.parse("2026-10-20T12:00Z")).map(({ startDate }) => startDate)
  assert.equal(new Set(starts).size, starts.length)
})
