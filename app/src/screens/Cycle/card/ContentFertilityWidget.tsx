/*
 * Puts the circle beside two lines of text, with a legend and a closing line below where they
 * apply. The texts come from getMainCardInfo, or are dashes for an example, and are worked out
 * again when the day changes. The circle gets the same cycle and placeholder flag, so that both
 * halves show the same state.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import { FERTILITY_BASE_COLOR, OVULATION_COLOR } from "@/design/cycleColors"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { type CycleData, type CyclePreferences, CyclePreferencesMode } from "@/domain/cycle"
import { getMainCardInfo, type MainCardInfo, type MainCardInfoLine } from "@/domain/cycleCard"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { CircleFertility } from "./CircleFertility"

const WIDGET = "TOOLS.HOME.WIDGETS.FERTILITY"
/**
 * Stands in while the preferences or the cycle are absent. It is an object and so truthy: the row
 * of the ovulation is still drawn, with its pictogram but without text.
 */
const NO_LINE: MainCardInfoLine = { value: "", label: "" }

/**
 * The colours have to match those that CircleFertility gives its arcs. Each label is both the
 * React key and the end of a translation key.
 */
const LEGEND = [
  { label: "MENSTRUATION", color: colorTokens.surface.danger },
  { label: "FERTILE_DAYS", color: FERTILITY_BASE_COLOR },
  { label: "OVULATION", color: OVULATION_COLOR },
]

/**
 * The label stands above the value and may take two lines.
 */
const Info = ({ pictogram, line }: { pictogram: PictogramName; line: MainCardInfoLine }) => (
  <Stack.Row gap={8} align="center">
    <Pictogram name={pictogram} />
    <Stack grow>
      <Text font="bodySm" color="secondary" numberOfLines={2}>
        {line.label}
      </Text>
      <Text font="h4">{line.value}</Text>
    </Stack>
  </Stack.Row>
)

const CaptionItem = ({ color, label }: { color: string; label: string }) => (
  <Stack.Row gap={4} align="center">
    <Stack width={12} height={12} radius="round" style={{ backgroundColor: color }} />
    <Text font="bodyXs" color="secondary" numberOfLines={1}>
      {label}
    </Text>
  </Stack.Row>
)

interface ContentFertilityWidgetProps {
  preferences?: CyclePreferences | null
  lastCycle?: CycleData
  displayPerfectDay?: boolean
  /** Of the circle's track. */
  circleColor?: string
  /** Shows an example without values. */
  placeholder?: boolean
}

/** How the cycle stands today: the circle, the next period and the next ovulation. */
export const ContentFertilityWidget = ({
  preferences,
  lastCycle,
  displayPerfectDay = true,
  circleColor,
  placeholder = false,
}: ContentFertilityWidgetProps) => {
  const { t } = useTranslation()
  const today = useRefreshEveryDay()

  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts count from today
  const info = useMemo((): MainCardInfo => {
    // This comes before the check of the data, so an example shows dashes even if preferences and
    // a cycle are passed.
    if (placeholder) {
      const getEmptyLine = (label: string) => ({
        value: "--",
        label: t(`${WIDGET}.INFO_CARD.${label}`),
      })
      // The empty label keeps the closing line away, even where displayPerfectDay is true.
      return {
        menstruation: getEmptyLine("MENSTRUATION.PERIOD_NEXT"),
        ovulation: getEmptyLine("OVULATION.NEXT"),
        label: "",
      }
    }
    // Both are needed. With only one of them the card keeps its layout, but its lines are empty.
    return preferences && lastCycle
      ? getMainCardInfo(lastCycle, preferences, t)
      : { menstruation: NO_LINE, ovulation: NO_LINE, label: "" }
  }, [placeholder, preferences, lastCycle, t, today])

  // Without preferences the legend is shown too, which an example relies on, as its circle has the
  // arcs of all three colours. In another mode than prediction the circle leaves out the fertile
  // days and the ovulation, so the legend goes as well.
  const hasLegend = !preferences || preferences.mode === CyclePreferencesMode.PREDICTION
  return (
    <Stack gap={16}>
      <Stack.Row gap={16} align="center" justify="center" wrap>
        <CircleFertility
          cycleData={lastCycle}
          preference={preferences?.mode ?? CyclePreferencesMode.MANUAL}
          strokeColor={circleColor}
          placeholder={placeholder}
        />
        <Stack gap={8} style={styles.info}>
          <Info pictogram="Drop" line={info.menstruation} />
          {info.ovulation && <Info pictogram="EggCell" line={info.ovulation} />}
        </Stack>
      </Stack.Row>
      {hasLegend && (
        <Stack.Row justify="space-between" gap={8}>
          {LEGEND.map(({ label, color }) => (
            <CaptionItem key={label} color={color} label={t(`${WIDGET}.LEGEND.${label}`)} />
          ))}
        </Stack.Row>
      )}
      {displayPerfectDay && !!info.label && (
        <Text font="bodySm" color="secondary" align="center" numberOfLines={1}>
          {info.label}
        </Text>
      )}
    </Stack>
  )
}

const styles = StyleSheet.create({
  // Where the circle leaves less, as on the narrowest phones, the lines stand below it.
  info: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
})
