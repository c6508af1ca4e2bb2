/*
 * Pins down which sections of shortcuts a family gets and where their shortcuts lead. The families
 * are variations spread over one empty family, so a case shows just what sets it apart. The first
 * test reduces the result to ids and counts, and the second follows the forms of one pregnancy and
 * one child in full.
 */
import { formatPregnancy } from "@/domain/pregnancy"
import type { Kid } from "@/domain/user"

import "@/startup/registerScreens"
import { getShortcutSections } from "./shortcutSections"

// Ages depend on today, so the clock stands still at local noon, away from a change of date.
beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-25T12:00:00") }))
afterEach(() => jest.useRealTimers())

const child = (id: number, birthDay: string) => ({ id, birthDay, firstName: "Zoé" }) as Kid
/**
 * Built while the module loads, before any beforeEach has run, so the second test reads
 * elapsedMonths from this object instead of spelling out a number.
 */
const pregnancy = formatPregnancy({ id: 1, expectedEnd: "2026-07-01" }, "en")
/**
 * On the frozen day this child is one day short of a first birthday, while the next turns one that
 * very day: 9 shortcuts against 4.
 */
const baby = child(1, "2025-03-26")
const toddler = child(2, "2025-03-25")
const nobody = { isMale: false, hasCyclePreferences: false, pregnancy: {}, children: [] }

test.each([
  ["a man without a family", { ...nobody, isMale: true }, []],
  ["a woman who doesn't follow her cycle yet", nobody, ["fertility 1"]],
  ["one who does", { ...nobody, hasCyclePreferences: true }, ["fertility 2"]],
  [
    "an expecting family",
    { ...nobody, pregnancy, children: [baby, toddler] },
    ["pregnancy 4", "child-1 9", "child-2 4"],
  ],
])("%s gets its shortcuts", (_who, family, sections) => {
  // toEqual on the array checks the order of the sections as well as their sizes.
  expect(
    getShortcutSections(family).map(({ renderId, shortcuts }) => `${renderId} ${shortcuts.length}`),
  ).toEqual(sections)
})

test("a shortcut leads to the form of its member", () => {
  const [own, ofChild] = getShortcutSections({ ...nobody, pregnancy, children: [baby] })
  const describe = ({ id, form }: (typeof own.shortcuts)[number]) => [id, form.screen, form.params]
  expect(own.shortcuts.map(describe)).toEqual([
    ["user-calendar-symptoms", "addPregnancySymptomScreen", {}],
    ["user-calendar-appointments", "appointmentFormScreen", { userAppointmentOnly: true }],
    ["user-weight-default", "myWeightRedirectionScreen", undefined],
    ["user-belly-images-default", "bellyScreen", { initialTabIndex: pregnancy.elapsedMonths }],
  ])
  expect(ofChild.shortcuts.map(describe)).toEqual([
    ["child-feed-default", "childFeedRedirectionScreen", { selectedChild: baby }],
    ["child-sleep-default", "addSleepScreen", { childId: 1 }],
    ["child-diaper-default", "addDiaperScreen", { childId: 1 }],
    ...["weight", "height", "cranial"].map(target => [
      `child-growth-${target}`,
      "childGrowthRedirectionScreen",
      { target, selectedChild: baby },
    ]),
    ["child-calendar-symptoms", "addChildCareEntryScreen", { childId: 1 }],
    ["child-calendar-appointments", "appointmentFormScreen", { targetChildId: 1 }],
    ["child-diversification-default", "foodDiversificationToIntroduceScreen", { childId: 1 }],
  ])
})
