/*
 * Checks how push messages are shown while the app is in front, and how the permission to notify
 * is asked for. The platform modules and the route check are mocks, so the tests steer their
 * answers and read what was passed on. Time is faked, which lets a slow answer from the system be
 * played at once. The query client is the real one, shared by all tests here and emptied after
 * each, because the last test reads from it what the handler has written.
 */
import { getQueryClient } from "@/api/http/queryClient"
import {
  getPushPermission,
  requestPushPermission,
  showNotification,
} from "@/platform/notifications/notifications"
import type { PushPermission } from "@/platform/notifications/notifications.types"
import { openSettings } from "@/platform/page/linking"
import { store } from "@/store/store"

import { isInChatRoute } from "./navigate"
import { handleFirebaseForegroundNotifications, requestNotificationPermissions } from "./push"

jest.mock("@/platform/notifications/notifications", () => ({
  createNotificationChannel: jest.fn(),
  getPushPermission: jest.fn(),
  requestPushPermission: jest.fn(),
  showNotification: jest.fn(),
  onForegroundMessage: jest.fn(),
}))
jest.mock("@/platform/device/reachability", () => ({ onReachabilityChange: jest.fn() }))
jest.mock("@/platform/page/linking", () => ({ openSettings: jest.fn() }))
jest.mock("./navigate", () => ({ isInChatRoute: jest.fn(() => false) }))

/**
 * The handler calls getQueryClient() without a store. The room test only works because that call
 * gives this same client.
 */
const client = getQueryClient(store)

beforeEach(() => {
  jest.useFakeTimers()
  // Forgets recorded calls but keeps implementations: an answer set with mockReturnValue or
  // mockResolvedValue lasts until it is set again.
  jest.clearAllMocks()
})
afterEach(() => {
  client.clear()
  jest.useRealTimers()
})

// Columns: the permission before, the system's answer, its delay in ms, the result, and how often
// the settings open. Only "denied" opens them; "undetermined" gives false and leaves them shut.
test.each<[PushPermission, PushPermission, number, boolean, number]>([
  ["undetermined", "granted", 20_000, true, 0],
  ["undetermined", "denied", 20_000, false, 1],
  ["undetermined", "undetermined", 20_000, false, 0],
  ["denied", "denied", 60_000, false, 1],
  ["denied", "granted", 200, true, 0],
  ["granted", "granted", 0, true, 0],
])(
  "%s before, %s after %s ms: allowed %s, settings opened %s times",
  async (before, answer, delay, isAllowed, opened) => {
    jest.mocked(getPushPermission).mockResolvedValue(before)
    jest
      .mocked(requestPushPermission)
      .mockImplementation(() => new Promise(resolve => setTimeout(resolve, delay, answer)))
    const result = requestNotificationPermissions({ openSettings: true })
    // After an earlier refusal the request races a timer of 1000 ms. An answer that would take
    // 60,000 ms loses, so the result is "denied" after one second; "granted" after 200 ms wins.
    // Without an earlier refusal the full delay has to pass, as nothing cuts it short.
    await jest.advanceTimersByTimeAsync(before === "denied" ? 1000 : delay)
    await expect(result).resolves.toBe(isAllowed)
    expect(openSettings).toHaveBeenCalledTimes(opened)
  },
)

const notification = { title: "Lea", body: "Hello" }

// kidId goes before patientId, hence chat_42 in the first row, and an unreadable createdAt doesn't
// stop the message. The nested data has to match exactly: the last row has a delivery id without a
// token, so only the deep link may remain.
test.each([
  [{ subtype: "chat", kidId: "42", patientId: "1" }, { channelId: "chat_42" }],
  [{ subtype: "chat", patientId: "1" }, { channelId: "chat_1" }],
  [{ subtype: "chat", discussionId: "1", createdAt: "soon" }, { body: "Hello" }],
  [{ image: "a.png" }, { channelId: "in_app_popup", image: "a.png" }],
  [
    {
      CIO: { push: { link: "qelhub://a", image: "b.png" } },
      "CIO-Delivery-ID": "7",
      "CIO-Delivery-Token": "t",
    },
    {
      image: "b.png",
      data: {
        deepLink: "qelhub://a",
        deliveryId: "7",
        deliveryToken: "t",
        "CIO-Delivery-ID": "7",
        "CIO-Delivery-Token": "t",
      },
    },
  ],
  [
    { CIO: { push: { link: "qelhub://a" } }, "CIO-Delivery-ID": "7" },
    { data: { deepLink: "qelhub://a" } },
  ],
])("in front, a message with %j shows %j", async (data, shown) => {
  await handleFirebaseForegroundNotifications({ notification, data })
  expect(showNotification).toHaveBeenCalledWith(
    expect.objectContaining({ ...notification, isImportant: true, ...shown }),
  )
})

// The first message ends at the missing notification, the second at the route check.
test("nothing is shown without a text, or while the user reads that very room", async () => {
  await handleFirebaseForegroundNotifications({ data: { subtype: "chat" } })
  jest.mocked(isInChatRoute).mockReturnValue(true)
  await handleFirebaseForegroundNotifications({ notification, data: { discussionId: "7" } })
  expect(showNotification).not.toHaveBeenCalled()
})

test("a chat message becomes the last event of its room, unless a newer one is known", async () => {
  const room = (id: number, createdAt?: string) => ({
    id,
    lastEvent: createdAt ? { createdAt } : null,
  })
  const list = { pregnancy: room(1, "2026-03-20T10:00:00.000Z"), children: [room(2), room(3)] }
  const receive = (discussionId: string, createdAt: string) =>
    handleFirebaseForegroundNotifications({
      notification,
      data: { subtype: "chat", discussionId, createdAt },
    })
  // Without a cached list the message must not create one.
  await receive("1", "2026-03-20T11:00:00.000Z")
  expect(client.getQueryData(["discussionList"])).toBeUndefined()

  client.setQueryData(["discussionList"], list)
  // 09:00 is before the room's last event at 10:00, so the list stays as it was.
  await receive("1", "2026-03-20T09:00:00.000Z")
  expect(client.getQueryData(["discussionList"])).toEqual(list)
  await receive("1", "2026-03-20T11:00:00.000Z")
  await receive("3", "2026-03-20T11:00:00.000Z")
  // Room 3 had no last event, so its first one is taken. The id arrives as the text "3" and is
  // stored as a number, and room 2 stays untouched.
  const lastEvent = { content: "Hello", createdAt: "2026-03-20T11:00:00.000Z" }
  expect(client.getQueryData(["discussionList"])).toMatchObject({
    pregnancy: { lastEvent: { ...lastEvent, discussionId: 1 } },
    children: [list.children[0], { lastEvent: { ...lastEvent, discussionId: 3 } }],
  })
})
