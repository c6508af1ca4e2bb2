/*
 * Checks that once separates storing from going on: after the stored screen is done, a retry
 * repeats only the next step.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { Text } from "react-native"

import { SafeArea } from "@/platform/device/safeArea"
import { bootstrapI18n } from "@/translations/i18n"

import { once } from "./SkippedScreen"

jest.mock("../shared/backButton")

test("a screen that has stored something isn't asked again when what follows fails", async () => {
  await bootstrapI18n("en")
  const onNext = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true)
  const Step = once(props => <Text onPress={props.onNext}>Save</Text>)
  const props = { isLoading: false, onFinishOnboarding: onNext, nextActions: [], redirected: false }
  render(<Step {...props} onNext={onNext} />, { wrapper: SafeArea })
  await act(async () => fireEvent.press(screen.getByText("Save")))
  expect(screen.queryByText("Save")).toBeNull()
  await act(async () => fireEvent.press(screen.getByText("Retry")))
  // The press on Save never reaches this mock. The first call comes from SkippedScreen on mount
  // and resolves to false, the second from Retry.
  expect(onNext).toHaveBeenCalledTimes(2)
})
