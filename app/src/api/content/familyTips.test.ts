/*
 * Pins down how a family becomes a request for tips and how the tips that come back are dealt out
 * to its members. The members are built with days counted from today, so the expected weeks hold
 * on whatever day the tests run. From there the tests follow the two directions: ages or days
 * going out, then daily and weekly tips being paired with a child or with the pregnancy.
 */
import { addUnit, getDayText } from "@/domain/dates"
import { formatPregnancy } from "@/domain/pregnancy"
import type { Kid } from "@/domain/user"
import type { WeeklyTipItem } from "./contentFormatters"
import { type DailyTip, formatFamilyDailyTip } from "./dailyTips"
import { getFamilyAgesParams, getFamilyAgesQuery } from "./familyAges"
import { categorizeWeeklyTips, computeWeeklyTipWeekNumber } from "./weeklyTips"

/**
 * A negative count gives a day ahead: weeksAgo(-20) lies twenty weeks in the future.
 */
const weeksAgo = (weeks: number) => getDayText(addUnit(new Date(), -weeks, "weeks"))
const child = (id: number, weeks: number): Kid => ({
  id,
  firstName: `Child ${id}`,
  sex: "f",
  birthDay: weeksAgo(weeks),
})
/**
 * With the end twenty weeks ahead, the first test expects this pregnancy to be in week 20.
 */
const pregnancy = formatPregnancy({ id: 9, expectedEnd: weeksAgo(-20), active: true }, "en")

test("the family is told by its ages, or by its days", () => {
  const kidList = [child(1, 10)]
  expect(getFamilyAgesQuery(kidList, pregnancy, "weeks", "en")).toEqual([
    { p: 0, id: "1", w: 10 },
    { p: 1, id: "9", w: 20 },
  ])
  // Ten weeks are 70 days, which makes two full months. An empty pregnancy adds no member.
  expect(getFamilyAgesQuery(kidList, {}, "months", "en")).toEqual([{ p: 0, id: "1", m: 2 }])
  // Each member is percent-encoded JSON, so the text is split at "&" first and decoded afterwards.
  const texts = getFamilyAgesParams({ kidList, pregnancy, shouldUseBirthday: true }).split("&")
  expect(texts.map(text => decodeURIComponent(text.replace("familyAges[]=", "")))).toEqual([
    `{"p":"","d":"${kidList[0].birthDay}","id":"1"}`,
    `{"p":"1","d":"${pregnancy.expectedEnd}","id":"9"}`,
  ])
  expect(getFamilyAgesParams({ kidList: [] })).toBe("")
})

test("the first tip of the day is the pregnancy's", () => {
  const docs = [1, 2].map(id => ({ id }) as DailyTip)
  // Two tips for three members: the pregnancy takes the first, child 1 the second, and child 2
  // goes without.
  const children = [child(1, 5), child(2, 10)]
  const getOwners = (tips: ReturnType<typeof formatFamilyDailyTip>) =>
    tips.map(entry => [entry.tip.id, "child" in entry ? entry.child.id : entry.type])
  expect(getOwners(formatFamilyDailyTip(docs, children, pregnancy))).toEqual([
    [1, "dt-pregnancy"],
    [2, 1],
  ])
  expect(getOwners(formatFamilyDailyTip(docs, children, {}))).toEqual([
    [1, 1],
    [2, 2],
  ])
})

test("weeks are counted from the birth, never below the second year's first", () => {
  // After 104 full weeks the 105th is running.
  expect(computeWeeklyTipWeekNumber(weeksAgo(104))).toBe(105)
  // The expected 53 is 52 + 1, the first week of the second year and the lower bound of the title.
  expect(computeWeeklyTipWeekNumber(weeksAgo(104), 60)).toBe(53)
})

test("each child gets the activity of its own week, whatever the order of the answer", () => {
  const tip = (id: number, weekNumber?: number) => ({ id, weekNumber }) as WeeklyTipItem
  // Weeks 110, 130 and 150 ask for tips 111, 131 and 151. Children 1 and 3 share one tip; child 4
  // finds none and is left out.
  const children = [child(1, 110), child(2, 130), child(3, 110), child(4, 150)]
  const getPairs = (tips: WeeklyTipItem[]) =>
    categorizeWeeklyTips(tips, children).map(pair => [pair.child.id, pair.tip.id])
  expect(getPairs([tip(20, 131), tip(10, 111)])).toEqual([
    [1, 10],
    [2, 20],
    [3, 10],
  ])
  // Without week numbers the tips go to the children by position, so here the order of the answer
  // does count.
  expect(getPairs([tip(20), tip(10)])).toEqual([
    [1, 20],
    [2, 10],
  ])
})
