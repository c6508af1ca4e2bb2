/*
 * Tests where the onboarding starts and how its start screen repeats pending actions that fail.
 * The first test calls `getStartDirection` with a table of states. The second renders the screen
 * with fake timers and a handler that always rejects, and counts the calls.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"

import { createTestApp, serve } from "@/api/testing/services"
import { SafeArea } from "@/platform/device/safeArea"
import { formRunnerCreators } from "@/store/slices/formRunner"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { bootstrapI18n } from "@/translations/i18n"

import OnboardingStartDirectionScreen from "./OnboardingStartDirectionScreen"
import { getStartDirection } from "./startDirection"

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockHandleActions = jest.fn()
jest.mock("../Forms/formHandlers", () => ({
  useWrappedFormRunnerActions: () => ({ handleActions: mockHandleActions }),
}))
jest.mock("../shared/backButton")
// The real `useFocusEffect` needs a navigator around the screen, and there is none here.
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useFocusEffect: jest.fn(),
}))

/**
 * `currentFormActions` is left out, which isn't the same as an empty list: in the table, only the
 * row with the list gives "pendingActions".
 */
const EMPTY = { externalData: {}, formAnswersIds: [], startFlowSlug: "first", currentFormSlug: "" }

test.each([
  ["", { currentFormSlug: "second" }, "fixedWay"],
  ["first", {}, "beginning"],
  ["first", { currentFormSlug: "first" }, "beginning"],
  ["first", { currentFormSlug: "first", currentFormActions: [] }, "pendingActions"],
  ["first", { currentFormSlug: "second" }, "openForm"],
  ["other", { currentFormSlug: "second" }, "beginning"],
])("with %j set and %j left, it goes to %s", (startForm, left, direction) => {
  expect(getStartDirection(startForm, { ...EMPTY, ...left })).toBe(direction)
})

test("what fails is tried ever more seldom, and told from the third time on", async () => {
  jest.useFakeTimers()
  await bootstrapI18n("en")
  serve(() => ({ status: 404 }))
  const { store, wrapper } = createTestApp()
  const startForm = remoteConfig().getValue("onboardingStartForm").asString()
  // The same state as in the "pendingActions" row: the start form is unchanged, another form is
  // current and there is a list of actions.
  store.dispatch(formRunnerCreators.setStartFlowSlug(startForm))
  store.dispatch(formRunnerCreators.setCurrentFormSlug("second"))
  store.dispatch(formRunnerCreators.setCurrentFormActions([]))
  mockHandleActions.mockRejectedValue(new Error("no network"))
  // The async timers also let promise callbacks run in between, so a rejection can set the next
  // timer within the same wait.
  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))

  render(
    <SafeArea>
      <OnboardingStartDirectionScreen />
    </SafeArea>,
    { wrapper },
  )
  // By `getRetryDelay`, the first try comes after 100 ms and the following ones after 1, 2 and 4
  // seconds.
  await wait(0.1)
  await wait(1)
  expect(mockHandleActions).toHaveBeenCalledTimes(2)
  expect(screen.queryByText("Retry")).toBeNull()
  await wait(2)
  expect(mockHandleActions).toHaveBeenCalledTimes(3)
  // Shorter than the 4 seconds due after a third failure, so there is no fourth try yet.
  await wait(3.5)
  expect(mockHandleActions).toHaveBeenCalledTimes(3)
  // A press tries again at once, without the rest of the wait.
  await act(async () => fireEvent.press(screen.getByText("Retry")))
  expect(mockHandleActions).toHaveBeenCalledTimes(4)
  jest.useRealTimers()
})
