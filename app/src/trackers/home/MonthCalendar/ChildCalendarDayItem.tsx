import { memo } from "react"
import { isSameCell } from "./isSameCell"
import { SplitCalendarDayItem, type SplitCalendarDayItemProps } from "./SplitCalendarDayItem"

export interface AgeLabel {
  value: number
  unit: string
  /** The age for a screen reader, whole. */
  words?: string
}

export type ChildCalendarDayItemProps = SplitCalendarDayItemProps & {
  /** Set on the day on which the child turns a month or a year older. */
  ageLabel?: AgeLabel
}

const ChildDayItem = ({ ageLabel, ...cell }: ChildCalendarDayItemProps) => (
  <SplitCalendarDayItem
    topLabel={ageLabel?.value}
    topUnit={ageLabel?.unit}
    topLabelAccent="mandarin"
    pictogramAccent="mandarin"
    selectedAccent="mandarin"
    {...cell}
  />
)

export const ChildCalendarDayItem = Object.assign(ChildDayItem, {
  Memo: memo(ChildDayItem, isSameCell),
})
