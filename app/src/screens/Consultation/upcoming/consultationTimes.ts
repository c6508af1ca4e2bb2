const MINUTE = 60_000

/** A call can be joined from five minutes before its start. */
export const checkIfActive = (start: Date, now = Date.now()) => now > start.getTime() - 5 * MINUTE

/** Whether there is still enough time before the consultation to cancel it. */
export const canCancel = (start: Date, now = Date.now()) => now < start.getTime() - 24 * 60 * MINUTE
