/*
 * Lists the home's stories in a horizontal row and opens the full-screen player at the card that
 * is pressed. A press stores the current list together with the card's index, and the sheet is
 * mounted for as long as that state is set. Closing clears it, so the next press starts with a new
 * sheet.
 */
import { memo, useCallback, useRef, useState } from "react"
import {
  FlatList,
  type ListRenderItem,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from "react-native"

import { Stack } from "@/design/Stack"
import { late } from "@/navigation/late"

import type { HomeStoryItem } from "./feed/storyItems"
import { useStories } from "./feed/useStories"
import { AddEventCard } from "./shortcuts/AddEventCard"
import { OmniStoryCard } from "./strip/OmniStoryCard"
import { StoryCard } from "./strip/StoryCard"

/** Loaded separately, with the player's gestures and animations. */
const StorySheet = late(async () => (await import("./StorySheet")).StorySheet)

const GAP = 8

/**
 * Stands in for the cards while the stories load. Once loading ends with no stories, only the
 * header card remains.
 */
const Placeholders = () => (
  <Stack.Row gap={GAP}>
    <StoryCard.Placeholder />
    <StoryCard.Placeholder />
    <StoryCard.Placeholder />
  </Stack.Row>
)

const getId = ({ renderId }: HomeStoryItem) => renderId

/** The home's row of stories. Its first card adds an entry to a tracker. */
export const Stories = memo(({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { data: stories, isLoading } = useStories()
  // The sheet keeps the stories that it was opened with.
  const [opened, setOpened] = useState<{ stories: HomeStoryItem[]; index: number }>()
  const close = useCallback(() => setOpened(undefined), [])
  // Lets open read the newest stories without depending on them. Its identity then stays the same,
  // and so does renderItem's when the list changes.
  const latest = useRef(stories)
  latest.current = stories
  // The index counts stories only. The list's header isn't an item, so the card right after it has
  // index 0.
  const open = useCallback((index: number) => setOpened({ stories: latest.current, index }), [])
  const renderItem: ListRenderItem<HomeStoryItem> = useCallback(
    ({ item, index }) => <OmniStoryCard story={item} index={index} onPress={open} />,
    [open],
  )
  return (
    <>
      <FlatList
        horizontal
        data={stories}
        keyExtractor={getId}
        renderItem={renderItem}
        ListHeaderComponent={AddEventCard}
        ListEmptyComponent={isLoading ? Placeholders : null}
        scrollEnabled={!isLoading}
        showsHorizontalScrollIndicator={false}
        initialNumToRender={4}
        maxToRenderPerBatch={3}
        windowSize={3}
        style={[styles.list, style]}
        contentContainerStyle={styles.content}
      />
      {opened && (
        <StorySheet stories={opened.stories} visibleAtInitialIndex={opened.index} onClose={close} />
      )}
    </>
  )
})

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  content: { gap: GAP, paddingHorizontal: 16 },
})
