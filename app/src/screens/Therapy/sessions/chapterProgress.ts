import type { TherapyChapter, TherapyContent } from "@/api/therapyRecords"

type Content = readonly Pick<TherapyContent, "done" | "isTraining">[]
export type ContentState = "default" | "intermediate" | "done"

/** The place of the last content that is done, -1 for none. An exercise counts as the last lesson. */
export const getLastDoneIndex = (content: Content) => {
  if (content[0]?.done === undefined) return -1
  const lessons = content.filter(({ isTraining }) => !isTraining).length
  return Math.min(
    content.findLastIndex(({ done }) => done),
    lessons - 1,
  )
}

/** "intermediate" is what was skipped. */
export const getContentState = (
  done: boolean | undefined,
  index: number,
  lastDoneIndex: number,
): ContentState => {
  if (done) return "done"
  return index <= lastDoneIndex ? "intermediate" : "default"
}

type Chapters = readonly Pick<TherapyChapter, "content" | "firstUnfinishedContentIndex">[]

/** The chapters, from this one on, that still have something to do. */
export const listUnfinishedChapters = (chapters: Chapters, from: number) =>
  chapters.flatMap(({ content, firstUnfinishedContentIndex = 0 }, index) =>
    index >= from && firstUnfinishedContentIndex < content.length ? [index] : [],
  )

/** From here on a session is as good as complete: nothing offers to go on with it. */
export const FINISHED = 99.9

/** The number of the last session that is complete, whatever lies before it; 0 for none. */
export const getLastSessionCompleted = (sessions: readonly { progress: number }[]) =>
  sessions.findLastIndex(({ progress }) => progress === 100) + 1
