/*
 * Draws one past measure as a pressable card: the day with an optional label under it, then the
 * optional change, the value and an edit icon. `MeasureText` picks the unit system for the value,
 * whereas the change arrives as finished text and is shown as it is.
 */
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"
import type { MetricUnit } from "@/domain/units"

import { MeasureText } from "./MeasureText"

/** The change since an earlier measure. */
export const MeasureTag = ({ label }: { label: string }) => (
  <Stack
    accent="lilac"
    color="accentPrimaryHeavyContrast"
    radius="round"
    paddingHorizontal={8}
    paddingVertical={4}
  >
    <Text font="bodySm" color="primaryInverse">
      {label}
    </Text>
  </Stack>
)

interface MeasureRecapProps {
  /**
   * Given in `unit`, so metric even when it is shown in imperial units. Kilograms get up to two
   * decimals, imperial figures none.
   */
  value: number
  unit: MetricUnit
  date: string
  /**
   * Has to be in the user's system already, as nothing here converts it. When it is absent or
   * empty, no tag is drawn.
   */
  delta?: string
  /** The age or the week of pregnancy on that day. */
  label?: string
  onPress: () => void
}

/** A measure in a history. A press lets the user change it. */
export const MeasureRecap = ({ value, unit, date, delta, label, onPress }: MeasureRecapProps) => (
  <Card direction="row" align="center" gap={8} padding={16} role="button" onPress={onPress}>
    <Stack grow gap={4} style={{ flexShrink: 1 }}>
      <Text>{capitalize(localDate(date).format("ddd D MMM YYYY"))}</Text>
      {label ? (
        <Text font="bodySm" color="secondary">
          {label}
        </Text>
      ) : null}
    </Stack>
    {delta ? <MeasureTag label={delta} /> : null}
    <MeasureText
      value={value}
      unit={unit}
      font="h4"
      unitFont="bodyMd"
      fractionDigits={unit === "kg" ? 2 : 1}
      imperialFractionDigits={0}
    />
    <Icon name="edit" color="secondary" />
  </Card>
)
