/** "undetermined": the user has not answered the system's question yet. */
export type PushPermission = "granted" | "denied" | "undetermined"

/** A message of the push service, or a notification that the app has shown itself. */
export interface NotificationMessage {
  messageId?: string
  notification?: { title?: string; body?: string }
  data?: Record<string, unknown>
}

export interface NotificationChannel {
  id: string
  name: string
  /** Makes a sound and shows a banner. Other notifications are silent. */
  isImportant?: boolean
}

export interface LocalNotification {
  title: string
  body?: string
  data?: Record<string, unknown>
  channelId: string
  isImportant?: boolean
  /** Address of a large picture. */
  image?: string
  /**
   * Shows a running clock that counts from `since` (in ms). Such a notification stays when it is
   * pressed.
   */
  chronometer?: { since: number; pressId: string }
}

export interface ShownNotification {
  id: string
  data: Record<string, unknown>
}

/** A notification that is shown later, even if the app is closed by then. */
export interface ScheduledNotification extends Omit<LocalNotification, "chronometer"> {
  /** Scheduling another one with the same id replaces it. */
  id: string
  /** In ms since 1970. */
  time: number
}
