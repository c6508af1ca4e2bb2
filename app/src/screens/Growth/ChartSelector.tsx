import { useTranslation } from "react-i18next"

import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"

import { DISPLAYED_CHART, type DisplayedChart, GROWTH_KINDS } from "./growthKinds"

interface ChartSelectorProps {
  selectedChart: DisplayedChart
  onChartPress: (chart: DisplayedChart) => void
}

/** Chooses the kind of measure that the page shows. */
export const ChartSelector = ({ selectedChart, onChartPress }: ChartSelectorProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH" })
  return (
    <Stack.Row gap={4} role="tablist">
      {Object.values(DISPLAYED_CHART).map(chart => {
        const isSelected = chart === selectedChart
        return (
          <Pressable
            key={chart}
            role="tab"
            aria-selected={isSelected}
            grow
            align="center"
            justify="center"
            minHeight={44}
            paddingHorizontal={8}
            radius="round"
            accent="lilac"
            color={isSelected ? "accentPrimaryHeavyContrast" : undefined}
            onPress={() => onChartPress(chart)}
          >
            <Text
              font="bodyMdBold"
              align="center"
              maxFontSizeMultiplier={NARROW_TEXT_SCALE}
              accent="lilac"
              color={isSelected ? "primaryInverse" : "accentPrimary"}
            >
              {t(GROWTH_KINDS[chart].text)}
            </Text>
          </Pressable>
        )
      })}
    </Stack.Row>
  )
}
