export interface CalendarEvent {
  title: string
  /** ISO texts. */
  startDate: string
  endDate: string
}

export interface CalendarResult {
  /** Android only ever says "done". */
  action: "done" | "saved" | "canceled" | "deleted"
  /** The id of the stored event, if the system tells it. */
  id?: string | null
}
