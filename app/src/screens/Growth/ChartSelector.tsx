/*
 * Renders a row of tabs, one for each displayed chart. The selection belongs to the parent: a
 * press reports the chart through onChartPress, and the highlight moves when selectedChart comes
 * back changed.
 */
import { useTranslation } from "react-i18next"

import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { fitWords } from "@/design/titleFont"
import { DEVICE_CONSTANTS, NARROW_TEXT_SCALE } from "@/design/tokens"

import { DISPLAYED_CHART, type DisplayedChart, GROWTH_KINDS } from "./growthKinds"

interface ChartSelectorProps {
  selectedChart: DisplayedChart
  onChartPress: (chart: DisplayedChart) => void
}

/**
 * Width for the text of one tab, assuming three in the row. The final 8 is the tab's horizontal
 * padding of 4 on both sides; a screen of 400 gives 360 / 3 - 8 = 112. It is computed once at load
 * and has to follow changes to the padding or the number of charts.
 */
const LABEL_WIDTH = (DEVICE_CONSTANTS.SCREEN_WIDTH - 40) / 3 - 8

/** Chooses the kind of measure that the page shows. */
export const ChartSelector = ({ selectedChart, onChartPress }: ChartSelectorProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH" })
  return (
    <Stack.Row gap={4} role="tablist">
      {Object.values(DISPLAYED_CHART).map(chart => {
        const isSelected = chart === selectedChart
        // Translated before rendering because fitWords needs the finished words to choose between
        // the two fonts.
        const label = t(GROWTH_KINDS[chart].text)
        return (
          <Pressable
            key={chart}
            role="tab"
            aria-selected={isSelected}
            grow
            align="center"
            justify="center"
            minHeight={44}
            paddingHorizontal={4}
            radius="round"
            accent="lilac"
            color={isSelected ? "accentPrimaryHeavyContrast" : undefined}
            onPress={() => onChartPress(chart)}
          >
            <Text
              font={fitWords(label, LABEL_WIDTH, "bodyMdBold", "bodySmBold")}
              align="center"
              maxFontSizeMultiplier={NARROW_TEXT_SCALE}
              accent="lilac"
              color={isSelected ? "primaryInverse" : "accentPrimary"}
            >
              {label}
            </Text>
          </Pressable>
        )
      })}
    </Stack.Row>
  )
}
