import { useMemo } from "react"

import { THERAPY_TRIGGER, type TherapyDetail, type TherapySession } from "@/api/therapyRecords"
import { addUnit, getDayText, localDate, utcDate } from "@/domain/dates"
import { useSelectYoungestChild } from "@/store/slices/user"

import { FINISHED } from "./sessions/chapterProgress"

export interface DashboardSession extends TherapySession {
  /** The day on which it opens: "YYYY-MM-DD". */
  unlockDate: string | null
  current: boolean
}

interface Reference {
  /** The day from which the sessions are counted. */
  referenceDate: string | null
  /** By the calendar, from 0; it can lie before the first session and after the last one. */
  currentSessionIndex: number | null
}

type Days = number | null | undefined
const NO_REFERENCE: Reference = { referenceDate: null, currentSessionIndex: null }

/** Whole days since a day, toward zero. Days count, not hours: one of 23 hours is a day, too. */
const getDaysSince = (day: string) => {
  const days = utcDate(getDayText()).diff(utcDate(day), "day")
  return days < 0 ? days + 1 : days
}

/** Sessions open at midnight where the user is, whatever the hour of the reference. */
export const getCurrentSessionIndex = (referenceDate: string, daysBetweenSessions: Days) =>
  daysBetweenSessions
    ? Math.floor(getDaysSince(getDayText(referenceDate)) / daysBetweenSessions)
    : null

export const getDefaultReferenceDate = (
  startDate: string | null | undefined,
  daysBetweenSessions: Days,
): Reference => {
  if (!startDate) return NO_REFERENCE
  const referenceDate = getDayText(startDate)
  const currentSessionIndex = getCurrentSessionIndex(referenceDate, daysBetweenSessions)
  return { referenceDate, currentSessionIndex }
}

export const getChildReferenceDate = getDefaultReferenceDate

type Schedule = Pick<TherapyDetail, "trigger" | "startDate" | "daysBetweenSessions">

/** From which day the sessions of a programme are counted, and which one it is now. */
export const useGetReferenceDate = (detail?: Schedule): Reference => {
  const birthDay = useSelectYoungestChild()?.birthDay
  const { trigger, startDate, daysBetweenSessions } = detail ?? {}
  return useMemo(() => {
    if (!trigger) return NO_REFERENCE
    const isFromBirth = trigger === THERAPY_TRIGGER.NEW_BORN
    return getDefaultReferenceDate(isFromBirth ? birthDay : startDate, daysBetweenSessions)
  }, [trigger, startDate, daysBetweenSessions, birthDay])
}

/**
 * The place of the session that it is time for. Once the time of the last one is over, whoever is
 * late goes on with the first that isn't complete, until the last one is.
 */
const getCurrentIndex = (sessions: readonly TherapySession[], byCalendar: number | null) => {
  if (byCalendar === null || byCalendar < sessions.length) return byCalendar
  const isOpen = ({ progress }: TherapySession) => progress <= FINISHED
  const last = sessions.length - 1
  return sessions.slice(last).some(isOpen) ? sessions.findIndex(isOpen) : last
}

export const scheduleSessions = (
  sessions: readonly TherapySession[],
  { referenceDate, currentSessionIndex }: Reference,
  daysBetweenSessions: Days,
): DashboardSession[] => {
  const currentIndex = getCurrentIndex(sessions, currentSessionIndex)
  return sessions.map((session, index) => ({
    ...session,
    unlockDate:
      referenceDate &&
      getDayText(addUnit(referenceDate, index * (daysBetweenSessions ?? 0), "day")),
    current: index === currentIndex,
  }))
}

export const isUnlocked = ({ unlockDate }: Pick<DashboardSession, "unlockDate">) =>
  !unlockDate || localDate().isAfter(localDate(unlockDate))
