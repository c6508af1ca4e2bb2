/*
 * Checks that the support messenger hook signs the user in, sets the hash and shows the launcher,
 * and that closing the screen during the sign-in prevents the launcher. The messenger is mocked
 * and the hash comes from a served answer.
 */
import { act, renderHook } from "@testing-library/react-native"

import { createTestApp, serve } from "@/api/testing/services"
import {
  setSupportHash,
  showSupportLauncher,
  signInToSupport,
  signOutOfSupport,
  updateSupportUser,
} from "@/platform/vendors/supportMessenger"
import { userCreators } from "@/store/slices/user"

import { useSupportMessenger } from "./useSupportMessenger"

jest.mock("@/platform/vendors/supportMessenger", () => ({
  signInToSupport: jest.fn(async () => true),
  updateSupportUser: jest.fn(async () => {}),
  setSupportHash: jest.fn(async () => {}),
  showSupportLauncher: jest.fn(async () => {}),
  signOutOfSupport: jest.fn(async () => {}),
}))

/**
 * Gives pending promises and the state updates they cause 20 ms to finish inside act.
 */
const settle = () => act(async () => new Promise<void>(resolve => setTimeout(resolve, 20)))

test("the launcher never shows once the screen has closed", async () => {
  serve(() => ({ data: { intercomHash: "h4sh" } }))
  const { store, wrapper } = createTestApp()
  store.dispatch(userCreators.userSuccess({ id: 7, email: "zoe@demo.example", firstName: "Zoé" }))

  const open = renderHook(useSupportMessenger, { wrapper })
  await settle()
  expect(open.result.current.isLoading).toBe(false)
  expect(signInToSupport).toHaveBeenCalledWith({ email: "zoe@demo.example", userId: "7" })
  expect(jest.mocked(updateSupportUser).mock.calls[0]?.[0].phone).toBeUndefined()
  expect(setSupportHash).toHaveBeenCalledWith("h4sh")
  expect(showSupportLauncher).toHaveBeenCalledTimes(1)
  open.unmount()
  await settle()

  // Keeps the second sign-in pending until the test resolves it, so the unmount falls in between.
  let finishSignIn = (_: boolean) => {}
  jest.mocked(signInToSupport).mockReturnValueOnce(
    new Promise(resolve => {
      finishSignIn = resolve
    }),
  )
  jest.mocked(signOutOfSupport).mockClear()
  const again = renderHook(useSupportMessenger, { wrapper })
  await settle()
  again.unmount()
  // Signing out has to wait for the sign-in to finish.
  expect(signOutOfSupport).not.toHaveBeenCalled()
  finishSignIn(true)
  await settle()
  // Still the one call from the first part, as this mock isn't cleared.
  expect(showSupportLauncher).toHaveBeenCalledTimes(1)
  expect(signOutOfSupport).toHaveBeenCalledTimes(1)
})
