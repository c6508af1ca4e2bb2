/*
 * Draws a ring in SVG with the day number in its middle. The positions come from getCycleCircle as
 * fractions of the circle, and getArcPath and getPoint turn them into coordinates. Later shapes
 * cover earlier ones, so the order is track, period, fertile days, ovulation and at last the mark
 * of today.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { FERTILITY_BASE_COLOR, OVULATION_COLOR } from "@/design/cycleColors"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { differenceInDays } from "@/domain/calendarDays"
import { type CycleData, CyclePreferencesMode } from "@/domain/cycle"
import { capitalize } from "@/domain/text"
import { Circle, Path, Svg } from "@/platform/media/svg"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { type Arc, getArcPath, getCycleCircle, getPoint, TRACK } from "./circle"

interface CircleFertilityProps {
  cycleData?: CycleData
  preference: CyclePreferencesMode
  size?: number
  smallCircleRadius?: number
  strokeWidth?: number
  /** Of the track; the mark of today stands out from the arcs by it. */
  strokeColor?: string
  /** Draws an example, without a day. */
  placeholder?: boolean
}

/** The cycle as a circle, with its period, its fertile days and the place of today. */
export const CircleFertility = ({
  cycleData,
  preference,
  size = 128,
  smallCircleRadius = 8,
  strokeWidth = 8,
  strokeColor = colorTokens.surface.secondary,
  placeholder = false,
}: CircleFertilityProps) => {
  const { t } = useTranslation()
  const today = useRefreshEveryDay()
  // The view is wider than the ring so that the mark fits. By default it is 128 + 2 * 8 = 144
  // wide, with the centre at 72 and a radius of 64 - 4 = 60; the outer disc of the mark has a
  // radius of 12 and just reaches the edge, as 60 + 12 = 72.
  const side = size + 2 * smallCircleRadius
  const circle = { center: side / 2, radius: size / 2 - strokeWidth / 2 }
  // An example never mixes with real data: a given cycle is dropped, so getCycleCircle falls back
  // to its own and the day reads "--".
  const cycle = placeholder ? undefined : cycleData
  const shown = placeholder || cycle ? getCycleCircle(cycle, today) : undefined
  const isPredicted = placeholder || preference === CyclePreferencesMode.PREDICTION
  // Without a cycle or an example only the track is drawn, with the mark at the top.
  const place = getPoint(circle, shown?.today ?? 0)

  const draw = (arc: Arc, color: string) => (
    <Path
      key={`${color} ${arc[0]}`}
      d={getArcPath(circle, arc)}
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      fill="none"
    />
  )

  return (
    <View style={{ width: side, height: side }}>
      <Svg width={side} height={side} aria-hidden>
        {draw(TRACK, strokeColor)}
        {shown && draw(shown.period, colorTokens.surface.danger)}
        {shown && isPredicted && shown.fertile.map(arc => draw(arc, FERTILITY_BASE_COLOR))}
        {shown && isPredicted && shown.ovulation.map(arc => draw(arc, OVULATION_COLOR))}
        <Circle cx={place.x} cy={place.y} r={smallCircleRadius + 4} fill={strokeColor} />
        <Circle cx={place.x} cy={place.y} r={smallCircleRadius} fill={colorTokens.content.subtle} />
      </Svg>
      <View style={styles.center}>
        <Text font="bodyXs" color="secondary">
          {capitalize(t("COMMON.DAY"))}
        </Text>
        <Text font="h1">{cycle ? differenceInDays(cycle.startDate, today) + 1 : "--"}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  center: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
})
