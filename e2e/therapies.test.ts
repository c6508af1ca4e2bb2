/*
 * Follows a therapy programme from the catalogue to its end, on one phone and on two, with failing
 * requests, films and recordings. `shorten` cuts the programme down to two small sessions by
 * changing the object that the services in this same process use. `follow` prepares a programme
 * through the API where a test isn't about choosing one. The tests then find their way by the
 * chapter title and its count, such as "Écouter (1/2)", and check the stored progress through the
 * percentage or the database.
 */
import assert from "node:assert/strict"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import { signIn } from "../server/src/testClient.ts"
import type { FollowedProgram } from "../server/src/therapies/followed.ts"
import { findProgramme } from "../server/src/therapies/programmes.ts"
import { openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const MARK = "/content/therapy-content-tracker/upsert"

type Services = Awaited<ReturnType<typeof openApp>>["services"]

/** The sleep programme, with two short sessions made of its own contents. */
const shorten = (t: TestContext, forms: { offboarding?: string }) => {
  const programme = findProgramme("sleep")
  assert.ok(programme)
  // A shallow copy is enough to restore the programme, because forms, tools and sessions are
  // replaced as a whole and never changed inside. Without the restoring, the next test would start
  // from the shortened one.
  const whole = { ...programme }
  t.after(() => Object.assign(programme, whole))
  const nameOf = (kind: string, place = 0) => {
    // Lists the names of all contents of this kind that aren't training, then takes the one at
    // `place`. It fails the test at once if there are too few.
    const names = [...programme.contents].flatMap(([name, each]) =>
      each.kind === kind && !each.isTraining ? [name] : [],
    )
    return names[place] ?? assert.fail(`no ${kind}`)
  }
  // A programme with a single session lends it twice, so there are two in any case.
  const [first, second = first] = programme.sessions
  assert.ok(first && second)
  const icon = first.chapters[0]?.icon ?? ""
  const chapter = (title: string, ...content: string[]) => ({
    title: { en: title, fr: title },
    icon,
    content,
  })
  const start = [
    chapter("Lire", nameOf("post")),
    chapter("Écouter", nameOf("audio"), nameOf("guide")),
  ]
  // Three parts in the first session and one in the second. The percentages below rest on these
  // numbers.
  Object.assign(programme, {
    forms,
    tools: programme.tools.slice(0, 1),
    sessions: [
      { ...first, chapters: start },
      { ...second, chapters: [chapter("Finir", nameOf("post", 1))] },
    ],
  })
  return programme
}

/**
 * Reads the database of the services directly, so a test sees what was really stored and not what
 * the page believes.
 */
const itemsIn = ({ services }: Services) =>
  services.database.collection<FollowedProgram>("therapyItems")

/** Answers the link to a programme that Camille follows for her younger child. */
const follow = async ({ address }: Services) => {
  const { main, appUser } = await signIn(address, "Camille")
  const { id } = (await main("POST", "therapy-item", { slug: "sleep" })).data
  await main("PUT", `therapy-item/${id}/associateChild`, { childId: appUser.kids[0].id })
  return `/therapy/detail?slug=sleep&itemId=${id}`
}

const press = (page: Page, name: string) =>
  pressAgain(page.getByRole("button", { name, exact: true }).filter({ visible: true }).last())
/**
 * A locator is searched anew at each use, so the same call finds the button of whichever part is
 * open by then.
 */
const action = (page: Page) => page.getByTestId("sessionAction").filter({ visible: true }).last()
const place = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last().waitFor()
/** The question of the day stands over the programme. */
const answerQuestion = (page: Page) => press(page, "Bien")

/** Plays a film to its last moment. */
const watchFilm = (page: Page) =>
  page
    .locator("video:not([loop])")
    .last()
    .evaluate(async (video: HTMLVideoElement) => {
      // The duration is NaN until the metadata has loaded, and a position can't be worked out
      // before that.
      while (!video.duration) await new Promise(resolve => setTimeout(resolve, 50))
      // Stops short of the end, so that the film runs out by itself and the page gets the usual
      // event for it.
      video.currentTime = video.duration - 0.3
    })

test("from the catalogue to the evaluation", async t => {
  shorten(t, { offboarding: "how-are-you" })
  const { page, services, demo } = await openApp(t, { as: "camille" })
  await page.getByTestId("therapyBanner").click()
  await page.getByText("À découvrir").click()
  await page.getByTestId("startTherapy").click()
  await press(page, "Noé")
  await page.getByTestId("linkChild").click()
  await answerQuestion(page)
  const noe = services.services.people.children.all().find(({ firstName }) => firstName === "Noé")
  const chosen = itemsIn(services).all()
  // Comparing the whole list also proves that choosing the programme has created one item and not
  // two.
  assert.deepEqual(
    chosen.map(({ childId }) => childId),
    [noe?.id],
  )

  await pressAgain(page.getByTestId("startSession"))
  await watchFilm(page)
  await page.getByTestId("endVideo").click()
  await page.getByTestId("startChapter").click()
  await place(page, "Lire (1/1)")
  await action(page).click()
  await press(page, "Terminer")
  await place(page, "Écouter (1/2)")
  await pressAgain(action(page))
  await place(page, "Écouter (2/2)")
  await pressAgain(action(page))
  await page.getByText("Vous avez terminé la semaine").waitFor()
  await press(page, "Terminer")
  await page.getByText("Votre semaine est bientôt disponible").waitFor()

  // The second session is held back at first. Seven days on, it shows as unlocked when the
  // programme is opened again.
  await demo.call("POST", "/demo/programmes/days", { days: 7 })
  await press(page, "Retour")
  await page.getByTestId("therapyBanner").click()
  await page.getByText("Débloqué").click()
  await page.getByTestId("startSession").click()
  await watchFilm(page)
  await page.getByTestId("endVideo").click()
  await page.getByTestId("startChapter").click()
  await place(page, "Finir (1/1)")
  await action(page).click()
  await press(page, "Terminer")
  await press(page, "Commencer")
  await press(page, "Continuer")
  await page.getByText("Les nuits", { exact: true }).click()
  await press(page, "Continuer")
  await press(page, "Continuer")
  await press(page, "Continuer")
  await press(page, "Ça m'a fait du bien")
  await page.getByText("Complétée à 100%").first().waitFor()
  // Once answered, the evaluation must no longer be offered.
  await page.getByTestId("evaluateTherapy").waitFor({ state: "detached" })
  // Nothing of the session lies below any more.
  await press(page, "Retour")
  await page.getByText("Débloqué").waitFor()
})

test("what is left on one phone is taken up on the other", async t => {
  shorten(t, {})
  const { page, services } = await openApp(t, { as: "camille" })
  const link = await follow(services)
  await page.goto(services.address + link)
  await answerQuestion(page)
  await page.getByText("Écouter", { exact: true }).waitFor()
  const other = await openApp(t, { as: "thomas", services })

  // She picks the second chapter and does its first part.
  const { main } = await signIn(services.address, "Camille")
  // Turns the link into the path of the API: "/therapy/detail?slug=sleep&itemId=12" becomes
  // "therapy-item/12/details".
  const { data } = await main("GET", link.replace(/.*itemId=(\d+)/, "therapy-item/$1/details"))
  const [first, second] = data.sessions[0].chapters
  await page.getByRole("button", { name: second.content[0].audio.title }).click()
  // Refuses the mark once. The page must stay at the first part, and the second press must then
  // succeed.
  services.services.faults.add({ path: MARK, status: 500, times: 1 })
  await action(page).click()
  await page.getByText("Une erreur est survenue").first().waitFor()
  await place(page, "Écouter (1/2)")
  await pressAgain(action(page))
  await place(page, "Écouter (2/2)")

  await other.page.goto(services.address + link)
  await answerQuestion(other.page)
  // One part of three is done: 33%. The second session doesn't count, or it would be one of four,
  // 25%.
  await other.page.getByText("Complétée à 33%").waitFor()
  await pressAgain(other.page.getByTestId("startSession"))
  await place(other.page, "Lire (1/1)")
  await action(other.page).click()
  await press(other.page, "Terminer")
  // He goes straight to the second part, because she has done the first one on her phone.
  await place(other.page, "Écouter (2/2)")

  // Back on hers, what he has done shows as soon as she looks.
  await press(page, "Fermer")
  // Stands for her coming back to the app, which makes the page fetch the progress. Two parts of
  // three give 67%.
  await page.evaluate(() => window.dispatchEvent(new Event("visibilitychange")))
  await page.getByText("Complétée à 67%").waitFor()
  await page.getByRole("button", { name: `${first.content[0].post.title}, Fait` }).waitFor()
})

test("a recording that loses the network goes on, and a session without evaluation ends", async t => {
  const programme = shorten(t, {})
  // With the only session done, the programme is complete. `shorten` was given no offboarding
  // form, so no evaluation follows.
  programme.sessions = programme.sessions.slice(0, 1)
  const { page, services, context } = await openApp(t, { as: "camille", allowErrors: true })
  await page.goto(services.address + (await follow(services)))
  await answerQuestion(page)
  const { faults } = services.services
  // Cuts the connection for recordings, while the rest of the services go on answering.
  faults.add({ path: "/files/content/audio/*", drop: true })
  await page
    .getByRole("button", {
      name: programme.contents.get(programme.sessions[0]!.chapters[1]!.content[0]!)!.title.fr,
    })
    .click()
  await page.getByTestId("playAudio").click()
  // An alert may be in the page while still empty, so this waits for one that has some text.
  await page.getByRole("alert").filter({ hasText: /\S/ }).waitFor()
  faults.remove()
  await pressAgain(page.getByTestId("playAudio"))
  await page.getByRole("switch", { checked: true }).waitFor()
  await context.setOffline(true)
  await pressAgain(action(page))
  await page.getByText("Il semble que vous n’êtes pas connecté").first().waitFor()
  await context.setOffline(false)
  await place(page, "Écouter (1/2)")
  // The mark made offline never reached the server, so nothing may be stored as done. The page
  // agrees by staying at "Écouter (1/2)".
  assert.equal(itemsIn(services).all()[0]?.done, undefined)

  await pressAgain(action(page))
  await place(page, "Écouter (2/2)")
  await pressAgain(action(page))
  await press(page, "Terminer")
  // The second chapter was done first, so starting again leads to the one left out.
  await pressAgain(page.getByTestId("startSession"))
  await place(page, "Lire (1/1)")
  await action(page).click()
  await page.getByText("Vous avez terminé la semaine").waitFor()
  await press(page, "Terminer")
  await page.getByText("Complétée à 100%").waitFor()
})

test("a film that can't be played keeps nobody from the session, and a recording goes on where it was left", async t => {
  const programme = shorten(t, {})
  const { page, services } = await openApp(t, { as: "camille" })
  const address = services.address + (await follow(services))
  await page.goto(address)
  await answerQuestion(page)
  services.services.faults.add({ path: "/files/content/programmes/films/*", drop: true })
  await page.getByTestId("startSession").click()
  // The film never loads, yet this button has to work, or the session could not be reached.
  await page.getByTestId("endVideo").click()
  await page.getByText("Écouter", { exact: true }).filter({ visible: true }).click()
  await page.getByTestId("startChapter").click()
  await page.getByTestId("playAudio").click()
  await page
    .getByLabel(/10 secondes/)
    .last()
    .click()
  await pressAgain(page.getByTestId("playAudio"))
  await press(page, "Fermer")
  await page.getByTestId("startSession").waitFor()

  // The app ends, and is opened again.
  await page.goto(address)
  const { title } = programme.contents.get(programme.sessions[0]!.chapters[1]!.content[0]!)!
  await page.getByRole("button", { name: title.fr }).click()
  // The skip of ten seconds and the moments played give 0:10 to 0:19. A recording that began anew
  // would stand at 0:00.
  await page.getByText(/^0:1\d$/).waitFor()
})
