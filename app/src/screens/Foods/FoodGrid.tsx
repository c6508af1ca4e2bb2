/*
 * Draws foods in a virtualized grid of two columns, and exports the card width and gap so that the
 * home screen's search results line up the same way.
 */
import type { ReactElement } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Loaded, type Reading } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { FoodCard } from "./FoodCard"
import { FoodDiversificationEmptyList } from "./FoodDiversificationEmptyList"
import type { TastedFood } from "./foodLists"

export const GRID_GAP = 8
/**
 * The window less 16 of padding on each side and one gap, halved: a width of 390 gives (390 - 32 -
 * 8) / 2 = 175.
 */
export const GRID_CARD_WIDTH = (DEVICE_CONSTANTS.WINDOW_WIDTH - 32 - GRID_GAP) / 2

interface FoodGridProps {
  foods: readonly TastedFood[]
  childId: number
  /**
   * Matters only while foods is empty, since Loaded sits in the list's empty slot. Foods at hand
   * are shown whatever the reading.
   */
  reading: Reading
  header: ReactElement
}

/** Foods two by two, below a header that scrolls with them. */
export const FoodGrid = ({ foods, childId, reading, header }: FoodGridProps) => {
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Stack.VirtualizedScroll
      data={foods}
      numColumns={2}
      keyExtractor={food => String(food.id)}
      renderItem={({ item }) => (
        <FoodCard food={item} childId={childId} style={{ width: GRID_CARD_WIDTH }} />
      )}
      columnWrapperStyle={{ gap: GRID_GAP }}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={{ marginBottom: 8 }}
      ListEmptyComponent={
        <Loaded reading={reading}>
          <FoodDiversificationEmptyList />
        </Loaded>
      }
      initialNumToRender={4}
      maxToRenderPerBatch={8}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      gap={GRID_GAP}
      paddingTop={top + 16}
      paddingHorizontal={16}
      paddingBottom={bottom + 24}
      contentContainerStyle={{ flexGrow: 1 }}
    />
  )
}
