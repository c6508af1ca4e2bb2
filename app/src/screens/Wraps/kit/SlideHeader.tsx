import { Stack } from "@/design/Stack"

import { Story } from "../../Stories/player/Story"
import { usePillRotateInRightAnimation } from "./motion"
import { StoryPillText } from "./StoryPill"
import { TextScale } from "./TextScale"

const PILL_WINDOW = { duration: 1000 }

interface SlideHeaderProps {
  title: string
  label: string
  numberOfLines?: number
  maxFontSize?: number
  /** Where the label comes to rest. */
  place?: { translateX?: number; translateY?: number; rotate?: number }
}

/** What a slide is about: large words, and a label that flies to them. */
export const SlideHeader = ({
  title,
  label,
  numberOfLines = 2,
  maxFontSize = 64,
  place = { translateX: -24, translateY: 4, rotate: -5 },
}: SlideHeaderProps) => {
  const { elapsedMs } = Story.usePlayback()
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
