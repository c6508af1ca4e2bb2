/*
 * Runs the user reducer on lists of actions that begin with the same signed-in account, which has
 * two kids and an active pregnancy. The clock is fixed, as pregnancy weeks and lastRefresh depend
 * on it. The cases pin down what an update overwrites, what it leaves and when a record belongs to
 * somebody else.
 */
import { isAfterLoss, type Kid } from "@/domain/user"

import { resetAll } from "../resetAll"
import { user, userCreators } from "./user"

const child = (id: number, fields: Partial<Kid> = {}): Kid => ({
  id,
  firstName: `Kid ${id}`,
  sex: "f",
  birthDay: "2023-06-01",
  ...fields,
})
const pregnancy = { id: 7, expectedEnd: "2025-10-15", active: true, keepInCycleData: true }

/**
 * The inner call with an unknown type yields the initial state; the actions are then applied from
 * left to right.
 */
const reduce = (...actions: Parameters<typeof user>[1][]) =>
  actions.reduce(user, user(undefined, { type: "" }))

const signedIn = userCreators.userSuccess({
  id: 1,
  email: "a@b.c",
  locale: "fr",
  kids: [child(1), child(2)],
  pregnancy,
  pregnancies: [pregnancy],
  scenarios: ["onboarding-v1"],
  detail: true,
  createdAt: "2020-01-01",
})

beforeAll(() => jest.useFakeTimers({ now: new Date("2025-03-01T12:00:00") }))
afterAll(() => jest.useRealTimers())

test("a first record is dated and kept without its marks", () => {
  const { data, lastRefresh } = reduce(signedIn)
  expect(data).not.toHaveProperty("detail")
  expect(data).not.toHaveProperty("createdAt")
  // The fixed day is 45 days after the start; with the two weeks that amenorrhea counts before it,
  // 59 days make 8 full weeks.
  expect(data.pregnancy).toMatchObject({ start: "2025-01-15", amenorrheaWeeks: 8, currentMonth: 2 })
  // The empty state counts as another user, so even a full record isn't a refresh.
  expect(lastRefresh).toBeUndefined()
})

test("the same user's record updates what it holds", () => {
  const update = (fields: Parameters<typeof userCreators.userSuccess>[0]) =>
    reduce(signedIn, userCreators.userSuccess({ id: 1, detail: true, ...fields }))
  // A record with nothing but the id leaves the data as it was, yet counts as a refresh because of
  // detail.
  expect(update({})).toMatchObject({ lastRefresh: Date.now(), data: reduce(signedIn).data })
  expect(update({ kids: [] }).data.kids).toEqual([])
  expect(update({ kids: [{ ...child(2), image: "new" }] }).data.kids).toEqual([
    child(2, { image: "new" }),
  ])
  // An empty record clears the pregnancy, whereas null, in the next case, leaves it.
  expect(update({ pregnancy: {} }).data.pregnancy).toEqual({})
  expect(update({ pregnancy: null, previousPregnancy: null }).data.pregnancy).toMatchObject({
    id: 7,
  })
  expect(update({ pregnancies: [], scenarios: [] }).data).toMatchObject({
    pregnancies: [],
    scenarios: [],
  })
})

test("another user's record replaces everything", () => {
  const { data, lastRefresh } = reduce(signedIn, userCreators.userSuccess({ id: 2, detail: true }))
  expect(data).toEqual({ id: 2 })
  expect(lastRefresh).toBeUndefined()
})

test("a saved child is added, or changed in place", () => {
  const { data } = reduce(
    signedIn,
    userCreators.addOrUpdateKid({ id: 1, image: "new" }),
    userCreators.addOrUpdateKid(child(3)),
  )
  expect(data.kids).toEqual([child(1, { image: "new" }), child(2), child(3)])
})

test.each([
  [true, [7], 7],
  [false, [], 7],
])("an ended pregnancy (kept: %s) leaves the history %j", (keepInCycleData, ids, previous) => {
  // keepInCycleData decides whether the ended pregnancy stays in the list; previousPregnancy names
  // it either way.
  const ended = { ...pregnancy, active: false, keepInCycleData }
  const { data } = reduce(
    signedIn,
    userCreators.updateUserPregnancy({ pregnancy: ended, locale: "fr" }),
  )
  expect(data.pregnancy).toBeUndefined()
  expect(data.previousPregnancy?.id).toBe(previous)
  expect(data.pregnancies?.map(({ id }) => id)).toEqual(ids)
  expect(data.pregnancies?.some(({ active }) => active)).toBe(false)
})

test.each([true, false])("a loss is known at once (kept: %s)", keepInCycleData => {
  const ended = { ...pregnancy, active: false, interrupted: true, keepInCycleData }
  const { data } = reduce(signedIn, userCreators.updateUserPregnancy({ pregnancy: ended }))
  expect(isAfterLoss(data)).toBe(true)
  // Unlike an ordinary end, a loss stays in the list even with keepInCycleData false.
  expect(data.pregnancies).toHaveLength(1)
})

test("sign-in data names a new user or completes the known one", () => {
  const login = { email: "new@b.c", phone: "" }
  expect(reduce(signedIn, userCreators.setLoginData({ id: 2, ...login })).data).toEqual({
    id: 2,
    ...login,
  })
  // Without an id the data belongs to the known user, whose id stays.
  expect(reduce(signedIn, userCreators.setLoginData(login)).data).toMatchObject({ id: 1, ...login })
  expect(reduce(signedIn, resetAll()).data).toEqual({})
})
