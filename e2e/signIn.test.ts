/*
 * Signs users in by password, by codes from SMS or e-mail, by a remembered device and by Google,
 * and checks what the browser keeps afterwards. Most tests open the app signed out, go to the
 * login form and end when the tabs appear. The demo server hands over the codes it has sent and
 * can be told to fail, while routes in the browser abort or alter single answers. Stored data is
 * read only after the app has saved the user, as an earlier look could miss something.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"

import { DEMO_PASSWORD, openApp } from "./support.ts"

const JULIE = "julie@demo.example"
const JULIES_PHONE = "+33612345678"
/** In ms. Buttons ignore a second press within this time. */
const PRESS_ECHO = 400

const openLogin = async (page: Page) => {
  await page.getByTestId("signedOutHome").getByTestId("loginButton").click()
  await page.getByTestId("email-inputID").waitFor()
}

const logIn = async (page: Page, email: string, password = DEMO_PASSWORD) => {
  await page.getByTestId("email-inputID").fill(email)
  await page.getByTestId("password-inputID").fill(password)
  await page.getByTestId("password-inputID").press("Enter")
}

type Demo = Awaited<ReturnType<typeof openApp>>["demo"]

/** Types the code of the newest message to somebody. */
const enterCode = async (page: Page, demo: Demo, to: string, former?: string) => {
  // Asks every 50 ms until there is a code other than the former one. Without a former code the
  // first one found is taken.
  let code = await demo.lastCode(to)
  while (!code || code === former) {
    await page.waitForTimeout(50)
    code = await demo.lastCode(to)
  }
  // Filling is enough: the app sends a complete code without a button being pressed.
  await page.getByTestId("codeInput").fill(code)
}

/** Waits for the tabs, which only the signed-in app has. */
const waitForHome = (page: Page) => page.getByRole("tab").first().waitFor()

/** Everything that the browser stores, once the app has saved the user. */
const readStored = async (page: Page, firstName: string) => {
  // Home can show before the state is written, so this waits until the stored first name is the
  // expected one.
  await page.waitForFunction(
    name => JSON.parse(localStorage.getItem("root") ?? "{}").state?.user.data.firstName === name,
    firstName,
  )
  return page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]))
}

test("a login tells what went wrong, and then opens the app", async t => {
  const { page, demo } = await openApp(t)
  await openLogin(page)
  await logIn(page, " Emma@Demo.example ", "Wrong1234")
  await page.getByText("The credentials are incorrect").waitFor()
  // The blanks and capitals typed above are gone from the field itself, not just from what is
  // sent.
  assert.equal(await page.getByTestId("email-inputID").inputValue(), "emma@demo.example")

  // An aborted request looks like a lost connection and has a text of its own, unlike the status
  // 500 provoked next. Both happen once, so the last login goes through.
  await page.route("**/auth/login", route => route.abort(), { times: 1 })
  await logIn(page, "emma@demo.example")
  await page.getByText(/^Connection error/).waitFor()
  const trouble = { path: "/main/apifo/auth/login", status: 500, times: 1 }
  await demo.call("POST", "/demo/faults", trouble)
  await logIn(page, "emma@demo.example")
  await page.getByText(/^An unexpected error/).waitFor()

  await logIn(page, "emma@demo.example")
  await waitForHome(page)
  await page.reload()
  await waitForHome(page)
  assert.ok(!(await readStored(page, "Emma")).includes(DEMO_PASSWORD))
})

test("an SMS code is the second factor", async t => {
  const { page, demo } = await openApp(t)
  await openLogin(page)
  await logIn(page, JULIE)
  await page.getByText(JULIES_PHONE).waitFor()
  await page.getByTestId("codeInput").fill("00000000")
  await page.getByText("Incorrect code").waitFor()

  // A new code can be asked for after a while; the one from before no longer counts.
  const former = await demo.lastCode(JULIES_PHONE)
  // The longer timeout covers the time for which the app withholds this offer.
  await page.getByText("Resend SMS").click({ timeout: 10_000 })
  await enterCode(page, demo, JULIES_PHONE, former)
  await waitForHome(page)
})

test("a phone enters the code of an arriving SMS by itself", async t => {
  const { page, demo } = await openApp(t)
  await openLogin(page)
  // The list of messages may be read only after this answer, or the SMS could still be absent from
  // it.
  const sent = page.waitForResponse("**/auth/send_sms2fa")
  await logIn(page, JULIE)
  await sent
  const [sms] = (await demo.call("GET", "/demo/messages")).data
  await page.getByTestId("codeInput").waitFor()
  // Plays the arrival of the SMS as an event on the window. Nothing is typed into the field, so
  // reaching home proves that the app took the code from the text.
  await page.evaluate(
    text => window.dispatchEvent(new CustomEvent("sms", { detail: `${text}\n\nFA+9qCX9VSu` })),
    sms.text,
  )
  await waitForHome(page)
})

test("an account without a phone gets its code by e-mail", async t => {
  const { page, demo } = await openApp(t)
  // Lets the real login happen and passes its answer on without the phone, keeping status and
  // headers. The app then has no number to show and must turn to e-mail.
  await page.route("**/apifo/auth/login", async route => {
    const answer = await route.fetch()
    const { phone: _, ...account } = await answer.json()
    await route.fulfill({ response: answer, json: account })
  })
  await openLogin(page)
  await logIn(page, JULIE)
  await page.getByText("An email with a temporary access code has been sent.").waitFor()
  await enterCode(page, demo, JULIE)
  await waitForHome(page)
})

test("a phone that knows its owner's face receives the code by itself", async t => {
  const { page, demo } = await openApp(t)
  await page.evaluate(() => localStorage.setItem("standIn.biometrics", "face"))
  await openLogin(page)
  await logIn(page, JULIE)
  // The device is enrolled as a result of the code, so the wait has to begin before the code is
  // entered.
  const enrolled = page.waitForResponse("**/device/enrollTouchId")
  await enterCode(page, demo, JULIES_PHONE)
  assert.equal((await enrolled).status(), 200)
  // The key ends in the user's address, with "--" in place of "@".
  await page.waitForFunction(() => "secure.DEVICE_ID-julie--demo.example" in localStorage)

  await page.evaluate(() => {
    for (const entry of ["root", "secure.token", "secure.refreshToken"])
      window.addEventListener("pagehide", () => localStorage.removeItem(entry))
  })
  await page.reload()
  await openLogin(page)
  await logIn(page, JULIE)
  // No code was entered this time: the enrolled device has to supply it.
  await waitForHome(page)
})

const chooseGoogleAccount = async (page: Page, email: string) => {
  // Both start together, as a popup that opened before the wait began would be lost.
  const [google] = await Promise.all([
    page.waitForEvent("popup"),
    page.getByTestId("googleButton").click(),
  ])
  await google.locator(`[data-email="${email}"]`).click()
}

test("Google signs in who is linked, and tells the others what to do", async t => {
  const { page } = await openApp(t)
  await openLogin(page)
  await chooseGoogleAccount(page, "alex@demo.example")
  await page.getByText(/link your Google account/).waitFor()
  // Without exact, the text search ignores case and would find "ok" inside other words too.
  await page.getByText("OK", { exact: true }).click()

  await chooseGoogleAccount(page, "emma@demo.example")
  await page.getByText(/^Log in to your Qel account with your email/).waitFor()
  await page.getByText("OK", { exact: true }).click()

  await chooseGoogleAccount(page, "olivia@demo.example")
  await waitForHome(page)
})

test("a known address is offered to be linked to Google, after its code", async t => {
  const { page, demo, services, context } = await openApp(t)
  await openLogin(page)
  await chooseGoogleAccount(page, JULIE)
  await page.getByText("Later", { exact: true }).waitFor()
  // Going back instead of answering must not settle the matter: the next attempt has to bring the
  // offer again.
  await page.goBack()
  await chooseGoogleAccount(page, JULIE)
  await page.getByText("Link my account").click()
  await page.getByText(JULIES_PHONE).waitFor()
  await enterCode(page, demo, JULIES_PHONE)
  await waitForHome(page)

  await context.close()
  // A new browser on the same services knows nothing of the first one. Signing in there without a
  // code proves that the link is kept with the account.
  const other = await openApp(t, { services })
  await openLogin(other.page)
  await chooseGoogleAccount(other.page, JULIE)
  await waitForHome(other.page)
})

test("a declined link doesn't come along with the next sign-in", async t => {
  const { page, demo } = await openApp(t)
  await openLogin(page)
  await chooseGoogleAccount(page, JULIE)
  await page.getByText("Later", { exact: true }).click()
  await logIn(page, "grace@demo.example")
  await page.getByText("+447700900123").waitFor()
  // Here the timeout is the hoped-for result: the catch turns it into undefined, which is asserted
  // below. The wait starts before the code, since a link would be attached right after it.
  const attached = page.waitForRequest("**/auth/attach*", { timeout: 2_000 }).catch(() => undefined)
  await enterCode(page, demo, "+447700900123")
  await readStored(page, "Grace")
  assert.equal(await attached, undefined)
})

test("a newcomer signs up with Google once the terms are accepted", async t => {
  const { page, demo } = await openApp(t)
  await page.getByTestId("registerButton").click()
  const google = page.getByTestId("googleButton")
  // Pressed before the terms are accepted, so no popup is expected. The pause below keeps the next
  // press from being ignored as an echo of this one.
  await google.click()
  await page.getByRole("checkbox").first().click()
  await page.waitForTimeout(PRESS_ECHO)

  const trouble = { path: "/main/apifo/signup/endpoint", status: 500, times: 1 }
  await demo.call("POST", "/demo/faults", trouble)
  await google.click()
  await page.getByText("Sign-in error").waitFor()
  await page.getByText("OK", { exact: true }).click()
  // The failure has closed the sheet, which is why it is opened again before the second attempt.
  assert.equal(await google.count(), 0)

  await page.getByTestId("registerButton").click()
  await chooseGoogleAccount(page, "alex@demo.example")
  await readStored(page, "Alex")
})

test("a return link that nobody waits for starts nothing", async t => {
  // Opens the app at the address Google returns to, with a code and a state that belong to no
  // sign-in begun here.
  const { page } = await openApp(t, { path: "/authorize/mobile/google?code=stolen&state=x" })
  const sent: string[] = []
  page.on("request", request => sent.push(request.url()))
  await page.getByText("Sign-in error").waitFor()
  assert.ok(!sent.some(address => address.includes("signinValidation")))
})

test("after a lapsed session its user finds everything again, another one nothing", async t => {
  const { page, demo } = await openApp(t)
  await openLogin(page)
  await logIn(page, "emma@demo.example")
  await waitForHome(page)
  /** Leaves a draft as Emma, then lets the server forget her session. */
  const lapse = async () => {
    // The state is read and changed just below, so it must already contain the user.
    await readStored(page, "Emma")
    await page.evaluate(() => {
      const root = JSON.parse(localStorage.getItem("root") ?? "{}")
      root.state.chatDraftMessages = { 1: "Emma's draft" }
      // Written while the page unloads, so that no later save of the app can overwrite the draft.
      window.addEventListener("pagehide", () => localStorage.setItem("root", JSON.stringify(root)))
      localStorage.removeItem("secure.token")
    })
    // With the token gone the app has to refresh its session, and the 401 makes that fail. The
    // fault is set before the reload and deleted once the login form shows, so the next login
    // meets a healthy server.
    await demo.call("POST", "/demo/faults", { path: "/main/apifo/auth/refresh", status: 401 })
    await page.reload()
    await page.getByTestId("email-inputID").waitFor()
    await demo.call("DELETE", "/demo/faults")
  }

  await lapse()
  assert.equal(await page.getByTestId("email-inputID").inputValue(), "emma@demo.example")
  await logIn(page, "emma@demo.example")
  await waitForHome(page)
  assert.match(await readStored(page, "Emma"), /Emma's draft/)

  await lapse()
  await logIn(page, "olivia@demo.example")
  await waitForHome(page)
  // Ignores case, so that the address is found as well as the name and the draft.
  assert.doesNotMatch(await readStored(page, "Olivia"), /Emma/i)
})

/** Waits until the welcome page with this title is in the middle of the screen. */
const waitForPage = (page: Page, title: string) =>
  page.waitForFunction(title => {
    // Looks at what is drawn at half the width, 50 pixels from the top. Neighbouring pages are in
    // the document too, so finding their text there would prove nothing.
    const middle = document.elementFromPoint(innerWidth / 2, 50)
    return middle?.textContent?.startsWith(title)
  }, title)

test("the welcome pages turn by themselves, or by the button where that is wanted", async t => {
  const { page, services, demo } = await openApp(t)
  await waitForPage(page, "Don’t miss a thing!")
  // Nothing was pressed since the first page, so this one must have come by itself.
  await waitForPage(page, "Exclusive content")

  // Set before the second app opens on the same services, so that it starts with this
  // configuration.
  await demo.call("PUT", "/demo/remote-config", { forceHomeSwiper: true, chatEnable: null })
  const led = await openApp(t, { services })
  const next = led.page.getByTestId("registerButton")
  for (const title of ["Don’t", "Exclusive", "Simplify"]) {
    await waitForPage(led.page, title)
    assert.equal(await next.textContent(), "Continue")
    await led.page.waitForTimeout(PRESS_ECHO)
    await next.click()
  }
  await waitForPage(led.page, "Get personalised answers")
  // Only the last page has this label; on the three before it the same button says "Continue".
  await next.getByText("Create my account").waitFor()
})
