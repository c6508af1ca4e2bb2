/*
 * Draws the pressable cell of a single day: its number, or a dash, with the caller's marks below.
 * It knows nothing of months or data; dimming and bold type follow from the flags it is given.
 */
import { memo, type ReactNode } from "react"
import { StyleSheet } from "react-native"
import { Pressable, type PressableProps } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"

export type DayItemProps = Omit<PressableProps, "children"> & {
  /** "YYYY-MM-DD" */
  day: string
  isToday?: boolean
  isWithinMonth?: boolean
  /** Shows a dash in place of the number. */
  isPlaceholder?: boolean
  children?: ReactNode
}

/**
 * Other props come after the defaults, so a caller can replace color, radius or feedback, while
 * `style` is merged last. The number is cut from the text: "2024-03-07" gives "07", shown as 7.
 */
const PlainDayItem = ({
  day,
  isToday,
  isWithinMonth = true,
  isPlaceholder,
  style,
  children,
  ...pressable
}: DayItemProps) => (
  <Pressable
    color="primary"
    radius="md"
    feedback="opacity"
    {...pressable}
    style={[styles.cell, !isWithinMonth && styles.outside, style]}
  >
    <Text font={isToday ? "bodyMdBold" : "bodyMd"} maxFontSizeMultiplier={NARROW_TEXT_SCALE}>
      {isPlaceholder ? "-" : Number(day.slice(8))}
    </Text>
    {children}
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { alignItems: "center" },
  outside: { opacity: 0.5 },
})

/** A day of a month calendar. */
export const DayItem = Object.assign(PlainDayItem, { Memo: memo(PlainDayItem) })
