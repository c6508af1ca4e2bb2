export interface ContractionEntry {
  /** ISO text in UTC */
  date: string
  durationSeconds: number
  /** 0 to 10 */
  painLevel: number
}

/** One series of contractions, oldest first. */
export interface ContractionSession {
  id: number | string
  pregnancyId: number
  date: string
  contractions: ContractionEntry[]
}
