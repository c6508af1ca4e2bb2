/*
 * Drives the programme endpoints through one running app, as three signed-in people. Camille and
 * Thomas are parents of the same family, and Nina stands outside it. The app and its data live
 * through the whole file, so a later test finds what an earlier one followed or answered. Two
 * tests also add a programme to the shared array of getProgrammes and take it away again at their
 * end.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { dayAgo } from "../demo/days.ts"
import { signIn } from "../testClient.ts"
import { getProgrammes } from "./programmes.ts"

type Client = Awaited<ReturnType<typeof signIn>>

let app: Awaited<ReturnType<typeof createApp>>
let camille: Client
let thomas: Client
let nina: Client

before(async () => {
  app = await createApp()
  camille = await signIn(app.address, "Camille")
  thomas = await signIn(app.address, "Thomas")
  nina = await signIn(app.address, "Nina")
})
after(() => app.close())

/**
 * Following again gives back the same item, so the tests also use this to learn the id of one that
 * is already followed.
 */
const follow = async (who: Client, slug: string): Promise<number> =>
  (await who.main("POST", "therapy-item", { slug })).data.id
const detailOf = async (who: Client, id: number) =>
  (await who.main("GET", `therapy-item/${id}/details`)).data
const sleep = getProgrammes().find(({ slug }) => slug === "sleep")!
/**
 * The first post of the programme serves as a content whose id the tracker accepts.
 */
const [post] = [...sleep.contents.values()].filter(({ kind }) => kind === "post")
/**
 * Progress is sent with the id of the programme, not with that of the followed item.
 */
const mark = (who: Client, block: object) =>
  who.call("POST", "/content/therapy-content-tracker/upsert", {
    therapyId: sleep.id,
    content: [block],
  })

test("both parents go through their child's programme together, and nobody else", async () => {
  const id = await follow(camille, "sleep")
  assert.equal(await follow(camille, "sleep"), id)
  assert.equal(await follow(thomas, "sleep"), id)
  const { therapyItems } = (await thomas.main("GET", "patients")).data
  assert.deepEqual(therapyItems, [{ id, therapySlug: "sleep" }])

  // Needs a family with at least two children: one to link, and another to show that the link
  // cannot be changed.
  const [child, sibling] = camille.appUser.kids
  const link = (who: Client, childId: number) =>
    who.main("PUT", `therapy-item/${id}/associateChild`, { childId })
  assert.equal((await detailOf(camille, id)).started, false)
  assert.equal((await link(nina, child.id)).status, 403)
  assert.equal((await link(thomas, child.id)).status, 200)
  // Thomas has already linked the first child, and the item belongs to both parents, so Camille
  // cannot choose another.
  assert.equal((await link(camille, sibling.id)).status, 403, "he was quicker")

  const done = { blockType: "therapy_tracker_posts", post: post!.id }
  assert.equal((await mark(thomas, done)).status, 200)
  // The programme has no content with this id, which makes it a bad request rather than a
  // forbidden one.
  assert.equal((await mark(thomas, { ...done, post: 99_999 })).status, 400)
  assert.equal((await mark(nina, done)).status, 403)
  // Read as Camille although Thomas did the marking: this shows that progress and child are
  // shared.
  const { started, childId, trackers } = await detailOf(camille, id)
  assert.deepEqual([started, childId], [true, child.id])
  assert.deepEqual(trackers, [{ id: post!.id, __component: "therapy_tracker_post" }])

  // An outsider who knows the id may neither read the item and its answers nor add one. The body
  // is otherwise valid, so that only the missing right can be the cause.
  for (const [method, path, body] of [
    ["GET", `therapy-item/${id}/details`],
    ["GET", `therapy-tool/${id}/all?start=2026-01-05&end=2026-01-11`],
    [
      "POST",
      "therapy-tool",
      { therapyItemId: id, date: "2026-01-05", value: "bad", slug: sleep.tools[0]!.slug },
    ],
  ] as const)
    assert.equal((await nina.main(method, path, body)).status, 403, path)
})

test("each parent answers a tool once a day, and sees the own answers up to this week", async () => {
  const therapyItemId = await follow(camille, "sleep")
  const slug = sleep.tools[0]!.slug
  const answer = (who: Client, date: string, value: string) =>
    who.main("POST", "therapy-tool", { therapyItemId, date, value, slug })
  const { data: first } = await answer(camille, "2026-02-02", "bad")
  const { data: second } = await answer(camille, "2026-02-02", "great")
  // The second answer of the day replaces the first but keeps its id.
  assert.equal(second.id, first.id)
  await answer(camille, "2026-02-09", "good")
  await answer(camille, "2026-02-16", "bad")
  await answer(thomas, "2026-02-03", "neutral")
  // Only days written as 2026-02-02 are accepted.
  assert.equal((await answer(camille, "2 February", "good")).status, 400)
  const { data } = await camille.main(
    "GET",
    `therapy-tool/${therapyItemId}/all?start=2026-02-09&end=2026-02-15`,
  )
  // The answer of 2 February is there although start is the 9th, and with its later value. That of
  // the 16th lies after end, and that of the 3rd is Thomas's.
  assert.deepEqual(
    data.map(({ date, value }: Record<string, string>) => [date, value]),
    [
      ["2026-02-02", "great"],
      ["2026-02-09", "good"],
    ],
  )
})

test("a questionnaire counts for the programme that it belongs to, and stays its author's", async () => {
  const id = await follow(camille, "sleep")
  const { forms, onboardingCompleted } = await detailOf(thomas, id)
  assert.equal(onboardingCompleted, false)
  const { slug } = forms.find(({ type }: { type: string }) => type === "onboarding")
  const { data } = await camille.main("POST", `forms/${slug}`, { answers: [], userData: {} })
  const hers = await detailOf(camille, id)
  const his = await detailOf(thomas, id)
  assert.deepEqual([hers.onboardingCompleted, hers.onboardingAnswersId], [true, data.id])
  // Thomas sees that the questionnaire is done, but gets no id that would lead to Camille's
  // answers.
  assert.deepEqual([his.onboardingCompleted, his.onboardingAnswersId], [true, undefined])
  assert.equal(hers.offboardingCompleted, false)
})

test("the weeks after a birth begin with the child that is born then", async t => {
  // Only slug, target and trigger differ; the id stays that of "sleep".
  const programme = { ...sleep, slug: "newborn", target: "patient", trigger: "NEW_BORN" } as const
  getProgrammes().push(programme)
  // pop takes whatever is last, so nothing may be left on the array after this programme.
  t.after(() => getProgrammes().pop())
  const born = (firstName: string, days: number) =>
    nina.main("POST", "children", { firstName, sex: "f", birthDay: dayAgo(days) })
  // A child of 40 days is too old to set the programme going, while one of 2 days does so below.
  await born("Ada", 40)
  const id = await follow(nina, programme.slug)
  assert.equal((await detailOf(nina, id)).started, false)
  const { data: child } = await born("Mia", 2)
  const detail = await detailOf(nina, id)
  assert.deepEqual([detail.started, detail.childId], [true, child.id])
  // Days pass for the newborn, whose weeks these are.
  await nina.call("POST", "/demo/programmes/days", { days: 30 })
  const { kids } = (await nina.main("GET", "patients")).data
  const { birthDay } = kids.find(({ id }: { id: number }) => id === child.id)
  // 2 days and 30 more make 32. The birthday moves along, and the programme stays with the same
  // child.
  assert.deepEqual([birthDay, (await detailOf(nina, id)).childId], [dayAgo(32), child.id])
  // What is for a parent is nobody else's.
  const own = await follow(camille, programme.slug)
  assert.equal((await thomas.main("GET", `therapy-item/${own}/details`)).status, 403)
  // Thomas can follow it too, but gets an item of his own, unlike with "sleep".
  assert.notEqual(await follow(thomas, programme.slug), own)
})

test("one for a pregnancy is offered during it, and waits for no child", async t => {
  const emma = await signIn(app.address, "Emma")
  getProgrammes().push({ ...sleep, slug: "expecting", target: "patient", forPregnancy: true })
  t.after(() => getProgrammes().pop())
  const offers = async (who: Client) =>
    (await who.main("GET", "therapy/all")).data.map(({ slug }: { slug: string }) => slug)
  assert.ok((await offers(emma)).includes("expecting"))
  assert.ok(!(await offers(nina)).includes("expecting"))
  // Started as soon as it is followed, without any child being linked.
  assert.equal((await detailOf(emma, await follow(emma, "expecting"))).started, true)
})
