import type { TherapyChapter, TherapyContent, TherapySession } from "@/api/therapyRecords"

import type { TherapyItemId } from "../register"

export interface SessionContentParams {
  /** From 0. */
  sessionIndex: number
  /** The chapters that are still to be played, in their order. */
  chapterIndexFlow: readonly number[]
  /** Among the chapter's contents, where to begin. */
  initialContentIndex: number
  /** Of the programme. */
  slug: string
  therapyItemId: TherapyItemId
  /** Led through the session, or to a content that the user has picked. */
  consumptionType: "guided" | "picking"
}

/** Stands between the contents, or after them. */
interface Interstitial {
  type: "preActivity" | "endChapter" | "endSession"
  title?: string | null
  order: number
}

export type SessionContentPage = TherapyContent | Interstitial

const INTERSTITIALS: readonly string[] = ["preActivity", "endChapter", "endSession"]

export const isContent = (page: SessionContentPage): page is TherapyContent =>
  !INTERSTITIALS.includes(page.type)

const getFirstTraining = (content: readonly TherapyContent[]) =>
  content.findIndex(({ isTraining }) => isTraining)

const hasUndoneLesson = ({ chapters }: Pick<TherapySession, "chapters">) =>
  chapters.some(({ content }) => content.some(({ isTraining, done }) => !isTraining && !done))

/** A chapter's contents, what leads over to its exercises, and its end. */
export const formatChapterContent = (
  session: Pick<TherapySession, "chapters">,
  chapterIndex: number,
): SessionContentPage[] | undefined => {
  const chapter = session.chapters[chapterIndex]
  if (!chapter) return undefined
  const { content, title } = chapter
  const order = content.at(-1)?.order ?? 0
  const end: Interstitial = hasUndoneLesson(session)
    ? { type: "endChapter", title, order }
    : { type: "endSession", title: "", order }

  const firstTraining = getFirstTraining(content)
  const training = content[firstTraining]
  if (!training) return [...content, end]
  return [
    ...content.slice(0, firstTraining),
    { type: "preActivity", title: training.title, order: training.order },
    ...content.slice(firstTraining),
    end,
  ]
}

/** The page on which a content stands. Before the first exercise its introduction comes. */
export const getInitialSessionContentIndex = (
  chapter: Pick<TherapyChapter, "content"> | undefined,
  initialContentIndex: number,
) => {
  const firstTraining = getFirstTraining(chapter?.content ?? [])
  return firstTraining < 0 || initialContentIndex <= firstTraining
    ? initialContentIndex
    : initialContentIndex + 1
}
