import type { ConsultationSlot } from "@/api/consultations"
import { getTimeText } from "@/domain/clockTime"
import { getDayText } from "@/domain/dates"
import { getZoneName } from "@/domain/practiceTime"

/** Groups slots by their local day. Slots with the same start count once. */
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
 * The labels of a day's slots. When clocks go back, the times of the hour that comes twice include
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
