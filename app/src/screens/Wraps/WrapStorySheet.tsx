/*
 * Plays one or more recaps in a modal, as a single run of stories. The items are fixed on opening
 * and flattened into `Story.Memo` elements, each holding the slides of one story. `Story.Root`
 * starts at the given index and reports the stories that come into view to
 * `addStoryToSeenIndices`. The player, the modal and the slides with a closing action end through
 * the same `close`.
 */
import { useState } from "react"

import { logViewPregnancyWrap } from "@/analytics/contentEvents"
import { Modal } from "@/design/overlays/Modal"

import { Story } from "../Stories/player/Story"
import { useLogStories } from "../Stories/useLogStories"
import {
  getReadingTime,
  PregnancyWrapStoryIrraAdvice,
  PregnancyWrapStoryIrraIntro,
  PregnancyWrapStoryIrraStatistic,
} from "./slides/AssistantSlides"
import {
  PregnancyWrapStoryContentCount,
  PregnancyWrapStoryContentIntro,
  PregnancyWrapStoryContentTop3,
} from "./slides/ContentSlides"
import { PregnancyWrapStoryIntro } from "./slides/IntroSlide"
import {
  PregnancyWrapStoryMoodEvolution,
  PregnancyWrapStoryMoodGraph,
  PregnancyWrapStoryMoodIntro,
} from "./slides/MoodSlides"
import { PregnancyWrapStoryOutro } from "./slides/OutroSlide"
import {
  PregnancyWrapStorySymptomComparison,
  PregnancyWrapStorySymptomCount,
  PregnancyWrapStorySymptomIntro,
  PregnancyWrapStorySymptomTop3,
} from "./slides/SymptomSlides"
import { countStories, type WrapItem } from "./wrapItems"

/**
 * Also the least time of the advice slides: a reading time of 4000 still plays for 7000, one of
 * 12000 plays for 12000.
 */
const SLIDE_MS = 7000

/** The slides of a recap. Their number has to match `numberOfRelatedStories`. */
const getStories = ({ renderId, content }: WrapItem, onClose: () => void) => {
  // One story instead of six. Its action closes the whole player, even if other recaps follow.
  if (content.type === "empty-state")
    return [
      <Story.Memo key={`${renderId}-1`}>
        <PregnancyWrapStoryIntro {...content} onEmptyStateAction={onClose} />
      </Story.Memo>,
    ]
  const { weekNumber, wrap } = content
  const { physicalSymptoms, mood, content: reading, advice } = wrap
  // `physicalSymptoms` has to be there, or this throws. `reading` and `advice` may be missing;
  // their slides then get undefined.
  const { totalLogged, top3, comparison } = physicalSymptoms
  return [
    <Story.Memo key={`${renderId}-1`}>
      <PregnancyWrapStoryIntro type="active" weekNumber={weekNumber} />
    </Story.Memo>,
    <Story.Memo key={`${renderId}-2`}>
      <PregnancyWrapStorySymptomIntro />
      <PregnancyWrapStorySymptomCount symptomCount={totalLogged} />
      <PregnancyWrapStorySymptomTop3 top3={top3} />
      <PregnancyWrapStorySymptomComparison comparison={comparison} weekNumber={weekNumber} />
    </Story.Memo>,
    <Story.Memo key={`${renderId}-3`}>
      <PregnancyWrapStoryMoodIntro />
      <PregnancyWrapStoryMoodGraph mood={mood} />
      <PregnancyWrapStoryMoodEvolution mood={mood} />
    </Story.Memo>,
    <Story.Memo key={`${renderId}-4`}>
      <PregnancyWrapStoryContentIntro />
      <PregnancyWrapStoryContentCount count={reading?.uniqueReadsCount} />
      <PregnancyWrapStoryContentTop3 categories={reading?.byCategory} />
    </Story.Memo>,
    <Story.Memo key={`${renderId}-5`}>
      <PregnancyWrapStoryIrraIntro />
      <PregnancyWrapStoryIrraAdvice
        content={advice?.advice}
        playMs={Math.max(SLIDE_MS, getReadingTime(advice?.advice))}
      />
      <PregnancyWrapStoryIrraStatistic
        content={advice?.encouragement}
        playMs={Math.max(SLIDE_MS, getReadingTime(advice?.encouragement))}
      />
    </Story.Memo>,
    <Story.Memo key={`${renderId}-6`}>
      <PregnancyWrapStoryOutro onClose={onClose} />
    </Story.Memo>,
  ]
}

interface WrapStorySheetProps {
  items: readonly WrapItem[]
  /**
   * Counts stories across the items, not items: after a recap of six stories, the next one begins
   * six further on.
   */
  visibleAtInitialIndex: number
  onClose: () => void
}

/** Plays the recap in full screen. */
export const WrapStorySheet = ({ items, visibleAtInitialIndex, onClose }: WrapStorySheetProps) => {
  // Keeps the recap that it was opened with, even if a newer one is loaded.
  const [told] = useState(items)
  // The count comes from the kept items, so it fits the indices that the player reports even if
  // `items` changes.
  const { addStoryToSeenIndices, flushSeenIndices } = useLogStories(
    countStories(told),
    logViewPregnancyWrap,
  )
  // Shared by the swipe, the end of the stories, the modal and the slides, so that each of these
  // ways out also flushes the seen stories.
  const close = () => {
    onClose()
    flushSeenIndices()
  }
  // Built once, so the elements stay the same when the sheet renders again. They keep the `close`
  // of the first render, and with it that render's `onClose` and `flushSeenIndices`.
  const [stories] = useState(() => told.flatMap(item => getStories(item, close)))
  return (
    <Modal isVisible withBackdrop animationType="fade" onClose={close}>
      <Story.Root
        storyDurationMs={SLIDE_MS}
        initialActiveStoryIndex={visibleAtInitialIndex}
        onSwipeDown={close}
        onEndReached={close}
        onVisibleStoryChange={addStoryToSeenIndices}
      >
        {stories}
      </Story.Root>
    </Modal>
  )
}
