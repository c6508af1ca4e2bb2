import { sendReceivedNotification } from "@/analytics/client"
import { getQueryClient } from "@/api/http/queryClient"
import { debounce } from "@/platform/device/clock"
import {
  createNotificationChannel,
  getPushPermission,
  onForegroundMessage,
  onNotificationOpened,
  onNotificationPressed,
  requestPushPermission,
  showNotification,
} from "@/platform/notifications/notifications"
import type { NotificationMessage } from "@/platform/notifications/notifications.types"
import { openSettings as openSystemSettings } from "@/platform/page/linking"
import type { AppStore } from "@/store/store"
import { updateQueryWithNotification } from "./discussionList"
import { isInChatRoute } from "./navigate"
import { getCampaign, readTexts } from "./notificationData"
import { handleNotificationRedirection } from "./notificationRedirection"

export const defaultChannelId = "in_app_popup"

/** In ms. A system that refuses faster than this hasn't shown its question. */
const REFUSED_LIMIT = 1000

const createChatChannel = async (owner = "") => {
  const id = `chat_${owner}`
  await createNotificationChannel({ id, name: `Chat ${owner} Channel`, isImportant: true })
  return id
}

const DELIVERY_KEYS = { id: "CIO-Delivery-ID", token: "CIO-Delivery-Token" }

/** The data that a press on the shown notification needs. */
const getCampaignData = (deepLink: string, data: NotificationMessage["data"] = {}) => {
  const deliveryId = data[DELIVERY_KEYS.id]
  const deliveryToken = data[DELIVERY_KEYS.token]
  if (!deliveryId || !deliveryToken) return { deepLink }
  return {
    deepLink,
    deliveryId,
    deliveryToken,
    [DELIVERY_KEYS.id]: deliveryId,
    [DELIVERY_KEYS.token]: deliveryToken,
  }
}

/** Shows a message itself, as the system doesn't while the app is in front. */
export const handleFirebaseForegroundNotifications = async (message: NotificationMessage) => {
  updateQueryWithNotification(message, getQueryClient())
  const { notification, data } = message
  if (!notification) return
  if (data) void sendReceivedNotification(data)

  const { subtype, discussionId, threadId, kidId, patientId, image } = readTexts(data)
  if (isInChatRoute({ discussionId, threadId })) return
  const { push } = getCampaign(data)
  await showNotification({
    title: notification.title ?? "",
    body: notification.body,
    data: push.link ? getCampaignData(push.link, data) : data,
    channelId: subtype === "chat" ? await createChatChannel(kidId || patientId) : defaultChannelId,
    isImportant: true,
    image: push.image || image,
  })
}

const redirectOnce = debounce(handleNotificationRedirection, 1000)

/** Called once, when the app's code is loaded. Returns a function that removes the handlers. */
export const createNotificationForegroundHandlers = (store: AppStore) => [
  onNotificationOpened(message => redirectOnce(message, store)),
  onNotificationPressed(message => handleNotificationRedirection(message, store)),
  onForegroundMessage(message => void handleFirebaseForegroundNotifications(message)),
]

const refuseLater = () =>
  new Promise<"denied">(resolve => setTimeout(resolve, REFUSED_LIMIT, "denied"))

/**
 * Asks for the permission to notify; returns whether it is given. With `openSettings`, a refusal
 * leads to the phone's settings.
 */
export const requestNotificationPermissions = async ({ openSettings = false } = {}) => {
  const wasRefused = (await getPushPermission()) === "denied"
  const request = requestPushPermission()
  const answer = await (wasRefused ? Promise.race([request, refuseLater()]) : request)
  if (answer === "denied" && openSettings) await openSystemSettings()
  return answer === "granted"
}

export const hasNotificationPermission = async () => (await getPushPermission()) === "granted"
