import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { formatNumber } from "@/domain/numbers"
import { capitalize } from "@/domain/text"

export const CANVAS_HEIGHT = 128
/** Half a line of text: the outer labels stand level with the edges of the canvas. */
const OVERHANG = 8
const STRIP_HEIGHT = CANVAS_HEIGHT + 2 * OVERHANG

const WEEKDAYS = ["SUNDAY", "MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY", "SATURDAY"]

/** The weekdays under the columns of a week. */
const XAxis = ({ width, dates }: { width: number; dates: readonly string[] }) => {
  const { t } = useTranslation()
  return (
    <Stack.Row width={width}>
      {dates.map(date => (
        <Text
          key={date}
          font="bodyXs"
          color="subtle"
          align="center"
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          grow
        >
          {capitalize(t(`COMMON.DAYS.SHORT.${WEEKDAYS[localDate(date).day()]}`))}
        </Text>
      ))}
    </Stack.Row>
  )
}

/** The scale of a line, from the lowest label at the bottom to the highest at the top. */
const YAxis = ({ labels, unit }: { labels: readonly number[]; unit: string }) => (
  <Stack.Row height={STRIP_HEIGHT} marginVertical={-OVERHANG}>
    <View style={styles.unitBand}>
      <Text
        font="bodyXs"
        color="subtle"
        align="center"
        maxFontSizeMultiplier={1}
        style={styles.unit}
      >
        {unit}
      </Text>
    </View>
    <View style={styles.labels}>
      {labels.map(label => (
        <Text
          key={label}
          font="bodyXs"
          color="subtle"
          align="center"
          maxFontSizeMultiplier={1}
          style={styles.label}
        >
          {formatNumber(label)}
        </Text>
      ))}
    </View>
  </Stack.Row>
)

export const Axis = { X: XAxis, Y: YAxis }

const styles = StyleSheet.create({
  unitBand: { width: 16, alignItems: "center", justifyContent: "center" },
  unit: { width: STRIP_HEIGHT, transform: [{ rotate: "-90deg" }] },
  labels: { width: 24, flexDirection: "column-reverse", justifyContent: "space-between" },
  label: { lineHeight: 2 * OVERHANG },
})
