/*
 * Drives the daily tip, the weekly activity, the FAQ and the general search through a browser.
 * Each test opens its own app with openApp and then acts as a user would, by role, label or test
 * id. Most checks are waitFor calls, which fail by timeout when the expected text doesn't come.
 * Where demo.call sets a fault, it stays until the DELETE call, so the order of those calls
 * decides which requests fail.
 */
import assert from "node:assert/strict"
import test from "node:test"
import { openApp } from "./support.ts"

test("the home leads to the advice of the day, and on to the days before", async t => {
  const { page } = await openApp(t, { as: "emma" })
  await page.getByRole("button", { name: "My daily tip, To read" }).click()
  await page.getByRole("button", { name: "Discover daily tip" }).click()
  await page.getByRole("tab", { name: "Today" }).waitFor()
  // The locator is resolved anew at each call, so the same function reads today's title first and
  // the title of D-1 later.
  const title = () => page.getByRole("heading").last().innerText()
  await page.getByText(/^Updated on/).waitFor()
  const today = await title()
  await page.getByRole("tab", { name: "D-1", exact: true }).click()
  // Today's panel stays in the page, so a second "Updated on" means that D-1 has loaded. Without
  // this wait, title() could still return today's heading.
  await page
    .getByText(/^Updated on/)
    .nth(1)
    .waitFor()
  assert.notEqual(await title(), today)
  await page.getByTestId("backButton").last().click()
  await page.getByRole("button", { name: "My daily tip, Read" }).waitFor()
})

test("a child of two gets an activity a week", async t => {
  const { page } = await openApp(t, { as: "camille", path: "/weeklyTip" })
  await page.getByRole("tab", { name: "Cette semaine" }).waitFor()
  await page.getByText(/^Modifié le/).waitFor()
  await page.getByRole("tab", { name: "La semaine dernière" }).click()
  await page
    .getByText(/^Modifié le/)
    .nth(1)
    .waitFor()
})

test("a tip that can't be read leaves a way back", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  await demo.call("POST", "/demo/faults", { path: "/content/daily-tip/12", status: 404 })
  // The path is put behind the current origin, as the page's address is only known once the app
  // runs.
  await page.goto(`${new URL(page.url()).origin}/tip?id=12`)
  await page.getByRole("button", { name: "Retry" }).waitFor()
  await demo.call("DELETE", "/demo/faults")
  await page.getByRole("button", { name: "Retry" }).click()
  await page.getByText("Get to know the pattern").first().waitFor()
  await page.getByTestId("backButton").last().click()
  await page.getByText("My daily tip").waitFor()
})

test("a question is found with a typing error, and a failed search isn't an answer", async t => {
  const { page, demo } = await openApp(t, { as: "emma", path: "/pregnancyFAQ" })
  const sushi = page.getByText("Can I eat sushi?")
  await sushi.waitFor()
  const field = page.getByPlaceholder("Search")
  await field.pressSequentially("chese")
  // Once the sushi question is gone, the list has been filtered for "chese", and the cheese
  // question is a result rather than part of the full list.
  await sushi.waitFor({ state: "detached" })
  await page.getByRole("button", { name: "Can I eat goat's cheese? With care" }).click()
  await page.getByText(/^Fresh, without a rind/).waitFor()
  await page.getByRole("button", { name: "I understand" }).click()

  await demo.call("POST", "/demo/faults", {
    path: "/search/indexes/pregnancy-questions____en/search",
    status: 404,
  })
  await field.fill("wine")
  await page.getByText("Oops!").waitFor()
  // count() doesn't wait, so it says something only after "Oops!" has shown that the search
  // failed.
  assert.equal(await sushi.count(), 0)
  // The fault is still set here: the full list has to come back without a successful search.
  await field.fill("")
  await sushi.waitFor()
  await demo.call("DELETE", "/demo/faults")

  await page.getByTestId("filterButton").click()
  await page.getByRole("button", { name: "Travel" }).click()
  await page.getByRole("button", { name: "Validate" }).click()
  await page.getByText("Can I fly?").waitFor()
  assert.equal(await sushi.count(), 0)
})

test("a search for anything finds the questions, too", async t => {
  const { page } = await openApp(t, { as: "emma" })
  await page.getByTestId("tabBarExplorer").click()
  await page.getByPlaceholder("Search for content").fill("tuna")
  await page.getByRole("button", { name: /^Can I eat tuna/ }).click()
  await page.getByText(/^Once a week at most/).waitFor()
  await page.getByRole("button", { name: "I understand" }).click()
  await page.getByRole("button", { name: "See more" }).click()
  await page.getByText("Can I eat sushi?").waitFor()
})
