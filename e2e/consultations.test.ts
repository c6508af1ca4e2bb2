/*
 * Takes a consultation from booking and payment to cancelling and the video call, comparing the
 * page with the server's collections, which are read directly in the same process. The open helper
 * prepares the account, enters through a notification and returns readers for payments and
 * bookings. From there fillIn leads to the recap and confirm sends it: a free consultation is
 * booked at once, otherwise the terms and the payment follow. Calling enter again loads the page
 * anew, which stands for an app that was killed. While booked leaves out what existed when open
 * ran, payments returns the whole collection.
 */
import assert from "node:assert/strict"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import type { Consultation } from "../server/src/consultations/consultations.ts"
import type { Payment } from "../server/src/consultations/payments.ts"
import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"
import { closeDialog, pressAgain } from "./trackers.ts"

/**
 * Spread into a fault to make booking fail; its path is also the start of the one for a
 * programme's consultation.
 */
const BOOKING = { path: "/main/apifo/consultations", method: "POST" }
/** A notification that opens the consultations. */
const ENTRY = `/?notification=${encodeURIComponent(
  JSON.stringify({ messageId: "1", data: { type: "transactional", subtype: "consultation" } }),
)}`

interface Options {
  as?: "camille" | "emma"
  /** The number of free consultations. */
  credits?: number
  phone?: string
  /**
   * Passing the services of an earlier open puts both pages on one server and one database.
   */
  services?: Awaited<ReturnType<typeof openApp>>["services"]
}

/** Camille has two children; Emma speaks English and gets one. */
const open = async (t: TestContext, options: Options = {}) => {
  const { as = "camille", credits = 0, phone = "", services } = options
  const app = await openApp(t, { as, services })
  const { people, database } = app.services.services
  const account = people.accountByEmail(`${as}@demo.example`)
  assert.ok(account)
  // Done before the page is entered, so the app reads these values on its first load. With the
  // default of 0 credits a booking has to be paid.
  people.change(account, { consultationsNumber: credits, phone })
  // Adds a child only to a family without one, so opening the same account twice on one server
  // doesn't add a second.
  if (people.childrenOf(account.familyId).length === 0) {
    const id = people.children.nextId()
    const { familyId } = account
    people.children.set(id, { id, familyId, firstName: "Mia", sex: "f", birthDay: "2026-05-01" })
  }
  const enter = async () => {
    // Listening starts before the navigation, or a quick answer could be missed. Waiting for it
    // means the children are known before a test goes on.
    const known = app.page.waitForResponse(answer => answer.url().endsWith("/apifo/patients"))
    await app.page.goto(app.services.address + ENTRY)
    await known
    await app.page.getByTestId("category3").waitFor()
  }
  await enter()
  // Counted once, after the first entry. Slicing from here gives the bookings made by the test,
  // provided new entries come last in the collection.
  const before = database.collection<Consultation>("consultations").all().length
  return {
    ...app,
    account,
    enter,
    fail: (details: object) => app.demo.call("POST", "/demo/faults", { times: 1, ...details }),
    payments: () => database.collection<Payment>("payments").all(),
    booked: () => database.collection<Consultation>("consultations").all().slice(before),
  }
}

/**
 * Screens lower in the stack can stay in the document, so hidden buttons are left out and the last
 * visible one is taken. The exact name keeps "Pay" from matching a longer label.
 */
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).last().click()

/** From the categories to the recap. */
const fillIn = async (page: Page, child: string) => {
  await page.getByTestId("category3").click()
  await page.getByTestId("availableSlot0").first().click()
  await page.getByRole("button", { name: child }).filter({ visible: true }).click()
  // The spaces around the text are there on purpose: the first test expects the stored reason to
  // be "Wakes up at night" without them.
  await page.getByTestId("consultationMessage").fill("  Wakes up at night ")
  await page.getByTestId("addConsultationNext").click()
}

const confirm = (page: Page) => pressAgain(page.getByTestId("confirmConsultation"))
/**
 * Matches the French text, so it serves Camille's tests; Emma's waits for the English one itself.
 */
const isConfirmed = (page: Page) => page.getByText("Votre rendez-vous est confirmé").waitFor()

test("whoever has paid books without paying again, also after the app was killed", async t => {
  const { page, fail, payments, booked, enter } = await open(t)
  await fillIn(page, "Léa")
  await confirm(page)
  const pay = page.getByTestId("pay")
  // Pressed with the terms unticked: this must not create a payment.
  await pay.click()
  assert.equal(payments().length, 0, "the terms come first")
  await page.getByRole("checkbox").click()

  await pressAgain(pay)
  // Leaving the payment sheet keeps the first payment "open"; the next one is made to end as
  // "failed".
  await press(page, "Close")
  await pressAgain(pay)
  await press(page, "Let it fail")
  await page.getByText("Une erreur est survenue lors de votre paiement").waitFor()
  await press(page, "Retour")

  // Here times: 2 overrides the helper's 1, so both the booking after the payment and the retry
  // from the dialog fail. The money is taken and nothing is booked.
  await fail({ ...BOOKING, status: 500, times: 2 })
  await pressAgain(pay)
  await press(page, "Pay")
  await page.getByRole("dialog").getByRole("button", { name: "Réessayer" }).click()
  await page.getByRole("dialog").getByRole("button", { name: "Retour" }).waitFor()
  assert.equal(booked().length, 0)

  await enter()
  // After the new start the app offers to book with what was already paid, so no payment step
  // follows the recap.
  await press(page, "Réserver ma consultation")
  await confirm(page)
  await isConfirmed(page)
  // Three payments for three tries and no fourth for the booking after the restart; the paid one
  // alone carries the consultation's id.
  assert.deepEqual(
    payments().map(({ state, consultationId }) => [state, consultationId]),
    [
      ["open", undefined],
      ["failed", undefined],
      ["paid", booked()[0]?.id],
    ],
  )
  assert.equal(booked()[0]?.reason, "Wakes up at night")

  await press(page, "J’ai compris")
  // Waits from before the clicks, since the download may start as soon as "Save" is pressed.
  const file = page.waitForEvent("download")
  await press(page, "Ajouter à mon agenda")
  await press(page, "Save")
  assert.equal((await file).suggestedFilename(), "appointment.ics")
  await page.getByTestId("profileButton").waitFor()
  await enter()
  // The offer must be gone once the payment has been used. Since enter has waited for the
  // categories, a count without waiting is enough.
  assert.equal(await page.getByText("Réserver ma consultation").count(), 0)
})

test("a payment goes on to another slot when somebody else was quicker", async t => {
  const { page, demo, payments, booked } = await open(t, { as: "emma" })
  await page.getByTestId("category3").click()
  await page.getByText("Times are those of your time zone, UTC+").waitFor()
  // Goes back to the categories, because fillIn starts from there.
  await page.getByTestId("backButton").filter({ visible: true }).click()
  await fillIn(page, "Mia")
  await confirm(page)
  await page.getByRole("checkbox").click()
  const { data } = await demo.call("GET", "/demo/practice/state")
  // The first slot of the practice is the one fillIn has chosen. Deleting it between the recap and
  // the payment plays the quicker customer.
  const [{ startDate: taken }] = data.slots
  await demo.call("DELETE", `/demo/practice/slots/${taken}`)
  await pressAgain(page.getByTestId("pay"))
  await press(page, "Pay")
  await press(page, "Choose another slot")

  // After the reload of the slots, index 0 is a different one. The child is chosen again, but the
  // message isn't typed a second time.
  const slot = page.getByTestId("availableSlot0").first()
  await pressAgain(slot)
  await page.getByRole("button", { name: "Mia" }).filter({ visible: true }).click()
  await pressAgain(page.getByTestId("addConsultationNext"))
  await confirm(page)
  await page.getByText("Your appointment is confirmed").waitFor()
  // One payment covers both attempts, and the booking must start at another time than the slot
  // that was lost.
  assert.equal(payments().length, 1)
  assert.notEqual(booked()[0]?.start, taken)
})

test("what was paid on another phone isn't paid again", async t => {
  const { page, demo, services, payments, booked } = await open(t)
  const { main } = await signIn(services.address, "Camille")
  // Starts a payment as the same account from a second client, for category 3, the one fillIn
  // chooses too.
  const { data } = await main("POST", "purchase-payment-sheet", { categoryId: 3 })
  const secret = data.paymentIntentClientSecret
  // The secret identifies that payment to the practice, which marks it as paid without the page
  // hearing of it.
  await demo.call("POST", "/demo/practice/payments", { secret, state: "paid" })
  await fillIn(page, "Noé")
  await confirm(page)
  await page.getByRole("checkbox").click()
  // Pressing pay leads straight to the confirmation, with no "Pay" press in between, because the
  // earlier payment is found and used.
  await pressAgain(page.getByTestId("pay"))
  await isConfirmed(page)
  assert.deepEqual(
    payments().map(({ consultationId }) => consultationId),
    [booked()[0]?.id],
  )
})

test("two phones have one free consultation", async t => {
  const first = await open(t, { credits: 1, phone: "+33612345678" })
  // Sets the same account to 1 credit again, before either page has booked, so the two phones
  // still share a single free consultation.
  const second = await open(t, { credits: 1, phone: "+33612345678", services: first.services })
  await fillIn(first.page, "Léa")
  await press(first.page, "Téléphone")
  await fillIn(second.page, "Noé")
  await press(second.page, "Visioconférence")
  await confirm(first.page)
  await isConfirmed(first.page)
  assert.equal(first.booked()[0]?.phoneOnly, true)

  const told = second.page.getByText("Une erreur est survenue, veuillez réessayer plus tard.")
  // Both waits are prepared before the click. The refused booking makes the page read the patients
  // again, and only with that answer does the next confirm lead to the payment.
  const known = second.page.waitForResponse(answer => answer.url().endsWith("/apifo/patients"))
  await confirm(second.page)
  await told.waitFor()
  await known
  await confirm(second.page)
  await second.page.getByTestId("pay").waitFor()
  // Both pages use one database, so the first reader would also show a booking made by the second.
  assert.equal(first.booked().length, 1)
})

test("a consultation is cancelled until 24 hours before", async t => {
  // Two free consultations let the booking further down go through without a payment.
  const { page, demo, fail, booked, enter } = await open(t, { credits: 2 })
  const cancel = page.getByTestId("cancelConsultation")
  const tile = page.getByText("Rendez-vous à venir pour Léa")
  await tile.click()
  await fail({ path: "/main/apifo/consultations/cancel", status: 500 })
  // The first round meets the fault and must show the error; the second finds it used up and
  // cancels.
  for (const isLast of [false, true]) {
    await pressAgain(cancel)
    await press(page, "J'annule")
    if (!isLast)
      await page.getByText("Une erreur est survenue, veuillez réessayer plus tard.").waitFor()
  }
  await page.getByTestId("category3").waitFor()
  assert.equal(await tile.count(), 0)

  // Twenty minutes from now is well inside the 24 hours, so this booking can't be cancelled any
  // more. Being the earliest slot, it is the one fillIn picks after the new entry.
  const start = new Date(Date.now() + 20 * 60_000).toISOString()
  await demo.call("POST", "/demo/practice/slots", { start })
  await enter()
  await fillIn(page, "Léa")
  await confirm(page)
  await isConfirmed(page)
  assert.equal(booked()[0]?.start, start)
  await enter()
  await tile.click()
  // The details must be drawn before the missing button is counted, or a count of 0 would prove
  // nothing.
  await page.getByText("Ajouter à mon agenda").waitFor()
  assert.equal(await cancel.count(), 0)
})

test("what the other parent has cancelled is gone here, too", async t => {
  const { page, services } = await open(t)
  const tile = page.getByText("Rendez-vous à venir pour Léa")
  await tile.waitFor()
  const { main } = await signIn(services.address, "Thomas")
  const [{ id }] = (await main("GET", "consultations/coming")).data
  await main("POST", "consultations/cancel", { id })
  // The tile is still on the page although Thomas has cancelled; opening it brings the notice, and
  // going back removes it.
  await tile.click()
  await page.getByText("Ce rendez-vous a été annulé.").waitFor()
  await page.getByTestId("backButton").filter({ visible: true }).click()
  await tile.waitFor({ state: "detached" })
})

test("a programme's consultation is paid once, also when the app is killed before it is booked", async t => {
  const { page, services, fail, payments, booked } = await open(t)
  const { main, appUser } = await signIn(services.address, "Camille")
  // Prepares the programme without the page: create the item, attach the first child, then answer
  // its first form.
  const { id } = (await main("POST", "therapy-item", { slug: "sleep" })).data
  await main("PUT", `therapy-item/${id}/associateChild`, { childId: appUser.kids[0].id })
  const { forms } = (await main("GET", `therapy-item/${id}/details`)).data
  await main("POST", `forms/${forms[0].slug}`, { answers: [], userData: {} })
  // Loads the page each time, so the second call also plays the restart after the app was killed.
  const openTab = async () => {
    await page.goto(`${services.address}/therapy/detail?slug=sleep&itemId=${id}`)
    await page.getByText("Comment vous sentez-vous aujourd'hui ?").waitFor()
    await closeDialog(page)
    await pressAgain(page.getByRole("tab", { name: "Consultation" }))
  }

  await openTab()
  await page.getByTestId("bookTherapyConsultation").click()
  await page.getByTestId("availableSlot0").first().click()
  await page.getByTestId("consultationMessage").fill("Wakes up at night")
  await page.getByTestId("addConsultationNext").click()
  await confirm(page)
  await page.getByRole("checkbox").click()
  // The payment goes through and the booking after it fails once. The retry is left unpressed, so
  // the restart has to find the payment.
  await fail({ path: `${BOOKING.path}/therapy`, method: "POST", status: 500 })
  await pressAgain(page.getByTestId("pay"))
  await press(page, "Pay")
  await page.getByRole("dialog").getByRole("button", { name: "Réessayer" }).waitFor()

  await openTab()
  await press(page, "Réserver ma consultation")
  await confirm(page)
  await page.getByText("Votre consultation a été réservée avec succès").waitFor()
  // A single payment, now tied to the booking, shows that the second visit didn't charge again.
  assert.deepEqual(
    payments().map(({ state, consultationId }) => [state, consultationId]),
    [["paid", booked()[0]?.id]],
  )
})

/** A camera and a microphone that count what is left on. */
const fakeDevices = (page: Page) =>
  page.addInitScript(() => {
    // Lives on window so that countLive can read it later from a separate evaluate call. An init
    // script runs anew for each document, so a page load starts with an empty list.
    const tracks: MediaStreamTrack[] = []
    Object.assign(window, { tracks, isRefused: true })
    navigator.mediaDevices.getUserMedia = async () => {
      // Looked up at each call, which lets the test grant access later by changing the flag. The
      // error name is the one browsers use for a refusal.
      if (Reflect.get(window, "isRefused")) throw new DOMException("", "NotAllowedError")
      // A canvas stream has one video track whose readyState turns to "ended" when it is stopped,
      // so the count needs no hardware.
      const stream = document.createElement("canvas").captureStream()
      tracks.push(...stream.getTracks())
      return stream
    }
  })
const countLive = (page: Page) =>
  page.evaluate(() => {
    const tracks: MediaStreamTrack[] = Reflect.get(window, "tracks")
    return tracks.filter(({ readyState }) => readyState === "live").length
  })

test("a video call asks for the camera, follows the practitioner and leaves nothing on", async t => {
  const { page, demo, account, services, enter } = await open(t)
  const consultations = services.services.database.collection<Consultation>("consultations")
  const known = consultations.of(account.id)[0]
  assert.ok(known)
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString()
  // Moves an existing consultation to start in 3 minutes and end in 23, so that the call can be
  // joined now.
  consultations.set(known.id, { ...known, start: at(3), end: at(23) })
  // Has to come before enter: the script takes effect from the next page load.
  await fakeDevices(page)
  await enter()
  await page.getByText("Rendez-vous à venir pour Léa").click()
  await press(page, "Débuter la visioconférence")
  await page.getByText("Caméra et micro").waitFor()
  await page.evaluate("window.isRefused = false")
  await press(page, "Réessayer")

  const waiting = page.getByText("Veuillez rester sur cette page").or(page.getByRole("status"))
  const hangUp = page.getByRole("button", { name: "Raccrocher" })
  const show = (isThere: boolean, hasVideo: boolean) =>
    demo.call("POST", `/demo/practice/calls/${known.visioCode}`, { isThere, hasVideo })
  await waiting.first().waitFor()
  // The practitioner arrives, loses the picture and comes back. The call shows for true, the
  // waiting screen for false.
  for (const hasVideo of [true, false, true]) {
    await show(true, hasVideo)
    await (hasVideo ? hangUp : waiting.first()).waitFor()
  }
  // One live track after all those changes means the camera wasn't opened again on the way;
  // hanging up must bring it to 0.
  assert.equal(await countLive(page), 1)
  await hangUp.click()
  await page.getByText("Ajouter à mon agenda").waitFor()
  assert.equal(await countLive(page), 0)
})

test("what can't be read is read again", async t => {
  const { page, demo, fail } = await open(t)
  // The first reading of the slots is refused, and the retry button has to bring them without
  // leaving the screen.
  await fail({ path: "/main/apifo/consultations/availableSlots", status: 403 })
  await page.getByTestId("category3").click()
  await press(page, "Réessayer")
  await page.getByTestId("availableSlot0").first().waitFor()
  await page.getByTestId("backButton").filter({ visible: true }).click()
  const { data } = await demo.call("GET", "/demo/practice/state")
  assert.ok(data.slots.length > 0)
})
