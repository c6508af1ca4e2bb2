/*
 * Builds the four symptom slides: an introduction, the number of symptoms inside growing circles,
 * a podium of the top three, and a comparison in front of a globe. The names of symptoms come from
 * one shared hook, and the entrances follow the playback clock through staggered windows. The
 * podium and comparison slides also handle absent data: they keep their layout, fill it with an
 * empty podium or dashes, and add a lock with a message.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"
import Animated from "react-native-reanimated"

import type { PregnancyWrap } from "@/api/pregnancyWrap"
import type { SurfaceColor } from "@/design/colors"
import { getGround } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { uncapitalize } from "@/domain/text"
import { Path, Svg } from "@/platform/media/svg"

import { Story } from "../../Stories/player/Story"
import { CountFigure } from "../kit/CountFigure"
import { type AnimationWindow, stagger, useScaleInBounceAnimation } from "../kit/motion"
import { EmptyPodium, Podium } from "../kit/Podium"
import { Wipe } from "../kit/Reveal"
import { SectionIntro } from "../kit/SectionIntro"
import { SlideHeader } from "../kit/SlideHeader"
import { StoryLock } from "../kit/StoryLock"
import { StoryPillText, StoryPillTightText } from "../kit/StoryPill"
import { BELOW_HEADER } from "../kit/slideSizes"
import { TextScale } from "../kit/TextScale"
import { WrapSlide } from "../kit/WrapSlide"
import { useItemName } from "../useItemName"

const PREFIX = { keyPrefix: "WRAP.PREGNANCY.SYMPTOMS" }
/**
 * The circles, the statement and the legal note are all filled with this colour, so they cover
 * what lies behind them. The cast means that the compiler does not check the returned value.
 */
const GROUND = getGround("sea") as SurfaceColor

export const PregnancyWrapStorySymptomIntro = () => {
  const { t } = useTranslation("translation", PREFIX)
  return (
    <SectionIntro
      accent="sea"
      title={t("INTRO.TITLE")}
      label={t("INTRO.SUBTITLE")}
      next={t("INTRO.CTA")}
      icon="target"
    />
  )
}

/**
 * Windows 0 to 2 go to the circles, from the smallest to the largest, and window 3 to the pill
 * with the label.
 */
const countWindow = stagger({ durations: [1000, 1000, 1000, 500], overlapRatio: 0.66 })
/**
 * Diameters relative to the smallest circle. The largest share is also the divisor in the size, so
 * the two must change together: a size of 220 gives circles of 100, 160 and 220.
 */
const RING_SHARES = [1, 1.6, 2.2]

/**
 * Each circle is centred in a layer that fills the whole figure, which makes the circles
 * concentric whatever their size.
 */
const Circle = ({ size, config }: { size: number; config: AnimationWindow }) => {
  const { elapsedMs } = Story.usePlayback()
  const look = useScaleInBounceAnimation({ elapsedMs, config: { ...config, overshootRatio: 2 } })
  const box = { width: size, height: size, borderRadius: size / 2 }
  return (
    <View style={[StyleSheet.absoluteFill, styles.centered]}>
      <Animated.View style={[styles.ring, box, look]} />
    </View>
  )
}

/**
 * The shares are drawn in reverse because later siblings lie on top, and a large filled circle
 * drawn last would cover the others. The window index is reversed back, so the smallest circle
 * still appears first. `toReversed` makes a copy, whereas `reverse` would flip the shared constant
 * on each render.
 */
const CountCircles = ({ count, label }: { count: number; label: string }) => {
  const { elapsedMs } = Story.usePlayback()
  const pill = useScaleInBounceAnimation({ elapsedMs, config: countWindow(3) })
  return (
    <CountFigure
      figure={String(count)}
      label={<StoryPillText label={label} style={styles.tilted} />}
      labelStyle={pill}
    >
      {size =>
        RING_SHARES.toReversed().map((share, index) => (
          <Circle
            key={share}
            size={(size * share) / 2.2}
            config={countWindow(RING_SHARES.length - 1 - index)}
          />
        ))
      }
    </CountFigure>
  )
}

export const PregnancyWrapStorySymptomCount = ({ symptomCount }: { symptomCount: number }) => {
  const { t } = useTranslation("translation", PREFIX)
  return (
    <WrapSlide accent="sea" gap={16}>
      <TextScale role="heading" numberOfLines={2} maxFontSize={64}>
        {t("COUNT.TITLE")}
      </TextScale>
      <CountCircles count={symptomCount} label={t("COUNT.SYMPTOMS")} />
      <TextScale numberOfLines={2} maxFontSize={64}>
        {t("COUNT.FOOTER")}
      </TextScale>
    </WrapSlide>
  )
}

type Symptoms = PregnancyWrap["physicalSymptoms"]

export const PregnancyWrapStorySymptomTop3 = ({ top3 }: Pick<Symptoms, "top3">) => {
  const { t } = useTranslation("translation", PREFIX)
  const nameOf = useItemName()
  // The figure is the count as it is displayed, such as x3, while the plain count is passed along
  // as a number. An empty list selects the empty podium and the lock below.
  const items = top3.map(({ symptom, count }) => ({
    name: nameOf(symptom),
    count,
    figure: `x${count}`,
  }))
  return (
    <WrapSlide
      accent="sea"
      gap={BELOW_HEADER}
      bottomSpace={0}
      lock={!items.length && <StoryLock label={t("COMPARISON.ERROR_STATE")} style={styles.lock} />}
    >
      <SlideHeader title={t("TOP_3.TITLE")} label={t("TOP_3.SUBTITLE")} />
      {items.length ? <Podium items={items} /> : <EmptyPodium />}
    </WrapSlide>
  )
}

/**
 * Window 0 reveals the globe, 1 the statement and 2 the legal note. The full overlap of the second
 * group ties the statement to the globe's window instead of placing it after it.
 */
const comparisonWindow = stagger(
  { durations: [1500] },
  { durations: [500], overlapRatio: 1 },
  { durations: [500], overlapRatio: 0.5 },
)

/**
 * The size follows the height of the screen, not its width, so on a tall phone the globe is wider
 * than the slide and is cut off at the side.
 */
const GLOBE_SIZE = 0.95 * DEVICE_CONSTANTS.SCREEN_HEIGHT
/**
 * Draws half an ellipse from the top pole at y 1.5 to the bottom pole at 126.5. The vertical
 * radius of 62.5 is half that distance, so the poles stay fixed while the horizontal radius sets
 * the bulge. The last flag picks the side: 0 goes down the left and 1 down the right.
 */
const halfEllipse = (radius: number, isLeft: boolean) =>
  `M64 1.5A${radius} 62.5 0 0 ${isLeft ? 0 : 1} 64 126.5`
/**
 * A radius of 62.5 gives the round outline, and the smaller ones give the inner meridians. With
 * the straight middle line this makes seven strokes in one path, all starting at the top pole, so
 * a vertical wipe makes them grow together.
 */
const MERIDIANS = [62.5, 47, 23]
  .flatMap(radius => [halfEllipse(radius, true), halfEllipse(radius, false)])
  .concat("M64 1.5V126.5")
  .join("")

/** A globe whose meridians grow from pole to pole. */
const Globe = ({ config }: { config?: AnimationWindow }) => {
  // The view box is 128 units wide, so a stroke of 128 / GLOBE_SIZE comes out 1 wide on screen. At
  // a size of 800 that is 0.16 units, enlarged 6.25 times.
  const { elapsedMs } = Story.usePlayback()
  return (
    <View aria-hidden style={styles.globe}>
      <Wipe elapsedMs={elapsedMs} config={config} axis="y" size={GLOBE_SIZE}>
        <Svg viewBox="0 0 128 128" width={GLOBE_SIZE} height={GLOBE_SIZE}>
          <Path
            d={MERIDIANS}
            fill="none"
            stroke={`${colorTokens.primitives.white}${colorTokens.primitives.opacity[60]}`}
            strokeWidth={128 / GLOBE_SIZE}
          />
        </Svg>
      </Wipe>
    </View>
  )
}

/**
 * The window ends at 0, so without a comparison the circle and the note are in place from the
 * start behind the lock.
 */
const STILL = { duration: 1, offset: -1 }
/**
 * Leaves 32 beside the circle, up to a limit of 360: a window of 390 gives 358, and one of 430
 * gives 360.
 */
const CIRCLE_SIZE = Math.min(DEVICE_CONSTANTS.WINDOW_WIDTH - 32, 360)

/**
 * The text is narrower than the circle because lines above and below the middle have less room: a
 * circle of 358 gives 293.56. `as const` keeps the font and alignment as literal types, which the
 * props need when this is spread.
 */
const STATEMENT = {
  font: "bodyXl",
  maxFontSize: 22,
  width: CIRCLE_SIZE * 0.82,
  align: "center",
} as const

interface ComparisonProps extends Pick<Symptoms, "comparison"> {
  weekNumber: number
}

export const PregnancyWrapStorySymptomComparison = ({
  comparison,
  weekNumber,
}: ComparisonProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "WRAP.PREGNANCY.SYMPTOMS.COMPARISON" })
  const nameOf = useItemName()
  const { elapsedMs } = Story.usePlayback()
  const circle = useScaleInBounceAnimation({
    elapsedMs,
    config: comparison ? comparisonWindow(1) : STILL,
  })
  const legal = useScaleInBounceAnimation({
    elapsedMs,
    config: comparison ? comparisonWindow(2) : STILL,
  })
  // Dashes keep the statement at its usual layout when there is no comparison, and the content is
  // then hidden from screen readers.
  const stat = comparison ? t("STAT", { percentage: comparison.percentage }) : "--"
  // The name stands in the middle of a sentence, so its first letter is made lower case.
  const symptom = comparison ? uncapitalize(nameOf(comparison.symptom)) : "--"
  // The two halves of the sentence surround the symptom, and the spoken label joins them in the
  // same order. The first half can hold line breaks, and each line is scaled on its own with its
  // text as the key, so no two lines may be equal.
  const info = [t("INFO.1", { week: weekNumber }), t("INFO.2")] as const
  return (
    <WrapSlide
      accent="sea"
      background={<Globe config={comparison && comparisonWindow(0)} />}
      lock={!comparison && <StoryLock label={t("ERROR_STATE")} style={styles.lock} />}
    >
      <Stack grow align="center" justify="center" aria-hidden={!comparison}>
        <Animated.View
          accessible
          role="img"
          aria-label={[stat, info[0], symptom, info[1]].join(" ")}
          style={[styles.statement, circle]}
        >
          <TextScale align="center" width={CIRCLE_SIZE * 0.6} maxFontSize={88}>
            {stat}
          </TextScale>
          {info[0].split("\n").map(line => (
            <TextScale key={line} {...STATEMENT}>
              {line}
            </TextScale>
          ))}
          <StoryPillTightText label={symptom} width={STATEMENT.width} style={styles.symptom} />
          <TextScale {...STATEMENT}>{info[1]}</TextScale>
        </Animated.View>
      </Stack>
      <Animated.View aria-hidden={!comparison} style={[styles.legal, legal]}>
        <Text font="bodySm" color="primaryInverse" align="center">
          {comparison?.source ?? t("LEGAL")}
        </Text>
      </Animated.View>
    </WrapSlide>
  )
}

const OUTLINE = { borderWidth: 1, borderColor: colorTokens.primitives.white }

/**
 * The negative offsets of the globe push it past the bottom and right edges by a share of its
 * size: at 800 it is 40 below and 80 to the right.
 */
const styles = StyleSheet.create({
  centered: { alignItems: "center", justifyContent: "center" },
  ring: { ...OUTLINE, backgroundColor: GROUND },
  tilted: { transform: [{ rotate: "-7deg" }] },
  lock: { paddingHorizontal: 16, paddingBottom: 32 },
  globe: {
    position: "absolute",
    width: GLOBE_SIZE,
    height: GLOBE_SIZE,
    bottom: -0.05 * GLOBE_SIZE,
    right: -0.1 * GLOBE_SIZE,
  },
  statement: {
    ...OUTLINE,
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    gap: 2,
    paddingHorizontal: 20,
    backgroundColor: GROUND,
  },
  symptom: { alignSelf: "center" },
  legal: {
    ...OUTLINE,
    alignSelf: "center",
    width: "80%",
    padding: 12,
    borderRadius: 16,
    backgroundColor: GROUND,
  },
})
