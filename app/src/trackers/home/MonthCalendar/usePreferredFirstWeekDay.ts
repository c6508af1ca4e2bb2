/*
 * Turns the device's first weekday into a number counted from 0 for Sunday, or Monday if none is
 * given.
 */
import type { Weekday } from "@/domain/calendarDays"
import { useDeviceCalendar } from "@/store/localeHooks"

const MONDAY: Weekday = 1

export const usePreferredFirstWeekDay = () => {
  // The device counts from 1 for Sunday.
  const firstWeekday = useDeviceCalendar()?.firstWeekday
  return firstWeekday ? ((firstWeekday - 1) as Weekday) : MONDAY
}
