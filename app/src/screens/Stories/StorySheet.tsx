/*
 * Turns each story into its slides and plays them in a modal, starting at the given index. The
 * player reports each story that becomes visible, and those reports are collected until they are
 * flushed, either when the sheet closes or when a slide redirects.
 */
import { Modal } from "@/design/overlays/Modal"

import type { HomeStoryItem } from "./feed/storyItems"
import type { SlideActions } from "./kit/StorySlide"
import { Story } from "./player/Story"
import { MasterclassStory1, MasterclassStory2 } from "./slides/MasterclassSlides"
import { PregnancyWeekContentStory } from "./slides/PregnancyWeekContentStory"
import { ArticleStory, GuideStory } from "./slides/ReadingSlides"
import { DailyTipStory, FertiTipStory, WeeklyTipStory } from "./slides/TipSlide"
import { useLogStories } from "./useLogStories"

/**
 * The content type decides the type of content too, so each case passes its slide the right data
 * without a cast. A new kind of story needs a case here, or it would have no slide.
 */
const getSlides = (story: HomeStoryItem, actions: SlideActions) => {
  switch (story.contentType) {
    case "dailyTip":
      return <DailyTipStory content={story.content} {...actions} />
    case "weeklyTip":
      return <WeeklyTipStory content={story.content} {...actions} />
    case "fertiTip":
      return <FertiTipStory content={story.content} {...actions} />
    case "pregnancyWeekContent":
      return <PregnancyWeekContentStory content={story.content} {...actions} />
    case "article":
      return <ArticleStory content={story.content} {...actions} />
    case "guide":
      return <GuideStory content={story.content} {...actions} />
    // The only story with two slides. They are returned as an array, hence the keys.
    case "masterclass":
      return [
        <MasterclassStory1 key="expert" content={story.content} {...actions} />,
        <MasterclassStory2 key="episodes" content={story.content} {...actions} />,
      ]
  }
}

interface StorySheetProps {
  /** Must not change while the sheet is open. */
  stories: readonly HomeStoryItem[]
  /**
   * A position in stories, so it has to come from the same list.
   */
  visibleAtInitialIndex: number
  onClose: () => void
}

/** Plays the home's stories in full screen. */
export const StorySheet = ({ stories, visibleAtInitialIndex, onClose }: StorySheetProps) => {
  const { addStoryToSeenIndices, flushSeenIndices } = useLogStories(stories.length)
  // Shared by the modal, a swipe down and the end of the last story. The slides get the two steps
  // apart: onClose, and the flush as onRedirect.
  const close = () => {
    onClose()
    flushSeenIndices()
  }
  return (
    <Modal isVisible withBackdrop animationType="fade" onClose={close}>
      <Story.Root
        storyDurationMs={7000}
        initialActiveStoryIndex={visibleAtInitialIndex}
        onSwipeDown={close}
        onEndReached={close}
        onVisibleStoryChange={addStoryToSeenIndices}
      >
        {stories.map(story => (
          <Story.Memo key={story.renderId}>
            {getSlides(story, { onClose, onRedirect: flushSeenIndices })}
          </Story.Memo>
        ))}
      </Story.Root>
    </Modal>
  )
}
