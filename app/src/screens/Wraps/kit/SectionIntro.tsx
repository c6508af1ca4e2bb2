/*
 * Lays out the opening slide of a section: a header at the top, an icon on a pale disc in the
 * middle and the look of a button at the bottom. The playback's `elapsedMs` drives the disc and
 * the button here, while `SlideHeader` reads the same clock for its label.
 */
import type { ReactNode } from "react"
import Animated from "react-native-reanimated"

import type { ContentColor } from "@/design/colors"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { getGround } from "@/design/legible"
import { Stack } from "@/design/Stack"
import type { AccentName } from "@/design/tokens"

import { Story } from "../../Stories/player/Story"
import { stagger, useScaleInBounceAnimation } from "./motion"
import { SlideHeader } from "./SlideHeader"
import { StoryOutlineButton } from "./StoryOutlineButton"
import { PALE } from "./StoryPill"
import { WrapSlide } from "./WrapSlide"

/**
 * Without overlap the windows are 0 to 1000, 1000 to 1500 and 1500 to 2000 ms. The first one only
 * keeps time free for the label in `SlideHeader`, whose own window also lasts 1000 ms. If just one
 * of them changes, the disc no longer starts when the label has landed.
 */
const windowOf = stagger({ durations: [1000, 500, 500] })
const DISC = 160

interface SectionIntroProps {
  accent: AccentName
  title: string
  label: string
  /** The label of what looks like a button. A tap anywhere continues. */
  next: string
  icon: IconName
  /**
   * Should stay below `DISC`, since the icon sits inside the disc.
   */
  iconSize?: number
  background?: ReactNode
  /** Shown below the header. */
  children?: ReactNode
}

/** The first slide of a section. */
export const SectionIntro = ({
  accent,
  title,
  label,
  next,
  icon,
  iconSize = 112,
  background,
  children,
}: SectionIntroProps) => {
  const { elapsedMs } = Story.usePlayback()
  const disc = useScaleInBounceAnimation({ elapsedMs, config: windowOf(1) })
  const button = useScaleInBounceAnimation({ elapsedMs, config: windowOf(2) })
  return (
    <WrapSlide accent={accent} background={background} justify="space-between">
      <Stack>
        <SlideHeader
          title={title}
          label={label}
          maxFontSize={100}
          place={{ translateY: 8, rotate: -7 }}
        />
        {children}
      </Stack>
      <Animated.View style={[{ alignSelf: "center" }, disc]}>
        <Stack
          width={DISC}
          height={DISC}
          radius="round"
          color={PALE}
          align="center"
          justify="center"
          aria-hidden
        >
          <Icon name={icon} size={iconSize} color={getGround(accent) as ContentColor} />
        </Stack>
      </Animated.View>
      <Animated.View aria-hidden style={[{ alignSelf: "flex-end" }, button]}>
        <StoryOutlineButton.Dummy label={next} withChevron />
      </Animated.View>
    </WrapSlide>
  )
}
