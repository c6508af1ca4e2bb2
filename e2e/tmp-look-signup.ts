/*
 * Walks through the creation of an account, once in French and once in English, and takes
 * screenshots on the way instead of asserting. Each step starts from the screen that the one
 * before it left, so their order matters. When a step fails, the error is logged and the last
 * screen is photographed, and the test still ends normally. Only the French walk goes on to the
 * phone number and its code.
 */
import { test } from "node:test"
import { openApp } from "./support.ts"
const FR = { go: "Créer mon compte", box: /J'ai lu/, mail: "Continuer", refuse: "Refuser", next: "Suivant" }
const EN = { go: "Create my account", box: /I have read/, mail: "Continue", refuse: "Refuse", next: "Next" }
for (const lang of ["fr", "en"]) test(lang, async t => {
  const T = lang === "fr" ? FR : EN
  const { page, demo } = await openApp(t, { allowErrors: true, browser: lang === "fr" ? { locale: "fr-FR", timezoneId: "Europe/Paris" } : { locale: "en-GB" } })
  // Counts the pictures of one language, so fr-0-sheet-error.png is followed by fr-1-terms.png.
  let n = 0
  // The half second lets a transition end before the picture is taken. Slower steps add a wait of
  // their own.
  const shot = async (name: string) => { await page.waitForTimeout(500); await page.screenshot({ path: `/tmp/shots/${lang}-${n++}-${name}.png` }) }
  page.on("console", m => { if (m.type() === "error" || m.type() === "warning") console.log(m.type(), m.text().slice(0, 300)) })
  page.on("pageerror", e => console.log(String(e.stack).slice(0, 600)))
  page.setDefaultTimeout(5000)
  const refuse = page.getByRole("button", { name: T.refuse })
  try {
  // The consent question may not come. Its click then fails after three seconds, and the walk goes
  // on.
  await refuse.click({ timeout: 3000 }).catch(() => console.log("no consent"))
  await page.getByRole("button", { name: T.go }).click()
  await page.getByTestId("qelButton").waitFor()
  await page.waitForTimeout(600)
  // The box isn't ticked yet, so this press shows how the sheet reacts to a missing consent.
  await page.getByTestId("qelButton").click(); await shot("sheet-error")
  await page.getByRole("link").first().click(); await page.waitForTimeout(800); await shot("terms")
  await page.getByTestId("backButton").last().click(); await page.waitForTimeout(500)
  await page.getByRole("button", { name: T.go }).click(); await page.waitForTimeout(600)
  await page.getByRole("checkbox").first().click(); await shot("sheet-ok")
  await page.getByTestId("qelButton").click(); await page.waitForTimeout(1200); await shot("firstname")
  await page.keyboard.type("Zoé@"); await shot("firstname-at")
  // Backspace takes away the "@", so "Zoé" is what Enter submits.
  await page.keyboard.press("Backspace"); await page.keyboard.press("Enter"); await page.waitForTimeout(900)
  await page.keyboard.type("emma@demo.example"); await page.keyboard.press("Enter"); await shot("email-taken")
  // fill replaces the address that was taken with one that has outer spaces and capitals.
  await page.getByTestId("email-inputID").last().fill(" ZOE@Demo.example "); await page.getByTestId("nextButton").last().click(); await page.waitForTimeout(900); await shot("pass")
  await page.keyboard.type("Bonjour"); await page.keyboard.press("Enter"); await shot("pass-bad")
  // The digit goes behind what is already typed, which makes "Bonjour1".
  await page.keyboard.type("1");  await shot("pass-ok"); await page.getByTestId("nextButton").last().click(); await page.waitForTimeout(1500); await shot("phone")
  if (lang === "fr") {
    await page.getByTestId("countryPicker").click(); await page.waitForTimeout(800); await shot("countries")
    await page.keyboard.type("x")
    await page.getByPlaceholder(/Rech/).fill("ile"); await shot("countries-s")
    await page.getByPlaceholder(/Rech/).fill("belgi"); await page.getByRole("button", {name: "Belgique"}).click(); await shot("belgium")
    await page.getByText("Pourquoi en avez-vous besoin").last().click(); await page.waitForTimeout(500); await shot("why")
    await page.getByText("J'ai compris").click()
    await page.getByTestId("phone-inputID").fill("06 39 98"); await page.keyboard.press("Enter"); await shot("bad phone")
    await page.getByTestId("phone-inputID").fill("+33 6 39 98 12 34"); await page.keyboard.press("Enter"); await page.waitForTimeout(1000); await shot("code")
    // The code is looked up by the number without the spaces that were typed into the field.
    console.log(await demo.lastCode("+33639981234"))
    await page.keyboard.type(await demo.lastCode("+33639981234")); await page.waitForTimeout(2500); await shot("in")
  }
  } catch (e) { console.log(String(e)); await shot("FAILED") }
})
