import type { CalendarEvent, CalendarResult } from "./calendar.types"

// The newer interface can only open a given calendar's own editor.
const load = () => import("expo-calendar/legacy")

export const requestCalendarPermission = async () => {
  const { getCalendarPermissionsAsync, requestCalendarPermissionsAsync } = await load()
  const known = await getCalendarPermissionsAsync()
  return known.granted || (await requestCalendarPermissionsAsync()).granted
}

/** Opens the system's editor with a new event, and waits until the user has left it. */
export const openEventEditor = async (event: CalendarEvent): Promise<CalendarResult> => {
  const { createEventInCalendarAsync } = await load()
  return createEventInCalendarAsync(event, { startNewActivityTask: false })
}
