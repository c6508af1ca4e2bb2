/*
 * Picks the screen for the main button of a session from two facts: whether there is any progress,
 * and whether a film exists. The choice is logged first, whichever screen follows.
 */
import { logSelectTherapyGuidedFlow, logViewTherapyIntroVideo } from "@/analytics/accountEvents"
import type { TherapySession } from "@/api/therapyRecords"
import { THERAPY_STACK } from "@/navigation/routes"

import { openTherapy } from "../openTherapy"
import type { TherapyItemId } from "../register"
import { listUnfinishedChapters } from "./chapterProgress"

interface SessionToOpen {
  session: TherapySession
  /** From 0. */
  sessionIndex: number
  /** Of the programme. */
  slug: string
  therapyItemId: TherapyItemId
}

/** Begins a session with its film, or goes on where it was left. */
export const handleTherapyContentNavigation = ({
  session,
  sessionIndex,
  slug,
  therapyItemId,
}: SessionToOpen) => {
  const { chapters, progress, firstUnfinishedChapterIndex } = session
  // In a finished session the index lies one past the last chapter, so this is undefined; then the
  // event has no chapterName and nothing opens below.
  const chapter = chapters[firstUnfinishedChapterIndex]
  const event = { programName: slug, sessionNumber: sessionIndex + 1 }
  void logSelectTherapyGuidedFlow({ ...event, chapterName: chapter?.title })
  // Without progress the film comes first, and the start screen stands in when there is no film.
  // Content opens only once something is done.
  if (!progress && !session.video?.url)
    openTherapy(THERAPY_STACK.SESSIONS_START_SCREEN, { session, slug, therapyItemId })
  else if (!progress) {
    void logViewTherapyIntroVideo({ ...event, flow: "guided" })
    openTherapy(THERAPY_STACK.SESSION_INTRO_VIDEO_SCREEN, {
      session,
      origin: "cta",
      slug,
      therapyItemId,
    })
  } else if (chapter?.firstUnfinishedContentIndex !== undefined)
    openTherapy(THERAPY_STACK.SESSION_CONTENT_SCREEN, {
      slug,
      sessionIndex,
      chapterIndexFlow: listUnfinishedChapters(chapters, firstUnfinishedChapterIndex),
      initialContentIndex: chapter.firstUnfinishedContentIndex,
      therapyItemId,
      consumptionType: "guided",
    })
}
