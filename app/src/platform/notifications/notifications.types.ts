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
  /** Makes a sound and slides in over the screen; the others wait in the list, silent. */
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
  /** For what is still going on: counts up from `since` (in ms), and stays when pressed. */
  chronometer?: { since: number; pressId: string }
}

export interface ShownNotification {
  id: string
  data: Record<string, unknown>
}

/** Shown later, also when the app is closed by then. */
export interface ScheduledNotification extends Omit<LocalNotification, "chronometer"> {
  /** Another one with the same id takes its place. */
  id: string
  /** In ms since 1970. */
  time: number
}
