// biome-ignore lint/correctness/useReactNativePlatformComponents: only asked when it is Android
import { PermissionsAndroid, Platform } from "react-native"
import type { Event } from "react-native-notify-kit"

import { keyValueStorage } from "../device/keyValueStorage"
import { getUuid } from "../identity/crypto"
import type {
  LocalNotification,
  NotificationChannel,
  NotificationMessage,
  PushPermission,
  ScheduledNotification,
  ShownNotification,
} from "./notifications.types"

const ANSWERED_KEY = "notificationQuestionAnswered"
const HAS_QUESTION = Platform.OS === "ios" || Number(Platform.Version) >= 33

/** Undefined in a build without the push service's files. */
const loadPushes = async () => {
  const { getApps } = await import("@react-native-firebase/app")
  if (!getApps().length) return undefined
  const service = await import("@react-native-firebase/messaging")
  return { ...service, messaging: service.getMessaging() }
}
const loadLocal = () => import("react-native-notify-kit")

type Listener<Value> = (value: Value) => void

type Pushes = NonNullable<Awaited<ReturnType<typeof loadPushes>>>

/**
 * Turns a subscription that needs the vendor's package, which loads later, into a synchronous one.
 */
const subscribeLater = (subscribe: Promise<(() => void) | undefined>) => () => {
  subscribe.then(unsubscribe => unsubscribe?.())
}

const subscribeToPushes = (subscribe: (pushes: Pushes) => () => void) =>
  subscribeLater(loadPushes().then(pushes => pushes && subscribe(pushes)))

/** Handles messages that arrive in the background, also without any screen. */
export const onBackgroundMessage = async (
  handler: (message: NotificationMessage) => Promise<void>,
) => {
  const pushes = await loadPushes()
  pushes?.setBackgroundMessageHandler(pushes.messaging, handler)
}

/**
 * Calls the listener for messages that arrive while the app is in front, where the system shows
 * nothing.
 */
export const onForegroundMessage = (listener: Listener<NotificationMessage>) =>
  subscribeToPushes(({ messaging, onMessage }) => onMessage(messaging, listener))

const getPressed = async ({ type, detail }: Event): Promise<NotificationMessage | undefined> => {
  const { EventType } = await loadLocal()
  const { notification } = detail
  return type === EventType.PRESS && notification ? { data: notification.data } : undefined
}

/**
 * Calls the listener when the user presses one of the app's own notifications while it is in front.
 */
export const onNotificationPressed = (listener: Listener<NotificationMessage>) =>
  subscribeLater(
    loadLocal().then(({ default: local }) =>
      local.onForegroundEvent(async event => {
        const message = await getPressed(event)
        if (message) listener(message)
      }),
    ),
  )

/** Calls the listener when a press on any notification brings the running app to the front. */
export const onNotificationOpened = (listener: Listener<NotificationMessage>) => {
  void loadLocal().then(({ default: local }) =>
    local.onBackgroundEvent(async event => {
      const message = await getPressed(event)
      if (message) listener(message)
    }),
  )
  return subscribeToPushes(({ messaging, onNotificationOpenedApp }) =>
    onNotificationOpenedApp(messaging, listener),
  )
}

const readLaunchNotification = async (): Promise<NotificationMessage | undefined> => {
  const pushes = await loadPushes()
  const pushed = await pushes?.getInitialNotification(pushes.messaging)
  if (pushed) return pushed
  const { default: local } = await loadLocal()
  const shown = await local.getInitialNotification()
  return shown ? { data: shown.notification.data } : undefined
}

let launch: ReturnType<typeof readLaunchNotification> | undefined

const findLaunchNotification = () => {
  launch ??= readLaunchNotification()
  return launch
}

export const wasOpenedByNotification = async () => !!(await findLaunchNotification())

let isLaunchRead = false

/** Returns the notification that started the app. A second call returns undefined. */
export const getLaunchNotification = async () => {
  if (isLaunchRead) return undefined
  isLaunchRead = true
  return findLaunchNotification()
}

export const getPushPermission = async (): Promise<PushPermission> => {
  const { AuthorizationStatus, default: local } = await loadLocal()
  const { authorizationStatus } = await local.getNotificationSettings()
  if (authorizationStatus > AuthorizationStatus.DENIED) return "granted"
  if (Platform.OS === "ios" && authorizationStatus === AuthorizationStatus.NOT_DETERMINED)
    return "undetermined"
  // On Android the library only knows of questions that it has asked itself.
  const wasAsked =
    Platform.OS === "ios" || !HAS_QUESTION || (await keyValueStorage.getItem(ANSWERED_KEY))
  return wasAsked ? "denied" : "undetermined"
}

const askOnAndroid = async (): Promise<PushPermission> => {
  const before = await getPushPermission()
  if (!HAS_QUESTION) return before
  const { DENIED, GRANTED } = PermissionsAndroid.RESULTS
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS)
  // Closing the first question leaves no trace; a second refusal reads the same.
  if (answer !== GRANTED && answer !== DENIED) return before
  await keyValueStorage.setItem(ANSWERED_KEY, "true")
  return answer === GRANTED ? "granted" : "denied"
}

/**
 * Shows the system's question if that is still possible. Returns "undetermined" if the user closed
 * it without an answer.
 */
export const requestPushPermission = async (): Promise<PushPermission> => {
  if (Platform.OS === "android") return askOnAndroid()
  const { default: local } = await loadLocal()
  await local.requestPermission()
  return getPushPermission()
}

export const getPushToken = async () => {
  const pushes = await loadPushes()
  return pushes?.getToken(pushes.messaging)
}

export const onPushToken = (listener: Listener<string>) =>
  subscribeToPushes(({ messaging, onTokenRefresh }) => onTokenRefresh(messaging, listener))

/** Stops push messages to this device until a new token is requested. */
export const deletePushToken = async () => {
  const pushes = await loadPushes()
  await pushes?.deleteToken(pushes.messaging)
}

export const createNotificationChannel = async ({ id, name, isImportant }: NotificationChannel) => {
  const { AndroidImportance, AndroidVisibility, default: local } = await loadLocal()
  await local.createChannel({
    id,
    name,
    importance: isImportant ? AndroidImportance.HIGH : AndroidImportance.LOW,
    // Without a sound's name it is silent.
    sound: isImportant ? "default" : undefined,
    vibration: !!isImportant,
    visibility: AndroidVisibility.PUBLIC,
  })
}

/** Prefix of the ids of notifications that stay while the app is in front. */
const ONGOING = "ongoing-"

type VendorData = Record<string, string | number | object>

/** Drops empty values, which the vendor refuses. */
const toVendorData = (data: LocalNotification["data"] = {}) => {
  const kept: VendorData = {}
  for (const [key, value] of Object.entries(data))
    if (
      typeof value === "string" ||
      typeof value === "number" ||
      (value && typeof value === "object")
    )
      kept[key] = value
  return kept
}

const toVendorNotification = async ({
  title,
  body,
  data,
  channelId,
  isImportant,
  image,
  chronometer,
}: LocalNotification) => {
  const { AndroidImportance, AndroidStyle } = await loadLocal()
  return {
    ...(chronometer && { id: ONGOING + getUuid() }),
    title,
    body,
    data: toVendorData(data),
    android: {
      channelId,
      smallIcon: "notification_icon",
      importance: isImportant ? AndroidImportance.HIGH : AndroidImportance.LOW,
      pressAction: { id: chronometer?.pressId ?? "default", launchActivity: "default" },
      ...(image && { style: { type: AndroidStyle.BIGPICTURE, picture: image } as const }),
      ...(chronometer && {
        autoCancel: false,
        ongoing: true,
        showChronometer: true,
        timestamp: chronometer.since,
      }),
    },
    ios: {
      ...(image && { attachments: [{ url: image }] }),
      ...(isImportant
        ? { sound: "default" }
        : {
            interruptionLevel: "passive" as const,
            foregroundPresentationOptions: { sound: false, banner: false },
          }),
    },
  }
}

export const showNotification = async (notification: LocalNotification) => {
  const { default: local } = await loadLocal()
  return local.displayNotification(await toVendorNotification(notification))
}

export const scheduleNotification = async ({
  id,
  time,
  ...notification
}: ScheduledNotification) => {
  const { AlarmType, default: local, TriggerType } = await loadLocal()
  await local.createTriggerNotification(
    { ...(await toVendorNotification(notification)), id },
    {
      type: TriggerType.TIMESTAMP,
      timestamp: time,
      // Needs no permission for exact alarms, and still wakes a phone that lies on the table.
      alarmManager: { type: AlarmType.SET_AND_ALLOW_WHILE_IDLE },
    },
  )
}

export const getScheduledNotifications = async (): Promise<ShownNotification[]> => {
  const { default: local } = await loadLocal()
  const scheduled = await local.getTriggerNotifications()
  return scheduled.flatMap(({ notification: { id, data } }) =>
    id ? [{ id, data: data ?? {} }] : [],
  )
}

export const getShownNotifications = async (): Promise<ShownNotification[]> => {
  const { default: local } = await loadLocal()
  const shown = await local.getDisplayedNotifications()
  return shown.flatMap(({ id, notification }) =>
    id ? [{ id, data: notification.data ?? {} }] : [],
  )
}

export const cancelNotification = async (id: string) => {
  const { default: local } = await loadLocal()
  await local.cancelNotification(id)
}

/**
 * Removes the shown notifications and the number at the app's icon. Scheduled ones stay, and so do
 * those with a running chronometer.
 */
export const clearShownNotifications = async () => {
  const { default: local } = await loadLocal()
  const shown = await local.getDisplayedNotifications()
  const isOver = ({ id }: (typeof shown)[number]) => !id?.startsWith(ONGOING)
  if (shown.every(isOver)) await local.cancelDisplayedNotifications()
  // Android knows those of the push service by their tag.
  else
    for (const { id, notification } of shown.filter(isOver))
      if (id) await local.cancelDisplayedNotification(id, notification.android?.tag)
  await local.setBadgeCount(0)
}

/** Removes the shown and the scheduled notifications. */
export const cancelAllNotifications = async () => {
  const { default: local } = await loadLocal()
  await local.cancelAllNotifications()
  await local.setBadgeCount(0)
}
