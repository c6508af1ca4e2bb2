/*
 * Checks days, times and the time window that a list request can ask for. The window arrives as
 * JSON text in the query's filter and leaves readWindow as milliseconds, with infinite bounds
 * where none was given.
 */
import { z } from "zod"
import type { Window } from "./recordList.ts"

export const day = z.string().date("Expected a day such as 2026-03-01.")

const INSTANT = "Expected a time such as 2026-03-01T08:30:00.000Z."
export const instant = z
  .string()
  .datetime({ offset: true, message: INSTANT })
  // Refuses offsets that have the right form but don't exist.
  .refine(text => !Number.isNaN(Date.parse(text)), INSTANT)

const bound = z.union([day, instant], {
  errorMap: () => ({ message: "Expected a day or an ISO 8601 time." }),
})

const filterText = z.string().transform((text, context): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    // Reported as an issue, bad JSON fails like other invalid input instead of throwing a
    // SyntaxError.
    context.addIssue({ code: "custom", message: "Expected JSON." })
    return z.NEVER
  }
})

const windowQuery = z.object({
  filter: filterText.pipe(
    z
      .object({
        start: bound.optional(),
        end: bound.optional(),
        order: z.enum(["ASC", "DESC"]).default("DESC"),
      })
      .strict(),
  ),
})

/** Reads the requested window from a query, as plain numbers. */
export const readWindow = (query: unknown): Window => {
  // A day counts as midnight UTC, so an end of 2026-03-01 leaves out what happened later that day.
  const { start, end, order } = windowQuery.parse(query).filter
  return {
    start: start ? Date.parse(start) : Number.NEGATIVE_INFINITY,
    end: end ? Date.parse(end) : Number.POSITIVE_INFINITY,
    order,
  }
}
