import type { TFunction } from "i18next"
import { useEffect } from "react"
import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { JOURNALING_NOTIFICATIONS_TYPE } from "@/navigation/notificationRedirection"
import {
  cancelNotification,
  createNotificationChannel,
  getShownNotifications,
  showNotification,
} from "@/platform/notifications/notifications"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppSelector, useAppStore } from "@/store/hooks"
import type { AppStore, RootState } from "@/store/store"

/** The notification that shows a running chronometer of one kind. */
export interface TrackerTimerNotification {
  /** The notification's subtype, which decides the screen that a press opens. */
  subtype: string
  /** Prefix of the ids of its channels and presses. */
  name: string
  /** The key below which its texts NAME and TITLE stand. */
  texts: string
  /**
   * The time, in ms since 1970, from which a child's chronometer counts; undefined unless it runs.
   */
  getStart: (state: RootState, childId: number) => number | undefined
}

const PAUSE = 1000

/** The running chronometers by child id. */
const getStarts = ({ getStart }: TrackerTimerNotification, state: RootState) => {
  const starts: Record<string, number> = {}
  for (const { id } of state.user.data.kids ?? []) {
    const start = getStart(state, id)
    if (start !== undefined) starts[id] = start
  }
  return starts
}

export const sendTimerNotification = async (
  { subtype, name, texts }: TrackerTimerNotification,
  { id, firstName }: Pick<Kid, "id" | "firstName">,
  startTime: number,
  t: TFunction,
) => {
  const channelId = `${name}_${id}`
  await createNotificationChannel({
    id: channelId,
    name: t(`${texts}.NAME`, { name: firstName }),
  })
  return showNotification({
    channelId,
    title: t(`${texts}.TITLE`, { name: firstName }),
    body: "",
    data: { childId: id, type: JOURNALING_NOTIFICATIONS_TYPE, subtype, startTime },
    chronometer: { since: startTime, pressId: `${name}_press` },
  })
}

/** Shows a notification for each running chronometer and removes all others. */
const reconcile = async (kind: TrackerTimerNotification, store: AppStore, t: TFunction) => {
  const state = store.getState()
  const missing = getStarts(kind, state)
  for (const { id, data } of await getShownNotifications()) {
    if (data.type !== JOURNALING_NOTIFICATIONS_TYPE || data.subtype !== kind.subtype) continue
    const childId = String(data.childId)
    // Switching sides takes a moment; a new start differs by more.
    if (Math.abs(missing[childId] - Number(data.startTime)) < PAUSE) delete missing[childId]
    else await cancelNotification(id)
  }
  for (const child of state.user.data.kids ?? [])
    if (missing[child.id]) await sendTimerNotification(kind, child, missing[child.id], t)
}

const waiting: Record<string, ReturnType<typeof setTimeout>> = {}
let lastRun: Promise<unknown> = Promise.resolve()

/** Runs one after the other, as two at once would show two notifications for a child. */
const schedule = (kind: TrackerTimerNotification, store: AppStore, t: TFunction) => {
  clearTimeout(waiting[kind.subtype])
  waiting[kind.subtype] = setTimeout(() => {
    lastRun = lastRun.then(() => reconcile(kind, store, t)).catch(captureException)
  }, PAUSE)
}

/** Keeps the notifications up to date while the tracker's screen is open. */
export const useTimerNotifications = (kind: TrackerTimerNotification) => {
  const { t } = useTranslation()
  const store = useAppStore()
  // As text, so that it only changes with a start or a pause, not with every tick.
  const starts = useAppSelector(state => JSON.stringify(getStarts(kind, state)))
  // The user may have swiped the notification away meanwhile.
  const isInFront = useAppSelector(({ appState }) => appState.current === "active")

  // biome-ignore lint/correctness/useExhaustiveDependencies: a run reads the starts itself
  useEffect(() => {
    // Runs even if the screen has closed meanwhile, as after a save.
    if (isInFront) schedule(kind, store, t)
  }, [kind, store, t, starts, isInFront])
}
