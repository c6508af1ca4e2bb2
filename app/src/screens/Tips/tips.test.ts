/*
 * Checks whose tips open first: a pregnancy before a child, otherwise the youngest child, and
 * nobody for an empty list.
 */
import type { FamilyDailyTip } from "@/api/content/dailyTips"

import { chooseTipOwner } from "./tips"

/**
 * The cast permits an entry with just the fields that `chooseTipOwner` reads.
 */
const child = (birthDay: string) => ({ type: "dt-child", child: { birthDay } }) as FamilyDailyTip
const pregnancy = {
  type: "dt-pregnancy",
  pregnancy: { expectedEnd: "2024-09-01" },
} as FamilyDailyTip

test.each([
  [[pregnancy, child("2024-06-10")], "2024-09-01"],
  [[child("2024-03-01"), child("2024-06-10")], "2024-06-10"],
  [[], undefined],
])("the pregnancy's tips come first, then the youngest child's", (tips, birthday) => {
  expect(chooseTipOwner(tips)?.birthday).toBe(birthday)
})
