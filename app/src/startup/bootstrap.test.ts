/*
 * Checks the crash handler alone, by taking the callback that bootstrapCrashAlert registers and
 * calling it directly, first with a non-fatal error, then with a fatal one.
 */
import { waitFor } from "@testing-library/react-native"

import { showFatalAlert } from "@/platform/device/systemAlert"
import { onUncaughtError } from "@/platform/start/uncaughtErrors"
import { captureException } from "@/platform/vendors/crashReporting"

import { bootstrapCrashAlert } from "./bootstrap"

jest.mock("@/analytics/client", () => ({}))
jest.mock("@/platform/vendors/crashReporting", () => ({ captureException: jest.fn() }))
jest.mock("@/platform/device/systemAlert", () => ({ showFatalAlert: jest.fn() }))
jest.mock("@/platform/start/uncaughtErrors", () => ({ onUncaughtError: jest.fn() }))

test("an error that nobody caught is reported, and told when it is fatal", async () => {
  bootstrapCrashAlert()
  // The registration is mocked, so the handler is the first argument of its first call.
  const handle = jest.mocked(onUncaughtError).mock.calls[0][0]
  const error = new Error("Lost")
  handle(error, false)
  expect(captureException).toHaveBeenCalledWith(error)
  expect(showFatalAlert).not.toHaveBeenCalled()
  handle(error, true)
  expect(captureException).toHaveBeenCalledTimes(2)
  // Works before the texts are loaded, too.
  await waitFor(() => expect(showFatalAlert).toHaveBeenCalled())
  // Title and button come from the real translations, since neither startTexts nor the i18n module
  // is mocked.
  expect(showFatalAlert).toHaveBeenCalledWith(
    expect.objectContaining({ title: "Oops...", button: "OK" }),
  )
})
