export interface CalendarEvent {
  title: string
  /** ISO texts. */
  startDate: string
  endDate: string
}

export interface CalendarResult {
  /** Android only ever says "done". */
  action: "done" | "saved" | "canceled" | "deleted"
  /** Of the event that was stored, where the system tells. */
  id?: string | null
}
