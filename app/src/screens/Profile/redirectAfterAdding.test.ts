/*
 * Checks where the user lands after adding a child, for each kind of target screen. The register
 * imports are needed for their side effects: they fill the tool registry in which
 * redirectAfterAdding looks up the target.
 */
import { goBack, navigate, pop } from "@/navigation/navigate"

import "../Calendar/register"
import "../Foods/register"
import "../PregnancyWeight/register"
import "../Sleep/register"
import { redirectAfterAdding } from "./redirectAfterAdding"

// Replaces the navigation functions with mocks that only record their calls.
jest.mock("@/navigation/navigate")

test.each([
  // target, screens taken away, where it goes on
  ["sleepScreen", 1, ["journalingNavigator", { screen: "sleepScreen" }]],
  ["myWeightScreen", 1, ["journalingNavigator", { screen: "myWeightScreen" }]],
  [
    "childCalendarScreen",
    1,
    ["journalingNavigator", { screen: "childCalendarScreen", params: { childId: 7 } }],
  ],
  ["addContextScreen", 0, ["consultationNavigator", { screen: "addContextScreen" }]],
  [
    "redirectionScreen",
    2,
    ["therapyNavigator", { screen: "redirectionScreen", params: { slug: "sleep" } }],
  ],
  ["foodDiversificationHomeScreen", 1, undefined],
  [undefined, 1, undefined],
])("a child added on the way to %s", (targetScreen, count, destination) => {
  // The recorded calls are shared by all rows, so they are cleared first.
  jest.clearAllMocks()
  const dispatch = jest.fn()
  redirectAfterAdding({ targetScreen, targetParams: { slug: "sleep" } }, 7, dispatch)
  // A pop without an argument counts as one screen, so pop(2) gives 2, and each goBack adds one
  // more.
  const popped = jest.mocked(pop).mock.calls.reduce((sum, [each = 1]) => sum + each, 0)
  expect(popped + jest.mocked(goBack).mock.calls.length).toBe(count)
  // Where no destination is expected, there must be no first call, which reads as undefined.
  expect(jest.mocked(navigate).mock.calls[0]).toEqual(destination)
  expect(dispatch.mock.calls.map(([action]) => action.payload)).toEqual(
    targetScreen === "addContextScreen" ? [7] : [],
  )
})
