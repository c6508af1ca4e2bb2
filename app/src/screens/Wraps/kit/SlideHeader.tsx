/*
 * Shows a title fitted to its lines above a pill that flies in with the playback's `elapsedMs`.
 */
import { Stack } from "@/design/Stack"

import { Story } from "../../Stories/player/Story"
import { usePillRotateInRightAnimation } from "./motion"
import { StoryPillText } from "./StoryPill"
import { TextScale } from "./TextScale"

/**
 * Has no offset, so the label starts with the slide. `SectionIntro` reserves the same 1000 ms
 * before its disc.
 */
const PILL_WINDOW = { duration: 1000 }

interface SlideHeaderProps {
  title: string
  label: string
  numberOfLines?: number
  maxFontSize?: number
  /** The final position of the label. */
  place?: { translateX?: number; translateY?: number; rotate?: number }
}

/** The title of a slide, with a label that flies in. */
export const SlideHeader = ({
  title,
  label,
  numberOfLines = 2,
  maxFontSize = 64,
  place = { translateX: -24, translateY: 4, rotate: -5 },
}: SlideHeaderProps) => {
  const { elapsedMs } = Story.usePlayback()
  // A given `place` replaces the default as a whole: with { translateY: 8, rotate: -7 } the label
  // ends at a `translateX` of 0, not -24.
  const pill = usePillRotateInRightAnimation({
    elapsedMs,
    config: PILL_WINDOW,
    endPosition: place,
  })
  return (
    <Stack>
      <TextScale role="heading" numberOfLines={numberOfLines} maxFontSize={maxFontSize}>
        {title}
      </TextScale>
      <StoryPillText label={label} style={pill} />
    </Stack>
  )
}
