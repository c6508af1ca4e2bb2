/*
 * Shows the recaps as a row of cards, and the player on top. `openIndex` links the two: undefined
 * means closed, `autoOpenAtIndex` or a press on a card sets it, and closing clears it. While the
 * recaps load, a placeholder of the same width holds the row's place; without any recap nothing is
 * drawn.
 */
import { memo, useState } from "react"
import { ScrollView, type StyleProp, type ViewStyle } from "react-native"

import { DEVICE_CONSTANTS } from "@/design/tokens"
import { late } from "@/navigation/late"
import { useSetSeenWrap } from "@/store/slices/trackSeenWraps"

import { PregnancyWrapCard } from "./PregnancyWrapCard"
import { useWraps } from "./useWraps"
import { WrapCard } from "./WrapCard"
import { getStoryStartIndexForCard } from "./wrapItems"

/** Loaded separately, with the player's gestures and animations. */
const WrapStorySheet = late(async () => (await import("./WrapStorySheet")).WrapStorySheet)

const MARGIN = 16
/**
 * A window of 390 gives 358. After the margin of 16, the card and the gap of 8, the last 8 points
 * show the edge of the next card.
 */
const WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * MARGIN

interface WrapsProps {
  style?: StyleProp<ViewStyle>
  /** The story that opens automatically. */
  autoOpenAtIndex?: number
  onStoryClose?: () => void
}

/** The home's row of recaps. */
export const Wraps = memo(({ style, autoOpenAtIndex, onStoryClose }: WrapsProps) => {
  const { data: items, isLoading } = useWraps({ enabled: true })
  // The prop gives just the first value. It may be set while the recaps still load, as the sheet
  // also waits for an item.
  const [openIndex, setOpenIndex] = useState(autoOpenAtIndex)
  const setSeen = useSetSeenWrap()
  if (!isLoading && !items.length) return null

  const close = () => {
    setOpenIndex(undefined)
    onStoryClose?.()
  }
  return (
    <>
      <ScrollView
        horizontal
        scrollEnabled={items.length > 1}
        showsHorizontalScrollIndicator={false}
        style={[{ flexGrow: 0 }, style]}
        contentContainerStyle={{ gap: 8, paddingHorizontal: MARGIN, paddingTop: 3 }}
      >
        {isLoading && <WrapCard.Placeholder width={WIDTH} />}
        {items.map((item, index) => (
          <PregnancyWrapCard
            key={item.renderId}
            item={item}
            width={WIDTH}
            onPress={() => {
              // Stories are numbered across the recaps, so the card's own index won't do: if the
              // first recap has six stories, index 1 still lies within it.
              setOpenIndex(getStoryStartIndexForCard(items, index))
              setSeen({ type: item.type, id: item.seenId })
            }}
          />
        ))}
      </ScrollView>
      {openIndex !== undefined && items.length > 0 && (
        <WrapStorySheet items={items} visibleAtInitialIndex={openIndex} onClose={close} />
      )}
    </>
  )
})
