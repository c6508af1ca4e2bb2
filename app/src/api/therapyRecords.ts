import { captureMessage } from "@/platform/vendors/crashReporting"

import type { ApiResponse } from "./http/http"

/** Whom a programme is for: a parent, or a child. */
export const THERAPY_TARGET = { PATIENT: "patient", CHILD: "child" } as const
/** From when its sessions are counted: the birth of the first child, or the start of the programme. */
export const THERAPY_TRIGGER = { NEW_BORN: "NEW_BORN", CHILD_LINKED: "CHILD_LINKED" } as const
export const FORM_TYPE = { ONBOARDING: "onboarding", OFFBOARDING: "offboarding" } as const

export type ContentType = "video" | "audio" | "article" | "guide"
type Id = number | string
type Missing = null | undefined
export type MediaFile = { url: string }

/**
 * How the services name each kind of content: the component and type of a content, those of the mark
 * that it is done, and the field that holds the record.
 */
const KINDS = {
  video: {
    component: "therapy-content.video",
    block: "therapy_content_videos",
    trackerComponent: "therapy-tracker.video",
    tracker: "therapy_tracker_videos",
    field: "video",
  },
  audio: {
    component: "therapy-content.audio",
    block: "therapy_content_audio",
    trackerComponent: "therapy_tracker_audio",
    tracker: "therapy_tracker_audio",
    field: "audio",
  },
  article: {
    component: "therapy-content.post",
    block: "therapy_content_posts",
    trackerComponent: "therapy_tracker_post",
    tracker: "therapy_tracker_posts",
    field: "post",
  },
  guide: {
    component: "therapy-content.guide",
    block: "therapy_content_guides",
    trackerComponent: "therapy_tracker_guide",
    tracker: "therapy_tracker_guides",
    field: "guide",
  },
} as const

const TYPES = Object.keys(KINDS) as ContentType[]

/** How a content is marked as done. */
export const describeDoneMark = ({ id, type }: { id: Id; type: ContentType }) => ({
  blockType: KINDS[type].tracker,
  [KINDS[type].field]: id,
})

export interface Expert {
  id?: Id
  name: string
  title?: string | null
  description?: string | null
  picture?: MediaFile | null
}

/** What the pages of the kinds show; each kind has some of it. */
interface LinkedRecord {
  id: Id
  title?: string | null
  cover?: MediaFile | null
  content?: string | null
  experts?: readonly Expert[] | null
  audio?: MediaFile | null
  video?: MediaFile | null
  guideContent?: string | null
  files?: readonly (MediaFile & { id: Id; formats?: { large?: MediaFile } | null })[] | null
  theme?: string | null
  slug?: string | null
}

interface ServerBlock {
  __component: string
  blockType?: string
  isTraining?: boolean | null
  video?: LinkedRecord | null
  audio?: LinkedRecord | null
  post?: LinkedRecord | null
  guide?: LinkedRecord | null
}

interface ChapterFields {
  title: string
  /** Address of an SVG drawing. */
  illustration?: string | null
}

interface SessionFields {
  title: string
  description?: string | null
  video: MediaFile
  videoCover: MediaFile
}

type ServerSession = SessionFields & {
  chapters: (ChapterFields & { content: (ServerBlock | null)[] })[]
}

export interface TherapyTracker {
  id: Id
  __component?: string
  blockType?: string
}

export interface TherapyForm {
  type: string
  slug: string
}

export interface TherapyTool {
  slug: string
  title: string
}

interface DetailFields {
  id: Id
  slug: string
  title: string
  catchPhrase?: string | null
  video?: MediaFile | null
  daysBetweenSessions?: number | null
  trigger?: string | null
  startDate?: string | null
  started?: boolean | null
  childId?: number | null
  includeConsultation?: boolean | null
  /** The consultation that is booked for it. */
  consultationId?: number | null
  forms?: readonly TherapyForm[] | null
  onboardingCompleted?: boolean | null
  offboardingCompleted?: boolean | null
  onboardingAnswersId?: Id | null
  offboardingAnswersId?: Id | null
  communityChatThreadId?: Id | null
  chatNotSeenCount?: number | null
  tools?: readonly TherapyTool[] | null
  trackers: readonly (TherapyTracker | null)[]
}

/** A followed programme as the service answers it. */
export interface ServerTherapyDetail extends DetailFields {
  sessions: ServerSession[]
  /** Its community's room in older records. */
  chatThreadId?: Id | null
}

export interface TherapyContent extends Omit<LinkedRecord, "id"> {
  /** Of the linked record; missing where a catalogue's content is linked to none. */
  id?: Id
  type: ContentType
  /** From 1, in its chapter. */
  order: number
  /** An exercise, not a lesson. */
  isTraining?: boolean | null
  /** Absent in the catalogue. */
  done?: boolean
}

export interface TherapyChapter extends ChapterFields {
  order: number
  content: TherapyContent[]
  /** The number of contents when all are done. */
  firstUnfinishedContentIndex?: number
}

/** A session as the catalogue shows it. */
export interface LandingSession extends SessionFields {
  order: number
  chapters: TherapyChapter[]
}

export interface TherapySession extends LandingSession {
  /** From 0 to 100, with its fraction. */
  progress: number
  /** The number of chapters when nothing is left to do. */
  firstUnfinishedChapterIndex: number
}

/** A followed programme. */
export interface TherapyDetail extends DetailFields {
  sessions: TherapySession[]
}

interface ServerComment {
  id: Id
  content: string
  authorName?: string | null
  authorTitle?: string | null
  picture?: MediaFile | null
}

interface LandingFields {
  title: string
  catchPhrase?: string | null
  video?: MediaFile | null
  description?: string | null
  includeConsultation?: boolean | null
  daysBetweenSessions?: number | null
  experts?: readonly Expert[] | null
  questions?: readonly { question: string; answer: string }[] | null
}

export type ServerTherapyLanding = LandingFields & {
  comments?: readonly (ServerComment | null)[] | null
  sessions: ServerSession[]
}

export interface TherapyVerbatim {
  id: Id
  content: string
  author: { name: string; title?: string; picture?: MediaFile }
}

export interface TherapyLanding extends LandingFields {
  comments: TherapyVerbatim[]
  sessions: LandingSession[]
}

const present = <Item>(list: readonly (Item | Missing)[] | Missing) =>
  (list ?? []).filter((item): item is Item => item !== null && item !== undefined)

const markContents = (sessions: readonly ServerSession[] | Missing) => {
  for (const session of present(sessions))
    for (const chapter of present(session.chapters))
      for (const block of present(chapter.content)) {
        const type = TYPES.find(each => KINDS[each].component === block.__component)
        if (type) block.blockType = KINDS[type].block
      }
}

/** Names the kinds as those do who write into the cached answer. */
export const markDetail = (answer: ApiResponse<ServerTherapyDetail>) => {
  for (const tracker of present(answer.data.trackers)) {
    const type = TYPES.find(each => KINDS[each].trackerComponent === tracker.__component)
    if (type) tracker.blockType = KINDS[type].tracker
  }
  markContents(answer.data.sessions)
  return answer
}

export const markLanding = (answer: ApiResponse<ServerTherapyLanding>) => {
  markContents(answer.data.sessions)
  return answer
}

const typeOf = ({ blockType }: ServerBlock) => TYPES.find(type => KINDS[type].block === blockType)

/** The linked record's fields win over those of the block that links it. */
const formatContent = (block: ServerBlock, type: ContentType, order: number): TherapyContent => {
  const { blockType: _, [KINDS[type].field]: record, ...fields } = block
  // Only the linked record's own file may stand in a field that is named like the link.
  return { ...(fields as object), type, ...record, order }
}

type DoneMarks = Record<ContentType, Set<string>>

const readDoneMarks = (trackers: DetailFields["trackers"]): DoneMarks => {
  const marksOf = (type: ContentType) =>
    new Set(
      present(trackers)
        .filter(({ blockType }) => blockType === KINDS[type].tracker)
        .map(({ id }) => String(id)),
    )
  return {
    video: marksOf("video"),
    audio: marksOf("audio"),
    article: marksOf("article"),
    guide: marksOf("guide"),
  }
}

const formatChapter = (
  { content: blocks, ...chapter }: ServerSession["chapters"][number],
  index: number,
  marks: DoneMarks,
) => {
  const linked = blocks.flatMap(block => {
    const type = block && typeOf(block)
    return type && block[KINDS[type].field] ? [{ block, type }] : []
  })
  if (linked.length < blocks.length)
    captureMessage("Some content items are not correctly linked", { chapter: chapter.title })
  const content = linked.map(({ block, type }, place) => {
    const formatted = formatContent(block, type, place + 1)
    return { ...formatted, done: marks[type].has(String(formatted.id)) }
  })
  const firstUnfinished = content.findIndex(({ done }) => !done)
  return {
    ...chapter,
    content,
    order: index + 1,
    firstUnfinishedContentIndex: firstUnfinished < 0 ? content.length : firstUnfinished,
  }
}

const formatSession = (
  { chapters: raw, ...session }: ServerSession,
  index: number,
  marks: DoneMarks,
): TherapySession => {
  const chapters = raw.map((chapter, place) => formatChapter(chapter, place, marks))
  const contents = chapters.flatMap(({ content }) => content)
  const firstUnfinished = chapters.findIndex(({ content }) => content.some(({ done }) => !done))
  const isOver = firstUnfinished < 0
  return {
    ...session,
    chapters,
    order: index + 1,
    progress: isOver ? 100 : (contents.filter(({ done }) => done).length / contents.length) * 100,
    firstUnfinishedChapterIndex: isOver ? chapters.length : firstUnfinished,
  }
}

export const formatTherapyDetails = ({
  data,
}: Pick<ApiResponse<ServerTherapyDetail>, "data">): TherapyDetail => {
  const marks = readDoneMarks(data.trackers)
  return {
    ...data,
    communityChatThreadId: data.communityChatThreadId ?? data.chatThreadId,
    sessions: data.sessions.map((session, index) => formatSession(session, index, marks)),
  }
}

const formatLandingSession = (
  { chapters, ...session }: ServerSession,
  index: number,
): LandingSession => ({
  ...session,
  order: index + 1,
  chapters: chapters.map(({ content, ...chapter }, place) => ({
    ...chapter,
    order: place + 1,
    content: content.flatMap((block, position) => {
      const type = block && typeOf(block)
      return type ? [formatContent(block, type, position + 1)] : []
    }),
  })),
})

export const formatTherapyLanding = ({
  data,
}: Pick<ApiResponse<ServerTherapyLanding>, "data">): TherapyLanding => ({
  ...data,
  comments: present(data.comments).map(({ id, content, authorName, authorTitle, picture }) => ({
    id,
    content,
    author: {
      name: authorName ?? "",
      title: authorTitle ?? undefined,
      picture: picture ?? undefined,
    },
  })),
  sessions: data.sessions.map(formatLandingSession),
})

/** The cached answer once a content is done; nothing where none is cached. */
export const updateTherapyDetailCache = <
  Answer extends { data: Pick<ServerTherapyDetail, "trackers"> },
>(
  answer: Answer | undefined,
  { id, type }: { id: Id; type: ContentType },
) => {
  if (!answer) return undefined
  const blockType = KINDS[type].tracker
  const others = present(answer.data.trackers).filter(
    tracker => tracker.id !== id || tracker.blockType !== blockType,
  )
  return { ...answer, data: { ...answer.data, trackers: [...others, { id, blockType }] } }
}
