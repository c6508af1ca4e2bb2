/*
 * Checks the two modals shown when a tool lacks a child or a pregnancy, by pressing their buttons
 * and watching the mocked navigation. One test follows the way to adding a child, the other the
 * way on with an earlier pregnancy.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"

import { navigate } from "@/navigation/navigate"
import { NoChildModal } from "@/trackers/child/NoChildModal"
import { bootstrapI18n } from "@/translations/i18n"

import { WEIGHT_TOOL } from "../PregnancyWeight/register"
import { SLEEP_TOOL } from "../Sleep/register"
import { NoPregnancyModal } from "./NoPregnancyModal"

jest.mock("@/navigation/navigate", () => ({ navigate: jest.fn() }))
// The modals pass this route name on as `originScreen`, which the first test expects.
jest.mock("@react-navigation/native", () => ({ useRoute: () => ({ name: "journalingTab" }) }))

const close = jest.fn()

// The tests look up buttons by their English texts, so the translations must be loaded first.
beforeAll(() => bootstrapI18n("en"))
// `close` and `navigate` are shared, and calls left from the first test would break the last
// expectation of the second.
beforeEach(() => jest.clearAllMocks())

test("a child can be added on the way to its tool", () => {
  const { rerender } = render(<NoChildModal close={close} />)
  expect(screen.toJSON()).toBeNull()
  rerender(<NoChildModal tool={SLEEP_TOOL} close={close} />)
  screen.getByText("Create your child's profile to access their sleep tracking")
  fireEvent.press(screen.getByText("Create their profile"))
  expect(close).toHaveBeenCalled()
  expect(navigate).toHaveBeenCalledWith("addKidScreen", {
    originScreen: "journalingTab",
    targetScreen: "sleepScreen",
  })
})

test("an earlier pregnancy can be gone on with", async () => {
  const goOn = jest.fn()
  render(
    <NoPregnancyModal tool={WEIGHT_TOOL} close={close} previousPregnancy onPressSecondary={goOn} />,
  )
  await screen.findByText(/or continue with your previous pregnancy to access weight tracking/)
  fireEvent.press(screen.getByText("Continue with the Previous"))
  expect(close).toHaveBeenCalled()
  expect(goOn).toHaveBeenCalled()
  expect(navigate).not.toHaveBeenCalled()
})
