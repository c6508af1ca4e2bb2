/*
 * Builds an intro slide and two numbered text slides on a background of sparkles. The two text
 * slides share one layout and differ in their step and the `content` they are given. That layout
 * picks the font size before it renders, from the space left on the screen, and shows a lock in
 * the card when there is no content. `getReadingTime` derives a duration from the length of such a
 * text.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"
import Animated from "react-native-reanimated"

import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS, fontTokens } from "@/design/tokens"
import { getTextScale } from "@/platform/device/textSize"
import { Path, Svg } from "@/platform/media/svg"

import { Story } from "../../Stories/player/Story"
import { getParagraphSize, LINE_HEIGHT } from "../kit/fitText"
import { useFadeUpAnimation } from "../kit/motion"
import { SectionIntro } from "../kit/SectionIntro"
import { StoryLock } from "../kit/StoryLock"
import { StoryPillText } from "../kit/StoryPill"
import { SLIDE_MARGIN } from "../kit/slideSizes"
import { TextScale } from "../kit/TextScale"
import { WrapSlide } from "../kit/WrapSlide"

const PREFIX = { keyPrefix: "WRAP.PREGNANCY.IRRA" }
const { white, opacity } = colorTokens.primitives
const { WINDOW_WIDTH, WINDOW_HEIGHT } = DEVICE_CONSTANTS

/** Positions as shares of the screen, sizes in points. */
const SPARKLES = [
  [0.94, 0.12, 12],
  [0.06, 0.3, 9],
  [0.93, 0.36, 22],
  [0.1, 0.42, 16],
  [0.5, 0.33, 7],
  [0.05, 0.86, 12],
  [0.95, 0.8, 10],
  [0.4, 0.88, 8],
] as const

/**
 * A star with four points, `r` away from the centre. Each side is a curve with the centre as its
 * control point, which bends it inwards; straight sides would give a diamond.
 */
const drawSparkle = (x: number, y: number, r: number) =>
  `M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`

/**
 * Computed once, as the window size is read only when the module loads. Joining the stars gives a
 * single path to draw. On a window of 400 by 800 the first star is centred at 376, 96.
 */
const NIGHT = SPARKLES.map(([x, y, size]) =>
  drawSparkle(Math.round(x * WINDOW_WIDTH), Math.round(y * WINDOW_HEIGHT), size),
).join("")

const Sparkles = () => (
  <View aria-hidden style={StyleSheet.absoluteFill}>
    <Svg width={WINDOW_WIDTH} height={WINDOW_HEIGHT}>
      <Path d={NIGHT} fill={`${white}${opacity[35]}`} />
    </Svg>
  </View>
)

export const PregnancyWrapStoryIrraIntro = () => {
  const { t } = useTranslation("translation", PREFIX)
  return (
    <SectionIntro
      accent="lilac"
      title={t("TITLE")}
      label={t("PILL")}
      next={t("CTA")}
      icon="custom:irra_bubble_outline"
      iconSize={96}
      background={<Sparkles />}
    />
  )
}

const PADDING = 20
/**
 * Has to match the real width of the text, because the line count depends on it: on a window 390
 * wide, 390 - 32 - 40 leaves 318. The card's style uses the same `PADDING`.
 */
const TEXT_WIDTH = WINDOW_WIDTH - 2 * SLIDE_MARGIN - 2 * PADDING
/** The height of the heading, the notice and the frame around the text. */
const AROUND_TEXT = 310 + 50 * getTextScale()

interface IrraTextProps {
  content?: string
  /** How long the slide is shown: see `getReadingTime`. */
  playMs?: number
}

/**
 * Missing or empty `content` puts the lock in the card, while the heading, the step and the notice
 * stay.
 */
const PregnancyWrapStoryIrraUI = ({ content, step }: IrraTextProps & { step: 1 | 2 }) => {
  const { t } = useTranslation("translation", PREFIX)
  const { elapsedMs } = Story.usePlayback()
  const card = useFadeUpAnimation({ elapsedMs, config: { duration: 1000 } })
  const { top, bottom } = useSafeAreaInsets()
  // At a text scale of 1, a window 844 high with insets of 47 and 34 leaves 844 - 81 - 360 = 403
  // for the paragraph. `largest` already includes the phone's text size, so the text below sets
  // `maxFontSizeMultiplier` to 1; otherwise it would be scaled twice and outgrow the card. Its
  // line height uses the `LINE_HEIGHT` of the measurement for the same reason. The size doesn't
  // shrink below 10, so a very long text can still overflow.
  const fontSize = getParagraphSize(content ?? "", {
    width: TEXT_WIDTH,
    height: WINDOW_HEIGHT - top - bottom - AROUND_TEXT,
    largest: fontTokens.bodyXl.fontSize * getTextScale(),
  })
  return (
    <WrapSlide accent="lilac" background={<Sparkles />} gap={16}>
      <Stack>
        <TextScale role="heading" numberOfLines={2} maxFontSize={64}>
          {t("TITLE")}
        </TextScale>
        <StoryPillText label={t("PILL")} style={styles.pill} />
      </Stack>
      <Stack grow justify="center" minHeight={0}>
        <Animated.View style={[styles.card, card]}>
          {content ? (
            <>
              <Icon
                name="custom:irra_speech_bubble"
                size={32}
                color="accentPrimaryHeavyContrast"
                aria-hidden
              />
              <Text
                font="bodyLg"
                color="accentPrimary"
                maxFontSizeMultiplier={1}
                style={{ fontSize, lineHeight: fontSize * LINE_HEIGHT }}
              >
                {content}
              </Text>
            </>
          ) : (
            <StoryLock.Content label={t("ERROR_STATE")} />
          )}
        </Animated.View>
      </Stack>
      <Text font="bodyLgBold" color="primaryInverse" align="right">
        {`${step}/2`}
      </Text>
      <Text font="bodyXs" color="primaryInverse" align="center">
        {t("LEGAL")}
      </Text>
    </WrapSlide>
  )
}

export const PregnancyWrapStoryIrraAdvice = (props: IrraTextProps) => (
  <PregnancyWrapStoryIrraUI {...props} step={1} />
)

export const PregnancyWrapStoryIrraStatistic = (props: IrraTextProps) => (
  <PregnancyWrapStoryIrraUI {...props} step={2} />
)

/**
 * Added to a base of 2000 ms: a text of 100 characters gets 8000 ms, a missing one just the base.
 */
const MS_PER_LETTER = 60

/** In ms, enough for a tired reader. */
export const getReadingTime = (content = "") => 2000 + content.length * MS_PER_LETTER

/**
 * The pill is tilted here because it stands still on these slides, without the fly-in that would
 * set its rotation.
 */
const styles = StyleSheet.create({
  pill: { transform: [{ rotate: "-7deg" }] },
  card: { gap: 12, padding: PADDING, borderRadius: 16, backgroundColor: white },
})
