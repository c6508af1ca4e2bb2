/*
 * Follows readers through the explorer, its search, its recommendations and the buying guide, by
 * the texts and labels on screen. Three of the tests reach the list through openExplore, while the
 * others start from a link. Where content has to be missing, faults are added directly to the
 * server in this process, and the page must either lead on or say that it failed.
 */
import test from "node:test"
import type { Page, Response } from "playwright-core"
import { openApp } from "./support.ts"

const openExplore = async (page: Page) => {
  await page.getByTestId("tabBarExplorer").click()
  await page.getByTestId("explorerList").waitFor()
}

test("a search forgives typing errors, and what it finds can be read", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await openExplore(page)
  // The query lacks an "m" and the "à" and ends in "x" instead of "s", and yet the article has to
  // be found. It is typed key by key, so the search also sees each unfinished word.
  await page.getByPlaceholder("Rechercher un contenu").pressSequentially("someil quatre moix")
  await page.getByLabel(/^Le sommeil à quatre mois/).click()
  await page.getByTestId("article").getByText("Le sommeil à quatre mois").first().waitFor()
  // Screens left behind can keep their back buttons in the page; the last one belongs to the
  // screen on top.
  await page.getByTestId("backButton").last().click()
  await page.getByRole("heading", { name: "Rechercher" }).waitFor()
  await page.getByTestId("backButton").last().click()
  await page.getByRole("heading", { name: "Nos recommandations" }).waitFor()
})

test("what is recommended fits the family, and a theme holds its own", async t => {
  const { page } = await openApp(t, { as: "emma" })
  await openExplore(page)
  await page.getByLabel(/^Second trimester, \d+ content items/).click()
  await page.getByLabel(/^The first kicks/).waitFor()
  await page.getByRole("button", { name: "Back", exact: true }).click()
  await page.getByRole("button", { name: "Birth", exact: true }).click()
  await page
    .getByLabel(/^A birth plan on one page/)
    .last()
    .waitFor()
})

test("a link to the recommendations leads on, whatever can't be read", async t => {
  const { page, services } = await openApp(t, { as: "emma", path: "/explorer/recommendation" })
  await page.getByRole("heading", { name: "Second trimester" }).first().waitFor()
  // The link has worked once above. With both sources refused, the same address has to end at the
  // explorer's list.
  for (const path of ["/content/category", "/content/age-level"])
    services.services.faults.add({ path, status: 404 })
  await page.goto(`${services.address}/explorer/recommendation`)
  await page.getByTestId("explorerList").waitFor()
  await page.getByRole("heading", { name: "Explore", exact: true }).waitFor()
})

test("a search that fails isn't one without results", async t => {
  const { page, services } = await openApp(t, { as: "olivia" })
  await openExplore(page)
  // The fault is kept in a variable, as it is removed by itself before the retry.
  const fault = services.services.faults.add({ path: "/search/multi-search", status: 404 })
  const field = page.getByPlaceholder("Search for content")
  // Matches the word with its JSON quotes, so requests for an unfinished word don't count; a
  // request without a body gives false.
  const isForCycle = (answer: Response) => !!answer.request().postData()?.includes('"cycle"')
  const refused = page.waitForResponse(isForCycle)
  await field.fill("cycle")
  // The request for the initial list is refused, too, and looks the same.
  await refused
  await page.waitForTimeout(500)
  await page.getByText("Oops!").waitFor()
  services.services.faults.remove(fault)
  await page.getByRole("button", { name: "Retry" }).click()
  await page.getByLabel(/^Reading your cycle/).waitFor()
  // Now the server answers but finds nothing, which has to read differently from the failure
  // above.
  await field.fill("xylophone")
  await page.getByText("No results").waitFor()
})

test("the buying guide leads from an age to a product", async t => {
  const { page } = await openApp(t, { as: "camille", path: "/purchaseFAQ" })
  // The high chair has to be seen first, or its absence under the filter for the youngest would
  // prove nothing.
  await page.getByText("Chaise haute").waitFor()
  await page.getByTestId("filterButton").click()
  await page.getByRole("button", { name: "0 à 3 mois" }).click()
  await page.getByRole("button", { name: "Valider" }).click()
  await page.getByText("Chaise haute").waitFor({ state: "detached" })
  await page.getByText("Gigoteuse").click()
  await page.getByText("Mon choix n°1").click()
  await page.getByText("Les autres produits de la sélection").waitFor()
})
