/*
 * Checks the weekly recap in two ways: through the routes of a running app, with notes and views
 * placed on chosen days, and by calling `createRecap` with made-up notes. The first way shows
 * which days, records and readers count. The second covers the choice of words for many symptoms,
 * moods, weeks and languages without any requests.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { markSeen } from "../content/views.ts"
import { signIn } from "../testClient.ts"
import { createRecap, MOODS, type Note, SYMPTOMS } from "./recap.ts"

let app: Awaited<ReturnType<typeof createApp>>
before(async () => {
  app = await createApp()
})
after(() => app.close())

const DAY = 24 * 3600_000
/**
 * The Canadian format gives year-month-day, in the local time zone.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toLocaleDateString("en-CA")

/** In the middle of week 20: the last whole week is 8 days ago, the one before 15. */
const LAST_WEEK = 8

const newPregnancy = async (name: string, locale: string) => {
  const user = await signIn(app.address, name)
  const { people } = app.services
  people.change(people.accounts.get(user.appUser.id)!, { locale })
  // French pregnancies are counted as 41 weeks, others as 40. Either way the start falls 143 days
  // ago, which is week 20 and 3 days: in French the expected end is 287 - 143 = 144 days ahead.
  const length = locale === "fr" ? 41 : 40
  const expectedEnd = daysAgo(20 * 7 + 3 - length * 7)
  const { data } = await user.main("POST", "pregnancies", { expectedEnd, multiple: false })
  const note = (ago: number, ...symptoms: string[]) =>
    Promise.all(
      symptoms.map(symptom =>
        user.main("POST", "pregnancy-symptoms", { date: daysAgo(ago), symptom }),
      ),
    )
  const getRecap = () => user.main("GET", "pregnancies/wrap/current")
  return { ...user, pregnancyId: data.id, note, getRecap }
}

test("the last whole week is told from what she herself noted and read", async () => {
  const { note, getRecap, pregnancyId, appUser } = await newPregnancy("Nina", "fr")
  assert.equal((await getRecap()).status, 204)

  // Week 19 runs from 10 to 4 days ago. Of these six notes, only BACK_PAIN and FATIGUE count as
  // symptoms and HAPPY as a mood; the other three appear in neither total.
  await note(LAST_WEEK, "BACK_PAIN", "FATIGUE", "HAPPY", "ALL_GOOD", "Yoga", "MASTURBATION")
  // The days on both sides of the week.
  await note(3, "NAUSEA")
  await note(11, "NAUSEA", "SAD")
  // Two symptoms and one mood are too few for a recap, and the notes of the neighbouring weeks
  // don't make up for it.
  assert.equal((await getRecap()).status, 204)
  await note(4, "BACK_PAIN")
  // The first day of week 19, as 4 days ago is its last: both edges have to count.
  await note(10, "CALM", "HAPPY")

  const { database } = app.services
  const at = (ago: number) => new Date(Date.now() - ago * DAY).toISOString()
  // Two reads are expected: post 10 and the tip. Seeing post 10 again yesterday neither counts
  // twice nor moves it out of week 19, while post 11 was only seen in week 20.
  markSeen(database, appUser.id, "post", 10, at(LAST_WEEK))
  markSeen(database, appUser.id, "post", 10, at(1))
  markSeen(database, appUser.id, "post", 11, at(1))
  markSeen(database, appUser.id, "daily-tip", 1, at(LAST_WEEK))

  const { data } = await getRecap()
  // The advice is long text, so only its beginning is compared, further down.
  const { advice, ...counted } = data
  assert.deepEqual(counted, {
    id: `${pregnancyId}/19`,
    weekNumber: 19,
    physicalSymptoms: {
      totalLogged: 3,
      top3: [
        { symptom: "BACK_PAIN", count: 2 },
        { symptom: "FATIGUE", count: 1 },
      ],
      comparison: {
        symptom: "BACK_PAIN",
        percentage: 50,
        source: "Exemple de cette démo : aucune utilisatrice n'a été comptée",
      },
    },
    mood: {
      totalLogged: 3,
      distribution: [
        { mood: "HAPPY", count: 2 },
        { mood: "CALM", count: 1 },
      ],
      evolution: {
        18: {
          mood_logged: [
            { mood_id: "HAPPY", count: 0 },
            { mood_id: "SAD", count: 1 },
            { mood_id: "CALM", count: 0 },
          ],
        },
        19: {
          mood_logged: [
            { mood_id: "HAPPY", count: 2 },
            { mood_id: "SAD", count: 0 },
            { mood_id: "CALM", count: 1 },
          ],
        },
      },
    },
    content: { uniqueReadsCount: 2, byCategory: { Naissance: 1 } },
  })
  // The words follow what was noted most in the week, BACK_PAIN and HAPPY.
  assert.match(advice.advice, /^De la chaleur en bas du dos/)
  assert.match(advice.encouragement, /^Il y a eu de la lumière/)
})

test("a co-parent is told nothing of her notes", async () => {
  const emma = await signIn(app.address, "Emma")
  const olivia = await signIn(app.address, "Olivia")
  const getStatus = async (user: typeof emma) =>
    (await user.main("GET", "pregnancies/wrap/current")).status
  // Shows that there is a recap to hide, so the 204 below can't come from a lack of notes.
  assert.equal(await getStatus(emma), 200)
  const { people } = app.services
  // Makes Olivia a guest of Emma's family: she now sees its records, but the notes are still
  // Emma's.
  people.change(people.accounts.get(olivia.appUser.id)!, {
    familyId: people.accounts.get(emma.appUser.id)!.familyId,
  })
  assert.equal(await getStatus(olivia), 204)
})

const week = (...items: string[]): Note[] => items.map(item => ({ week: 30, item }))

test("a warning sign comes before what was noted most often", () => {
  // Three and two notes outnumber the single one added in each case, so that one can only win by
  // being a warning sign.
  const often = ["HEARTBURN", "HEARTBURN", "HEARTBURN", "HAPPY", "HAPPY"]
  // CONTRACTIONS warns in week 36 but no longer in 37, where HEARTBURN wins again. DEPRESSED is a
  // mood, so it changes the encouragement and leaves the advice alone.
  const cases: [noted: string, at: number, advice: RegExp, encouragement: RegExp][] = [
    ["FATIGUE", 30, /^Small meals/, /^There was light/],
    ["BLEEDING", 30, /call your maternity unit today/, /^There was light/],
    ["CONTRACTIONS", 36, /before week 37 this can't wait/, /^There was light/],
    ["CONTRACTIONS", 37, /^Small meals/, /^There was light/],
    ["DEPRESSED", 30, /^Small meals/, /call the emergency number now/],
  ]
  for (const [noted, at, advice, encouragement] of cases) {
    const notes = week(...often, noted).map(note => ({ ...note, week: at }))
    const told = createRecap(notes, at, "en")?.advice
    assert.match(told?.advice ?? "", advice, `${noted} in week ${at}`)
    assert.match(told?.encouragement ?? "", encouragement, noted)
  }
  const warned = createRecap(week("BLEEDING", "BLEEDING", "BLEEDING"), 30, "en")
  // A warning sign isn't compared with other users, even as the only symptom noted.
  assert.equal(warned?.physicalSymptoms.comparison, null)
})

test("every symptom and mood has its words in every language", () => {
  for (const language of ["en", "fr", "es"] as const)
    for (const at of [10, 38]) {
      for (const item of SYMPTOMS) {
        // Three notes of a symptom are enough for a recap.
        const notes = [item, item, item].map(each => ({ week: at, item: each }))
        const told = createRecap(notes, at, language)
        assert.ok(told?.advice.advice && told.advice.encouragement, `${item} ${language} ${at}`)
      }
      for (const item of MOODS) {
        // The FATIGUE notes bring the recap about, and the single mood among them decides the
        // encouragement.
        const notes = ["FATIGUE", "FATIGUE", "FATIGUE", item].map(each => ({
          week: at,
          item: each,
        }))
        assert.ok(createRecap(notes, at, language)?.advice.encouragement, `${item} ${language}`)
      }
    }
})
