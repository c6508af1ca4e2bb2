/*
 * Runs the phone's notification functions against the library's own mock, in a build where the
 * push service has no app. The tests cover which shown notifications are cleared, how channels
 * sound, and what permission and token come back.
 */
import local, { AndroidImportance, type Trigger } from "react-native-notify-kit"

import {
  clearShownNotifications,
  createNotificationChannel,
  getPushPermission,
  getPushToken,
  onForegroundMessage,
  showNotification,
} from "./notifications"

jest.mock("react-native-notify-kit", () => require("react-native-notify-kit/jest-mock"))
// A build without the push service's files.
jest.mock("@react-native-firebase/app", () => ({ getApps: () => [] }))
// With this fixed value the chronometer notification gets the id "ongoing-1".
jest.mock("../identity/crypto", () => ({ getUuid: () => "1" }))

const library = jest.mocked(local)
const shown = (id?: string, tag?: string) => ({
  id,
  notification: { android: { tag } },
  trigger: {} as Trigger,
})

// Clears the recorded calls but keeps the mocks' behaviour; the tests read `mock.calls` from the
// start.
beforeEach(() => jest.clearAllMocks())

test("coming to the front leaves the running chronometers, and takes away the rest", async () => {
  await showNotification({
    title: "Sleep",
    channelId: "sleep",
    chronometer: { since: 0, pressId: "a" },
  })
  // The id that the code itself made up, so the test need not know its prefix.
  const [{ id }] = library.displayNotification.mock.calls[0]
  const message = shown("0", "push")
  library.getDisplayedNotifications.mockResolvedValueOnce([shown(id), message])
  await clearShownNotifications()
  expect(library.cancelDisplayedNotification.mock.calls).toEqual([["0", "push"]])
  expect(library.cancelDisplayedNotifications).not.toHaveBeenCalled()

  // With no chronometer in the list, one call clears everything.
  library.getDisplayedNotifications.mockResolvedValueOnce([message])
  await clearShownNotifications()
  expect(library.cancelDisplayedNotifications).toHaveBeenCalledTimes(1)
  expect(library.cancelAllNotifications).not.toHaveBeenCalled()
})

test("what is important sounds and slides in, the rest is silent and still", async () => {
  await createNotificationChannel({ id: "a", name: "Reminders", isImportant: true })
  await createNotificationChannel({ id: "b", name: "Chronometers" })
  expect(library.createChannel.mock.calls.flat()).toMatchObject([
    { sound: "default", vibration: true, importance: AndroidImportance.HIGH },
    { sound: undefined, vibration: false, importance: AndroidImportance.LOW },
  ])
})

test("without the push service the user is asked all the same", async () => {
  // The inner call runs first and gets the mock's usual settings; only the status is replaced, for
  // one call.
  library.getNotificationSettings.mockResolvedValueOnce({
    ...(await library.getNotificationSettings()),
    authorizationStatus: -1,
  })
  expect(await getPushPermission()).toBe("undetermined")
  expect(await getPushPermission()).toBe("granted")
  expect(await getPushToken()).toBeUndefined()
  // Unsubscribing at once must work even though there was nothing to subscribe to.
  onForegroundMessage(() => {})()
})
