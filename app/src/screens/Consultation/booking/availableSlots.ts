import type { ConsultationSlot } from "@/api/consultations"
import { getTimeText } from "@/domain/clockTime"
import { getDayText } from "@/domain/dates"
import { getZoneName } from "@/domain/practiceTime"

/** The slots by the day on which they start here; each start counts once. */
export const getAvailableSlotsData = (slots: readonly ConsultationSlot[]) => {
  const days = new Map<string, ConsultationSlot[]>()
  for (const slot of slots) {
    if (Number.isNaN(slot.startDate.getTime())) continue
    const day = getDayText(slot.startDate)
    const known = days.get(day) ?? []
    days.set(day, known)
    const isKnown = known.some(({ startDate }) => startDate.getTime() === slot.startDate.getTime())
    if (!isKnown) known.push(slot)
  }
  return days
}

/**
 * The times on a day's buttons. When the clocks go back an hour comes twice: its times then name
 * their zone.
 */
export const getSlotLabels = (slots: readonly ConsultationSlot[]) => {
  const times = slots.map(({ startDate }) => getTimeText(startDate))
  return times.map((time, index) =>
    times.indexOf(time) === times.lastIndexOf(time)
      ? time
      : `${time} ${getZoneName(slots[index].startDate)}`,
  )
}
