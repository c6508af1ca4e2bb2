import { clamp } from "@/domain/numbers"

/** The active story, and the current item of each. */
export interface Place {
  activeStoryIndex: number
  storiesItemIndex: Readonly<Record<number, number>>
}

export const getItemIndex = ({ storiesItemIndex }: Place, story: number) =>
  storiesItemIndex[story] ?? 0

/** Goes to a story. Others stay at their current item. */
export const goToStory = (place: Place, index: number, storyCount: number): Place => ({
  ...place,
  activeStoryIndex: clamp(index, { min: 0, max: Math.max(storyCount - 1, 0) }),
})

const updateStoriesItemIndex = (place: Place, step: number, itemsCount: number): Place => {
  const { activeStoryIndex, storiesItemIndex } = place
  const item = clamp(getItemIndex(place, activeStoryIndex) + step, { min: 0, max: itemsCount - 1 })
  return { activeStoryIndex, storiesItemIndex: { ...storiesItemIndex, [activeStoryIndex]: item } }
}

/** Goes to the next item; undefined after the last item of the last story. */
export const goForward = (place: Place, itemsCounts: readonly number[]): Place | undefined => {
  const { activeStoryIndex } = place
  const itemsCount = itemsCounts[activeStoryIndex] ?? 1
  if (getItemIndex(place, activeStoryIndex) < itemsCount - 1)
    return updateStoriesItemIndex(place, 1, itemsCount)
  return activeStoryIndex < itemsCounts.length - 1
    ? goToStory(place, activeStoryIndex + 1, itemsCounts.length)
    : undefined
}

export const goBackward = (place: Place, itemsCounts: readonly number[]): Place => {
  const { activeStoryIndex } = place
  return getItemIndex(place, activeStoryIndex) > 0
    ? updateStoriesItemIndex(place, -1, itemsCounts[activeStoryIndex] ?? 1)
    : goToStory(place, activeStoryIndex - 1, itemsCounts.length)
}
