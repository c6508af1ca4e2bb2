/*
 * Loads the entry script for its side effects and tests the background message handler that it
 * registers. The root component and the update task are replaced, so the test deals with the
 * handler's decisions: no data, a platform that can't start, and one that can.
 */
import { onBackgroundMessage } from "@/platform/notifications/notifications"
import { initializeCIO, sendReceivedNotificationCIO } from "@/platform/vendors/messagingPlatform"

import "./entry"

jest.mock("./SplashRoot", () => ({}))
jest.mock("./bundleUpdateTask", () => ({}))
jest.mock("@/platform/start/launchScreen", () => ({ keepLaunchScreen: async () => {} }))
jest.mock("@/platform/notifications/notifications", () => ({
  onBackgroundMessage: jest.fn(async () => {}),
}))
jest.mock("@/platform/vendors/messagingPlatform", () => ({
  initializeCIO: jest.fn(async () => true),
  sendReceivedNotificationCIO: jest.fn(),
}))

test("a message in the background is reported as received, when the platform can start", async () => {
  const handle = jest.mocked(onBackgroundMessage).mock.calls[0][0]
  await handle({})
  expect(initializeCIO).not.toHaveBeenCalled()

  const data = { id: "7" }
  // Holds for one call: the last message below gets the default answer, true, again.
  jest.mocked(initializeCIO).mockResolvedValueOnce(false)
  await handle({ data })
  expect(sendReceivedNotificationCIO).not.toHaveBeenCalled()

  await handle({ data })
  expect(jest.mocked(sendReceivedNotificationCIO).mock.calls).toEqual([[data]])
})
