import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { createClient, signIn } from "../testClient.ts"
import { LANGUAGES, openLibrary } from "./library.ts"
import { presentEntry } from "./present.ts"

let app: Awaited<ReturnType<typeof createApp>>
let user: Awaited<ReturnType<typeof signIn>>

before(async () => {
  app = await createApp()
  user = await signIn(app.address, "Emma")
})
after(() => app.close())

const read = async (path: string) => {
  const { status, data } = await user.call("GET", `/content${path}`)
  assert.equal(status, 200, `${path}: ${JSON.stringify(data)}`)
  return data
}
const ids = (documents: { id: number }[]) => documents.map(({ id }) => id)

test("every reference of the content files leads to an entry, in every language", () => {
  for (const language of LANGUAGES) {
    const library = openLibrary(language)
    for (const name of [
      "post",
      "guide",
      "program",
      "masterclass",
      "partner-video",
      "recipe",
      "food",
      "pregnancy-week-content",
      "child-month-content",
    ])
      for (const entry of library.collection(name) ?? [])
        assert.ok(presentEntry(entry, { library, depth: 4, origin: "" }))
  }
})

test("every week of a pregnancy and month of two years has a text in French and Spanish", () => {
  const [english, ...others] = (["en", "fr", "es"] as const).map(language => {
    const library = openLibrary(language)
    const read = (name: string, field: string) =>
      new Map(library.collection(name)?.map(entry => [entry[field], entry.content]))
    return {
      weeks: read("pregnancy-week-content", "amenorrheaWeek"),
      months: read("child-month-content", "monthNumber"),
    }
  })
  for (let week = 2; week <= 42; week++) assert.ok(english!.weeks.get(week), `week ${week}`)
  for (let month = 0; month <= 23; month++) assert.ok(english!.months.get(month), `month ${month}`)
  for (const { weeks, months } of others) {
    for (const [week, text] of weeks) assert.notEqual(text, english!.weeks.get(week))
    for (const [month, text] of months) assert.notEqual(text, english!.months.get(month))
  }
})

test("a link's slug finds the article in any language, and relations reach as deep as asked", async () => {
  const find = async (slug: string, locale: string, depth: number) =>
    (
      await read(
        `/post?where[slug][equals]=${slug}&depth=${depth}&locale=${locale}&limit=1&pagination=false`,
      )
    ).docs[0]
  const french = await find("Les-besoins-du-nourrisson", "fr-CA", 2)
  const english = await find("Les-besoins-du-nourrisson", "en", 1)
  const spanish = await find("What-newborns-need", "es", 0)

  assert.equal(french.title, "Les besoins du nourrisson")
  assert.match(french.authors[0].image.url, /^http:.*\.webp$/)
  assert.equal(french.readingTime, "2 min")
  assert.equal(english.title, "What newborns need")
  assert.equal(typeof english.authors[0].image, "number")
  assert.equal(spanish.title, "What newborns need")
  assert.deepEqual(spanish.authors, [english.authors[0].id])
  assert.deepEqual(ids(english.categories), spanish.categories)
})

test("a guide comes with its pages cut where the app looks for it", async () => {
  const guide = await read("/guide/4?locale=en")
  assert.equal(guide.title, "Baby's bath")
  const titles = guide.guideContent.split(/_{3,}/).map((page: string) => page.trim().split("\n")[0])
  assert.deepEqual(titles, ["# How often?", "# Before the water", "# In the water", "# Afterwards"])
})

test("lists are filtered, ordered, cut into pages and reduced to the wanted fields", async () => {
  const page = await read("/post?limit=5&page=2&depth=0&sort=-id")
  assert.deepEqual(ids(page.docs), [37, 36, 35, 34, 33])
  assert.equal(page.hasNextPage && page.hasPrevPage, true)
  assert.equal(page.totalDocs, 42)

  const some = await read(
    "/masterclass?where[id][in][]=1&where[id][in][]=3&select[age_levels]=false&populate[track][resources]=false",
  )
  assert.deepEqual(ids(some.docs), [1, 3])
  assert.equal("age_levels" in some.docs[0], false)
  assert.equal("resources" in some.docs[0].tracks[0], false)
  assert.equal(some.docs[0].tracks[0].durationSec, 60)

  const items = await read("/item-category?select[order]=true&select[items]=true&depth=2")
  assert.deepEqual(Object.keys(items.docs[0]).sort(), ["id", "items", "order"])
  assert.ok(items.docs[0].items[0].cover.url)

  const levels = await read("/age-level?where[parents][equals]=null&limit=1000")
  assert.equal(levels.docs.length, 9)
  assert.ok(levels.docs[0].categories.docs[0].name)
})

test("every week and cycle has a tip, in the order in which the weeks were asked for", async () => {
  const weeks = await read(
    "/weekly-tip?where[weekNumber][in][]=250&where[weekNumber][in][]=110&where[weekNumber][in][]=180&limit=1000",
  )
  assert.deepEqual(
    weeks.docs.map(({ weekNumber }: { weekNumber: number }) => weekNumber),
    [250, 110, 180],
  )
  const cycle = await read("/ferti-tip?where[cycleNumber][equals]=7&where[cyclePosition][equals]=3")
  assert.equal(cycle.docs.length, 1)
})

test("legal pages need no account; all else does, and wrong questions get a sentence", async () => {
  const stranger = createClient(app.address)
  const slug = encodeURIComponent("Conditions-generales-d'utilisation")
  const terms = await stranger.call(
    "GET",
    `/content/static-content?where[slug][equals]=${slug}&locale=fr`,
  )
  assert.equal(terms.data.docs[0].title, "Conditions générales d'utilisation")

  for (const [client, path, status] of [
    [stranger, "/content/post", 401],
    [stranger, "/content/trackers", 401],
    [user, "/content/no-such-thing", 404],
    [user, "/content/post/999", 404],
    [user, "/content/post?depth=deep", 400],
    [user, "/content/post?where[id][near]=3", 400],
    [user, "/content/daily-tip/family?familyAges=[", 400],
  ] as const) {
    const answer = await client.call("GET", path)
    assert.equal(answer.status, status, path)
    assert.ok(answer.data.errors[0].message.length > 5)
  }
})

test("the family's tips come pregnancy first, and yesterday's is found again today", async () => {
  const family = encodeURIComponent(
    JSON.stringify([
      { p: 0, id: "12", w: 20 },
      { p: 1, id: "3", w: 30 },
    ]),
  )
  const [first, second] = await read(`/daily-tip/family?familyAges=${family}&tz=Europe/Paris`)
  assert.deepEqual([first.pregnancy, second.pregnancy], [true, false])
  const today = await read("/daily-tip/previous?d=213&p=1&offset=0&tz=Europe/Paris")
  const earlier = await read("/daily-tip/previous?d=213&p=1&offset=1&tz=Europe/Paris")
  assert.equal(today.id, first.id)
  assert.notEqual(earlier.id, today.id)
  assert.equal(await read("/daily-tip/previous?d=2&p=&offset=9"), null)
  const overdue = await read("/daily-tip/previous?d=297&p=1&offset=0")
  assert.equal(overdue?.pregnancy, true)
})

test("selections, featured items and to-do lists fit each member's age", async () => {
  const member = (value: object) => `familyAges[]=${encodeURIComponent(JSON.stringify(value))}`
  const selection = await read(
    `/selected/family?${member({ p: 0, id: "12", m: 7 })}&${member({ p: 1, id: "3", m: 8 })}`,
  )
  assert.ok(selection.pregnancy.posts.length > 0)
  for (const post of selection.children["12"].posts)
    assert.ok(post.age_levels.some((level: { name: string }) => level.name === "6 to 12 months"))
  assert.ok(Array.isArray((await read("/selected/family")).guides))

  const born = new Date(Date.now() - 130 * 86_400_000).toISOString().slice(0, 10)
  const featured = await read(`/featured-content/family?${member({ p: "", d: born, id: "12" })}`)
  assert.equal(featured[0].content[0].value.title, "Sleep at four months")
  assert.deepEqual(await read("/featured-content/family"), [])

  const ages = encodeURIComponent(JSON.stringify([{ p: 1, id: "3", m: 5 }]))
  const todo = await read(`/todo-list-suggestion/family?familyAges=${ages}`)
  assert.deepEqual(ids(todo.suggested), [2])
  assert.deepEqual(ids(todo.coming), [3])
})

test("a favourite is kept once, with its date and last view, and only for its owner", async () => {
  const own = user.appUser.id
  const add = (patient: number, post: number) =>
    user.call("POST", "/content/post-favorite", { patient, post })
  const favourites = async () => (await read("/favoritesWithDates")).posts
  const former = (await favourites()).length

  assert.equal((await add(own, 40)).status, 200)
  const entry = (await favourites()).find(({ id }: { id: number }) => id === 40)
  assert.equal((await add(0, 40)).status, 200)
  assert.equal((await add(own + 1, 41)).status, 403)
  assert.equal((await add(own, 999)).status, 400)
  assert.equal((await favourites()).length, former + 1)
  assert.equal(entry.lastViewedAt, null)

  await user.call("POST", "/content/post-tracker/upsert", { appUserId: own, articleId: 40 })
  const seen = (await favourites()).find(({ id }: { id: number }) => id === 40)
  assert.equal(seen.bookmarkedAt, entry.bookmarkedAt)
  assert.ok(seen.lastViewedAt)

  const remove = (patient: number) =>
    user.call(
      "DELETE",
      `/content/post-favorite?where[patient][equals]=${patient}&where[post][equals]=40`,
    )
  assert.equal((await remove(own + 1)).status, 403)
  assert.equal((await user.call("DELETE", "/content/post-favorite")).status, 400)
  assert.equal((await remove(own)).status, 200)
  assert.equal((await favourites()).length, former)
})

test("a course is completed with its last track, and a field left out keeps its value", async () => {
  const record = (progress: object) => user.call("POST", "/content/track-tracker/upsert", progress)
  await record({ trackId: 21, elapsed: 30, completed: false, discard: true })
  await record({ trackId: 21, discard: false })
  const { masterclasses } = await read("/trackers")
  assert.equal(masterclasses["2"].completed, false)
  assert.equal(masterclasses["2"]["21"].elapsed, 30)
  assert.equal(masterclasses["2"]["21"].discard, false)
  const isCompleted = async () => (await read("/trackers")).masterclasses["2"].completed
  const { completed: _, ...tracks } = masterclasses["2"]
  const [last, ...others] = Object.keys(tracks)
  for (const trackId of others) await record({ trackId: Number(trackId), completed: true })
  assert.equal(await isCompleted(), false)
  await record({ trackId: Number(last), elapsed: 0, completed: true })
  assert.equal(await isCompleted(), true)
  assert.equal((await record({ trackId: 5 })).status, 400)
})

test("read pregnancy weeks are answered to their reader alone", async () => {
  const own = user.appUser.id
  await user.call("POST", "/content/pregnancy-week-content-tracker/upsert", {
    appUserId: 0,
    pregnancyWeekContentId: 20,
  })
  const path = "/content/pregnancy-week-content-tracker?limit=10000&where[appUserId][equals]="
  const { data } = await user.call("GET", path + own)
  assert.ok(
    data.docs.some((entry: { pregnancyWeekContent: number }) => entry.pregnancyWeekContent === 20),
  )
  assert.equal((await user.call("GET", path + (own + 1))).status, 403)
})

test("pictures, recordings and videos can be fetched, recordings also in parts", async () => {
  const [video] = (await read("/partner-video?limit=1&locale=fr")).docs
  const page = await fetch(video.url)
  assert.match(await page.text(), /Placez-vous face à un mur/)
  assert.equal((await fetch(video.cover.url)).headers.get("content-type"), "image/webp")

  const [track] = (await read("/track?limit=1")).docs
  const part = await fetch(track.audio.url, { headers: { range: "bytes=44-143" } })
  assert.equal(part.status, 206)
  assert.equal((await part.arrayBuffer()).byteLength, 100)
})

test("the onboarding's screens come in the user's language", async () => {
  const scenario = await user.call("GET", "/scenarios/onboarding-scenarios/1?locale=fr-BE")
  assert.equal(scenario.data.screens[0].title, "Tout au même endroit")
  const polish = await read("/food?locale=pl&limit=1")
  assert.equal(polish.docs[0].name, "Marchew")
  assert.equal(
    (await user.call("GET", "/scenarios/flows/1")).data.screens[0].screenName,
    "reminders",
  )
  assert.equal((await user.call("POST", "/scenarios/recipe-trackers", { recipe: 1 })).status, 200)
})
