/*
 * Imitates push messages and the notification list inside a browser page. Messages arrive over an
 * event stream that `getPushToken` opens; in front they go to the foreground listeners, otherwise
 * to the background handler and, with a title, into the list. The list lives in memory and is lost
 * on reload, while token, permission and schedule are kept in localStorage. A single timer shows
 * what is scheduled, and each change of the schedule sets it anew.
 */
import { getAppState } from "../device/appState"
import { getUuid } from "../identity/crypto"
import { PAGE_ORIGIN } from "../page/pageOrigin"
import { showBanner } from "./notificationBanner"
import type {
  LocalNotification,
  NotificationChannel,
  NotificationMessage,
  PushPermission,
  ScheduledNotification,
  ShownNotification,
} from "./notifications.types"

/**
 * The browser's stand-in for push service and notification list. Messages come from the local
 * services. `window.__notifications` is the user's hand: the list, a press, the answer to the
 * question for the permission.
 */

const TOKEN_KEY = "pushToken"
const PERMISSION_KEY = "pushPermission"

type Listener<Value> = (value: Value) => void

/**
 * A set holds the listeners, so one that is added twice is called once, and a single unsubscribe
 * removes it.
 */
const createEvent = <Value>() => {
  const listeners = new Set<Listener<Value>>()
  return {
    listen: (listener: Listener<Value>) => {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    tell: (value: Value) => {
      for (const listener of listeners) listener(value)
    },
  }
}

const foregroundMessage = createEvent<NotificationMessage>()
const pressed = createEvent<NotificationMessage>()
const opened = createEvent<NotificationMessage>()

export const onForegroundMessage = foregroundMessage.listen
export const onNotificationPressed = pressed.listen
export const onNotificationOpened = opened.listen
/** The stand-in's token changes only when it is deleted. */
export const onPushToken = (_: Listener<string>) => () => {}

/**
 * Does nothing until a handler is registered; a later one replaces it.
 */
let handleBackgroundMessage: (message: NotificationMessage) => Promise<void> = async () => {}

export const onBackgroundMessage = async (handler: typeof handleBackgroundMessage) => {
  handleBackgroundMessage = handler
}

interface Shown extends ShownNotification {
  title: string
  body: string
  chronometer?: LocalNotification["chronometer"]
  press: () => void
  remove: () => void
}

const shown = new Map<string, Shown>()

/**
 * A missing or unknown value counts as undetermined, so the question can still be asked.
 */
const readPermission = (): PushPermission => {
  const stored = localStorage.getItem(PERMISSION_KEY)
  return stored === "granted" || stored === "denied" ? stored : "undetermined"
}

const show = (
  { title, body = "", data = {}, isImportant, chronometer }: Omit<LocalNotification, "channelId">,
  tell: () => void,
) => {
  const id = getUuid()
  // Without permission nothing is listed, but the caller still gets an id.
  if (readPermission() !== "granted") return id
  const press = () => {
    // The entry goes before the listener is told; one with a chronometer stays in the list.
    if (!chronometer) shown.get(id)?.remove()
    tell()
  }
  // The banner hides itself after a while, but the entry stays in the list until it is pressed or
  // removed.
  const hideBanner = isImportant ? showBanner(title, body, press) : () => {}
  const remove = () => {
    hideBanner()
    shown.delete(id)
  }
  shown.set(id, { id, title, body, data, chronometer, press, remove })
  return id
}

const isInFront = () => getAppState() === "active"

const receive = (message: NotificationMessage) => {
  if (isInFront()) return foregroundMessage.tell(message)
  // Not awaited: the notification appears without waiting for the handler to finish.
  void handleBackgroundMessage(message)
  const { title, body } = message.notification ?? {}
  // Behind another window the system shows the message, not the app.
  if (title) show({ title, body }, () => opened.tell(message))
}

let stream: EventSource | undefined

const listenToServices = (token: string) => {
  // Closing the earlier stream keeps at most one open, so a message is not received twice.
  stream?.close()
  stream = new EventSource(`${PAGE_ORIGIN}/demo/push-events?token=${encodeURIComponent(token)}`)
  stream.onmessage = ({ data }) => receive(JSON.parse(data))
}

export const getPushToken = async () => {
  const token = localStorage.getItem(TOKEN_KEY) ?? getUuid()
  localStorage.setItem(TOKEN_KEY, token)
  // Later calls return the stored token and keep the running stream.
  if (!stream) listenToServices(token)
  return token
}

export const deletePushToken = async () => {
  stream?.close()
  // Must be unset, or the next `getPushToken` would make a new token without opening a stream for
  // it.
  stream = undefined
  localStorage.removeItem(TOKEN_KEY)
}

const launchMessage = new URLSearchParams(window.location.search).get("notification")
let isLaunchRead = false

export const wasOpenedByNotification = async () => !!launchMessage

/** Reads the message that started the app from the page's `notification` parameter, as JSON. */
export const getLaunchNotification = async (): Promise<NotificationMessage | undefined> => {
  if (isLaunchRead || !launchMessage) return undefined
  isLaunchRead = true
  return JSON.parse(launchMessage)
}

export const getPushPermission = async () => readPermission()

const hand = {
  /** How the user answers the system's question; "undetermined" closes it unanswered. */
  answer: "granted" as PushPermission,
  /** In ms, how long the user takes to answer. */
  answerDelay: 0,
  // Leaves out the two functions, so that the result is plain data.
  list: () => [...shown.values()].map(({ press, remove, ...notification }) => notification),
  /** The scheduled notifications with their times. */
  scheduled: () => readSchedule(),
  // Presses the first entry with this title, and does nothing if there is none.
  press: (title: string) => [...shown.values()].find(item => item.title === title)?.press(),
}

declare global {
  interface Window {
    __notifications: typeof hand
  }
}
window.__notifications = hand

export const requestPushPermission = async () => {
  // An answer that was given stands; only an open question is asked.
  if (readPermission() !== "undetermined") return readPermission()
  await new Promise(resolve => setTimeout(resolve, hand.answerDelay))
  // The answer is read after the delay, so it can still be changed during the wait. Storing
  // "undetermined" leaves the question open for the next request.
  localStorage.setItem(PERMISSION_KEY, hand.answer)
  return hand.answer
}

export const createNotificationChannel = async (_: NotificationChannel) => {}

export const showNotification = async (notification: LocalNotification) => {
  const { data } = notification
  // Whether the app is in front is decided at the press, not when the notification is shown.
  return show(notification, () => (isInFront() ? pressed : opened).tell({ data }))
}

export const getShownNotifications = async (): Promise<ShownNotification[]> =>
  [...shown.values()].map(({ id, data }) => ({ id, data }))

const SCHEDULED_KEY = "scheduledNotifications"
/**
 * One day, 86,400,000 ms. Browsers hold a timer's delay in 32 bits, about 24.8 days, and a longer
 * one would fire at once. For a notification 30 days ahead the timer fires daily, finds nothing
 * due and waits again.
 */
const LONGEST_WAIT = 24 * 3_600_000

const readSchedule = (): ScheduledNotification[] =>
  JSON.parse(localStorage.getItem(SCHEDULED_KEY) ?? "[]")

let alarm: ReturnType<typeof setTimeout> | undefined

const writeSchedule = (schedule: readonly ScheduledNotification[]) => {
  localStorage.setItem(SCHEDULED_KEY, JSON.stringify(schedule))
  waitForNext()
}

/** Shows scheduled notifications when they are due, as long as a page of the app is open. */
const showDue = () => {
  const schedule = readSchedule()
  const isDue = ({ time }: ScheduledNotification) => time <= Date.now()
  // The due ones leave the storage before they are shown, so the next timer can't show them again.
  writeSchedule(schedule.filter(item => !isDue(item)))
  for (const { id: _, time: __, ...notification } of schedule.filter(isDue))
    void showNotification(notification)
}

const waitForNext = () => {
  clearTimeout(alarm)
  const times = readSchedule().map(({ time }) => time - Date.now())
  // An overdue time gives a negative delay, which fires at once. With times 5,000 ms and
  // 90,000,000 ms ahead the timer waits 5,000 ms, then is set again for the rest.
  if (times.length) alarm = setTimeout(showDue, Math.min(...times, LONGEST_WAIT))
}
// Picks up what an earlier visit scheduled. It has to stay below `alarm` and the constants, which
// can't be read before their declaration.
waitForNext()

const withoutScheduled = (id: string) => readSchedule().filter(item => item.id !== id)

/**
 * Dropping the entry with the same id first makes this a replacement.
 */
export const scheduleNotification = async (notification: ScheduledNotification) =>
  writeSchedule([...withoutScheduled(notification.id), notification])

export const getScheduledNotifications = async (): Promise<ShownNotification[]> =>
  readSchedule().map(({ id, data = {} }) => ({ id, data }))

/**
 * The id may belong to a shown or a scheduled notification, so both are tried; an unknown id
 * changes nothing.
 */
export const cancelNotification = async (id: string) => {
  shown.get(id)?.remove()
  writeSchedule(withoutScheduled(id))
}

export const clearShownNotifications = async () => {
  for (const { chronometer, remove } of [...shown.values()]) if (!chronometer) remove()
}

export const cancelAllNotifications = async () => {
  // Writing an empty schedule also stops the timer.
  writeSchedule([])
  for (const { remove } of [...shown.values()]) remove()
}
