/*
 * Shows the testimonials from the translations as a row of cards that snaps card by card.
 */
import { useTranslation } from "react-i18next"

import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { CommentCard } from "../shared/CommentCard"

/**
 * The shape is only asserted by the cast below, so the translations of each language have to keep
 * to it.
 */
interface Testimonial {
  CONTENT: string
  AUTHOR: { NAME: string; DESCRIPTION: string }
}

/**
 * Leaves the edge of the next card visible. In a window of 400 a card is 336 wide; after the
 * padding of 16 and the gap of 16 the next one starts at 368, which shows 32 of it.
 */
const TESTIMONIAL_CARD_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 64
const GAP = 16

/**
 * The snap interval is card plus gap, so both constants must match the layout. Authors' names
 * serve as keys and have to be unique.
 */
export const Testimonials = () => {
  const { t } = useTranslation()
  const items = t("PARENT_OFFER.LANDING.SECTIONS.TESTIMONIALS.ITEMS", {
    returnObjects: true,
  }) as Record<string, Testimonial>
  return (
    <Stack.Scroll
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={TESTIMONIAL_CARD_WIDTH + GAP}
      decelerationRate="fast"
      bleed={16}
      paddingHorizontal={16}
      gap={GAP}
      align="flex-start"
    >
      {Object.values(items).map(({ CONTENT, AUTHOR }) => (
        <CommentCard
          key={AUTHOR.NAME}
          width={TESTIMONIAL_CARD_WIDTH}
          content={CONTENT}
          author={{ name: AUTHOR.NAME, title: AUTHOR.DESCRIPTION }}
        />
      ))}
    </Stack.Scroll>
  )
}
