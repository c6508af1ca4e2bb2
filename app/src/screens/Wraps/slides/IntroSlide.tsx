/*
 * Shows the opening slide of the recap in one of two states, picked by `type`. Both states share
 * the heading, two tilted text pills and a pair of picture cards, and their animations read one
 * playback clock, so the parts enter in the order of their time windows. In the active state there
 * is a ring behind and a button that is only a picture. In the empty state the slide is locked, a
 * label covers the cards, and the button and an upward swipe run the same handler, which closes
 * the sheet and opens a form.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"
import { View } from "react-native"
import Animated from "react-native-reanimated"

import { Stack } from "@/design/Stack"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { inTherapy, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { THERAPY_STACK } from "@/navigation/routes"
import { Path, Svg } from "@/platform/media/svg"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { Story } from "../../Stories/player/Story"
import {
  stagger,
  useFadeUpAnimation,
  usePillRotateInRightAnimation,
  useScaleInBounceAnimation,
} from "../kit/motion"
import { StoryLock } from "../kit/StoryLock"
import { StoryOutlineButton } from "../kit/StoryOutlineButton"
import { StoryPillText, StoryPillTightText } from "../kit/StoryPill"
import { SLIDE_MARGIN } from "../kit/slideSizes"
import { TextScale } from "../kit/TextScale"
import { WrapSlide } from "../kit/WrapSlide"
import { LargeRing } from "../Ring"

const { white } = colorTokens.primitives
/**
 * Windows 0 to 3 go to the subtitle, the week, the cards and the button in that order. The overlap
 * of 0.5 lets a part start before the previous one has finished. A further animated part needs its
 * own duration here.
 */
const windowOf = stagger({ durations: [1000, 1000, 1000, 500], overlapRatio: 0.5 })

/**
 * Holds two separate curves in one path: the second M lifts the pen, so both are drawn by a single
 * stroke. The coordinates belong to the 950 by 718 view box below and must change with it.
 */
const CURVES =
  "M3 560C170 560 180 150 400 190S640 620 947 330M3 250C200 250 260 520 460 470S700 90 947 60"

const Curves = () => (
  <Svg viewBox="0 0 950 718" width="100%" height="100%" preserveAspectRatio="xMidYMax meet">
    <Path d={CURVES} fill="none" stroke={white} strokeWidth={12} strokeLinecap="round" />
  </Svg>
)

/**
 * The letters serve only as React keys and are not shown. Their number sets how many bars are
 * drawn, and the last bar is cut to 66% like the end of a paragraph.
 */
const LINES = ["a", "b", "c", "d", "e", "f", "g"]

const Lines = () => (
  <Stack gap={10} justify="flex-end" grow>
    {LINES.map((line, index) => (
      <Stack
        key={line}
        height={8}
        width={index === LINES.length - 1 ? "66%" : "100%"}
        radius="round"
        color={white}
      />
    ))}
  </Stack>
)

const CARD_PADDING = 16
/**
 * The window less three margins is split between two cards, then each loses its padding on both
 * sides and two borders of 1. With a window of 390 and a margin of 20, this gives (390 - 60) / 2 -
 * 32 - 2 = 131. Changing the padding or border of a card changes this width too.
 */
const CARD_TEXT_WIDTH =
  (DEVICE_CONSTANTS.WINDOW_WIDTH - 3 * SLIDE_MARGIN) / 2 - 2 * CARD_PADDING - 2

interface CardProps {
  highlight: string
  rest: string
  picture: ReactNode
}

/**
 * A flex basis of 0 and a minimum width of 0 make the two cards share the row equally, whatever
 * the length of their texts. The picture fills the height left under the text and is hidden from
 * screen readers.
 */
const Card = ({ highlight, rest, picture }: CardProps) => (
  <Stack
    grow
    minHeight={256}
    padding={CARD_PADDING}
    paddingBottom={24}
    gap={16}
    radius="xl"
    borderWidth={1}
    borderColor="primaryInverse"
    style={{ flexBasis: 0, minWidth: 0 }}
  >
    <Stack gap={4}>
      <StoryPillTightText
        font="bodyLgBold"
        boundingBox="text"
        label={highlight}
        width={CARD_TEXT_WIDTH}
      />
      <TextScale font="bodyLg" maxFontSize={16} width={CARD_TEXT_WIDTH}>
        {rest}
      </TextScale>
    </Stack>
    <View aria-hidden style={{ flex: 1 }}>
      {picture}
    </View>
  </Stack>
)

interface IntroProps {
  type: "active" | "empty-state"
  /** The week of the recap. */
  weekNumber: number
  /** Closes the sheet. */
  onEmptyStateAction?: () => void
}

/**
 * The slug is read at the moment of the press, not when the module loads, so a value that remote
 * config receives later is still used.
 */
const openExplanation = () => {
  const slug = remoteConfig().getValue("pregnancyWrapIntroForm").asString()
  navigate(...toRoute(inTherapy(THERAPY_STACK.FORM_RUNNER_SCREEN, { slug })))
}

/** The title and week of the recap. If there is none yet, tells when there will be one. */
export const PregnancyWrapStoryIntro = ({ type, weekNumber, onEmptyStateAction }: IntroProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "WRAP.PREGNANCY.INTRO" })
  // The week label has a key outside this slide's prefix, so it needs a second translator without
  // one.
  const { t: translate } = useTranslation()
  const { elapsedMs } = Story.usePlayback()
  const subtitle = usePillRotateInRightAnimation({
    elapsedMs,
    config: windowOf(0),
    endPosition: { translateX: -40, translateY: 4, rotate: 5 },
  })
  const week = usePillRotateInRightAnimation({
    elapsedMs,
    config: windowOf(1),
    startPosition: { translateX: 250 },
    endPosition: { translateY: 4, rotate: -5 },
  })
  const cards = useFadeUpAnimation({ elapsedMs, config: windowOf(2) })
  const button = useScaleInBounceAnimation({ elapsedMs, config: windowOf(3) })

  const isEmpty = type === "empty-state"
  const explain = () => {
    // The sheet is closed before the navigation starts. The callback is optional, and the form
    // opens without it too.
    onEmptyStateAction?.()
    openExplanation()
  }
  return (
    <WrapSlide
      accent="lilac"
      background={!isEmpty && <LargeRing />}
      isLocked={isEmpty}
      justify="space-between"
      onSwipeUp={isEmpty ? explain : undefined}
    >
      <Stack gap={4}>
        <TextScale role="heading">{t("TITLE")}</TextScale>
        <StoryPillText label={t("SUBTITLE")} style={subtitle} />
        <StoryPillText
          label={translate("COMMON.AMENORRHEA_WEEKS", { count: weekNumber })}
          style={week}
        />
      </Stack>
      <Stack gap={40}>
        <Animated.View style={cards}>
          <Stack.Row gap={16} aria-hidden={isEmpty}>
            <Card
              highlight={t("STATISTICS.HIGHLIGHT")}
              rest={t("STATISTICS.REST")}
              picture={<Curves />}
            />
            <Card highlight={t("ADVICE.HIGHLIGHT")} rest={t("ADVICE.REST")} picture={<Lines />} />
          </Stack.Row>
          {isEmpty && <StoryLock label={t("EMPTY_STATE")} />}
        </Animated.View>
        {isEmpty ? (
          <Animated.View style={[{ alignSelf: "center" }, button]}>
            <StoryOutlineButton label={t("CTA.INACTIVE")} onPress={explain} />
          </Animated.View>
        ) : (
          <Animated.View aria-hidden style={[{ alignSelf: "flex-end" }, button]}>
            <StoryOutlineButton.Dummy label={t("CTA.ACTIVE")} withChevron />
          </Animated.View>
        )}
      </Stack>
    </WrapSlide>
  )
}
