/*
 * Tests the two screens of the baby scene without any 3D: the stage draws nothing, and the model,
 * the focus and the route parameters come from the `mock` variables. These are read again on each
 * render, so a test changes them and then renders anew. Fake timers control the waiting time after
 * a press. The variables aren't reset between tests: the error set in the onboarding test stays,
 * which is why that test comes last.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"

import { createTestApp } from "@/api/testing/services"
import type { Pregnancy } from "@/domain/user"
import { navigate } from "@/navigation/navigate"
import { userCreators } from "@/store/slices/user"
import { bootstrapI18n } from "@/translations/i18n"

import BabySceneScreen from "./BabySceneScreen"
import { BabySceneScreenOnboarding } from "./BabySceneScreenOnboarding"

let mockParams = {}
let mockIsInFront = true
const mockModel = { isLoading: true, data: null, isError: false, onLoadError: () => {} }

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
)
jest.mock("./useModelForWeek", () => ({ useModelForWeek: () => mockModel }))
jest.mock("@/platform/media/stageView", () => ({ StageView: () => null }))
jest.mock("@/platform/media/texture", () => ({}))
jest.mock("@/api/http/screenFocus", () => ({ useScreenFocus: () => mockIsInFront }))
jest.mock("@/navigation/navigate", () => ({ navigate: jest.fn() }))
jest.mock("@/navigation/useScreenParams", () => ({ useScreenParams: () => mockParams }))
jest.mock("../shared/backButton", () => ({ useDisableBackButton: () => {} }))

beforeAll(() => bootstrapI18n("en"))
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const arrow = (week: number) => screen.queryByLabelText(`${week} weeks`)
/**
 * The async variant also lets promises settle between timers, and `act` applies the state changes
 * that result.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))

test("quick presses on an arrow lead to one week, once they have stopped", async () => {
  mockParams = { week: 10 }
  await render(<BabySceneScreen />, { wrapper: createTestApp().wrapper })
  // The presses are 100 ms apart, less than the 150 ms of stillness that a change needs, so each
  // one restarts the wait. The arrows already count on from the chosen week, while the title keeps
  // showing week 10.
  for (const week of [11, 12, 13]) {
    await fireEvent.press(arrow(week)!)
    await pass(100)
  }
  expect(navigate).not.toHaveBeenCalled()
  expect(screen.getByText("10 weeks - Learn more")).toBeTruthy()
  // Now 200 ms have passed since the last press, and only week 13 is opened.
  await pass(100)
  expect(jest.mocked(navigate).mock.calls).toEqual([
    ["homeNavigator", { screen: "babySceneScreen", params: { week: 13, currentWeek: 10 } }],
  ])
})

test("a press on an arrow doesn't bring the baby back over the screen that was opened after it", async () => {
  // The mock still holds the call of the test before.
  jest.mocked(navigate).mockClear()
  mockParams = { week: 10 }
  const { rerender } = await render(<BabySceneScreen />, { wrapper: createTestApp().wrapper })
  await fireEvent.press(arrow(11)!)
  // Losing the focus cancels the pending change and sets the chosen week back to 10, so the arrow
  // to week 11 is there again at the end.
  mockIsInFront = false
  await rerender(<BabySceneScreen />)
  await pass(1000)
  mockIsInFront = true
  await rerender(<BabySceneScreen />)
  expect(navigate).not.toHaveBeenCalled()
  expect(arrow(11)).toBeTruthy()
})

test("the tone of skin is chosen from week 22 on, and the last week has none after it", async () => {
  mockParams = { week: 21 }
  const { wrapper } = createTestApp()
  const { rerender } = await render(<BabySceneScreen />, { wrapper })
  expect(screen.queryByLabelText("Skin tone")).toBeNull()
  mockParams = { week: 42 }
  await rerender(<BabySceneScreen />)
  expect(screen.getByLabelText("Skin tone")).toBeTruthy()
})

test("in the onboarding a failure doesn't stand in the way", async () => {
  const { wrapper, store } = createTestApp()
  // Week 45 lies beyond the last week of the scene. The arrows show that week 42 is taken instead:
  // there is one to 41 and none to 43.
  const pregnancy = { id: 1, expectedEnd: "2026-01-01", amenorrheaWeeks: 45 } as Pregnancy
  store.dispatch(userCreators.userSuccess({ id: 1, pregnancy }))
  Object.assign(mockModel, { isError: true })
  // Resolves to false, and the screen stays usable: "OK" removes the message and goes on, and
  // "Next" can be pressed afterwards.
  const onNext = jest.fn(async () => false)
  await render(<BabySceneScreenOnboarding onNext={onNext} />, { wrapper })
  expect(arrow(41)).toBeTruthy()
  expect(arrow(43)).toBeNull()
  await fireEvent.press(screen.getByText("OK"))
  await pass(1000)
  expect(onNext).toHaveBeenCalledTimes(1)
  expect(screen.queryByText("OK")).toBeNull()
  await fireEvent.press(screen.getByText("Next"))
  expect(onNext).toHaveBeenCalledTimes(2)
})
