/*
 * Plays one chapter of a therapy session as a row of pages. The outer component reads the route
 * parameters, loads the programme and derives the pages, and shows a loader until all of that is
 * there. Player then holds the position as its one piece of state and hands the same index to the
 * pager and to the control bar. The bar's main button marks a content as done through the API
 * before it turns the page; on an end page it leads to a form, into the next chapter, or back.
 */
import { useEffect, useMemo, useState } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import {
  logDoneTherapyContent,
  logDropTherapyGuidedFlow,
  logOpenTherapyChatRoom,
  logViewTherapyContent,
} from "@/analytics/accountEvents"
import { useWhenInFront } from "@/api/http/screenFocus"
import { useTherapyContentTracker, useTherapyDetails } from "@/api/therapies"
import {
  FORM_TYPE,
  type TherapyChapter,
  type TherapyDetail,
  type TherapySession,
} from "@/api/therapyRecords"
import { audioPlayer } from "@/content/audio/audioPlayer"
import { Stack } from "@/design/Stack"
import { clamp } from "@/domain/numbers"
import { goBack } from "@/navigation/navigate"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import { openTherapy, replaceTherapy } from "../openTherapy"
import { getLastSessionCompleted } from "../sessions/chapterProgress"
import { ArticleContent } from "./ArticleContent"
import { AudioContent } from "./AudioContent"
import { ControlBar } from "./ControlBar"
import { GuideContent } from "./GuideContent"
import { EndChapter, EndSession, PreActivity } from "./Interstitials"
import { Pager } from "./Pager"
import {
  formatChapterContent,
  getInitialSessionContentIndex,
  isContent,
  type SessionContentPage,
  type SessionContentParams,
} from "./pages"
import { VideoContent } from "./VideoContent"

/**
 * All of it is resolved by the screen below: chapter is the first one of chapterIndexFlow, and
 * pages holds at least the end page, so Player needs no checks for missing data.
 */
interface PlayerProps {
  params: SessionContentParams
  detail: TherapyDetail
  session: TherapySession
  chapter: TherapyChapter
  pages: readonly SessionContentPage[]
}

/** What all events tell of a page. */
const describePage = (
  { slug, sessionIndex }: SessionContentParams,
  page: SessionContentPage,
  index: number,
) => ({
  programName: slug,
  sessionNumber: sessionIndex + 1,
  contentNumber: index + 1,
  contentType: isContent(page) && page.isTraining ? ("exercise" as const) : ("content" as const),
  contentFormat: page.type,
})

/** Where the end of a chapter leads: to the evaluation, back, or into the next chapter. */
const finishChapter = ({ params, detail, session }: PlayerProps) => {
  const { slug, therapyItemId, sessionIndex, chapterIndexFlow, consumptionType } = params
  // sessionIndex counts from 0, so in a programme of 8 sessions only index 7 can end it. Progress
  // needs to be above 99 rather than exactly 100, so 99.5 counts as well.
  const isProgramOver = session.progress > 99 && sessionIndex === detail.sessions.length - 1
  const form = detail.forms?.find(({ type }) => type === FORM_TYPE.OFFBOARDING)
  if (isProgramOver && form && !detail.offboardingCompleted)
    return openTherapy(THERAPY_STACK.FORM_RUNNER_SCREEN, {
      slug: form.slug,
      formAnswerId: detail.offboardingAnswersId,
      therapyItemId,
      therapySlug: slug,
      purpose: "offBoarding",
      redirectTo: "dashboard",
    })

  // Drops the chapter that has just been played: a flow of [2, 0, 1] goes on as [0, 1], and
  // chapter 0 opens at its first unfinished content.
  const [, ...next] = chapterIndexFlow
  // A content that was picked by hand doesn't lead on to other chapters. A guided run ends here
  // too, once its flow holds no further chapter.
  if (consumptionType !== "guided" || !next.length) return goBack()
  replaceTherapy(THERAPY_STACK.SESSION_CONTENT_SCREEN, {
    ...params,
    chapterIndexFlow: next,
    initialContentIndex: session.chapters[next[0]]?.firstUnfinishedContentIndex ?? 0,
  })
}

const Player = (props: PlayerProps) => {
  const { params, detail, session, chapter, pages } = props
  const { slug, therapyItemId, initialContentIndex, consumptionType } = params
  const { top, bottom } = useSafeAreaInsets()
  // Read once, when Player mounts; later the position changes through the buttons. The given index
  // counts contents, not pages: if the first exercise is content 2, content 3 stands on page 4,
  // because the introduction to the exercises takes a page.
  const [position, setPosition] = useState(() =>
    getInitialSessionContentIndex(chapter, initialContentIndex),
  )
  // A chapter can have become shorter since the link to it was made.
  const index = clamp(position, { min: 0, max: pages.length - 1 })
  // Always defined: an end page closes even an empty chapter, so the upper bound of the clamp is
  // never below 0.
  const page = pages[index]
  const { mutateAsync, isPending } = useTherapyContentTracker(detail.id, therapyItemId)
  const whenInFront = useWhenInFront()
  const event = describePage(params, page, index)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page is viewed when it comes
  useEffect(() => {
    // Runs on mount and whenever the index changes. The introduction and the end pages aren't
    // contents, so no view is logged for them.
    if (isContent(page)) void logViewTherapyContent({ ...event, contentFlow: consumptionType })
  }, [index])

  const hasAudio = pages.some(({ type }) => type === "audio")
  // The effect starts nothing; it only hands over stop as its cleanup, so that the sound doesn't
  // outlive the chapter when the screen is left.
  useEffect(() => (hasAudio ? audioPlayer.stop : undefined), [hasAudio])

  // Counts from the clamped index, not from the raw position, which may lie past the end. At the
  // first page -1 stays at 0, and at the last page +1 stays there.
  const turn = (by: 1 | -1) => setPosition(clamp(index + by, { min: 0, max: pages.length - 1 }))

  const handleCTAPress = async () => {
    if (page.type === "preActivity") return turn(1)
    // The end pages have nothing to mark as done. Below this line page is a content with an id,
    // which the request needs.
    if (!isContent(page) || page.id === undefined) return finishChapter(props)
    void logDoneTherapyContent({ ...event, contentFlow: consumptionType })
    // Both outcomes become a boolean, so a failed request leaves the page where it is and doesn't
    // throw out of the press. On success index + 1 exists, since an end page follows the last
    // content.
    const isMarked = await whenInFront(mutateAsync({ id: page.id, type: page.type })).then(
      () => true,
      () => false,
    )
    // She may have turned the page meanwhile.
    if (isMarked) setPosition(current => (current === index ? index + 1 : current))
  }

  const handleBackPress = () => {
    // Only a guided run can be dropped; leaving a picked content isn't logged as such.
    if (consumptionType === "guided") void logDropTherapyGuidedFlow(event)
    goBack()
  }

  const openChat = () => {
    const lastSessionCompleted = getLastSessionCompleted(detail.sessions)
    void logOpenTherapyChatRoom({
      programName: slug,
      ctaOrigin: "EndSessionScreen",
      lastSessionCompleted,
    })
    const threadId = detail.communityChatThreadId
    replaceTherapy(THERAPY_STACK.COMMUNITY_CHAT_SCREEN, { threadId, slug, lastSessionCompleted })
  }

  const renderItem = (item: SessionContentPage, place: number) => {
    const frame = { top, onBackPress: handleBackPress }
    // Elements are made for all pages at once, so video and audio need to be told which of them is
    // the one in view.
    const isCurrent = place === index
    if (!isContent(item)) {
      // The introduction shows a preview of the exercise that follows it. formatChapterContent
      // puts the two side by side, and the check narrows the type.
      const next = pages[place + 1]
      if (item.type === "preActivity")
        return next && isContent(next) ? (
          <PreActivity {...frame} nextContent={next} onContentPress={() => turn(1)} />
        ) : null
      return item.type === "endSession" ? (
        <EndSession
          top={top}
          daysBetweenSessions={detail.daysBetweenSessions}
          onChatCardPress={openChat}
        />
      ) : (
        <EndChapter {...frame} chapterTitle={chapter.title} icon={chapter.illustration} />
      )
    }
    if (item.type === "article") return <ArticleContent {...frame} {...item} />
    if (item.type === "guide") return <GuideContent {...frame} {...item} />
    if (item.type === "video") return <VideoContent {...frame} {...item} play={isCurrent} />
    return <AudioContent {...frame} content={item} isFocused={isCurrent} />
  }

  return (
    <Stack grow>
      <Pager index={index} pages={pages.map(renderItem)} />
      <Stack color="primary" padding={16} paddingBottom={bottom + 16}>
        <Stack.Absolute top={-1} left={0} right={0} height={1} color="subtle" />
        <ControlBar
          sessionNumber={session.order}
          chapterTitle={chapter.title}
          totalContent={chapter.content.length}
          workflow={pages}
          currentIndex={index}
          onCTAPress={handleCTAPress}
          isCTALoading={isPending}
          onPreviousPress={() => turn(-1)}
          onNextPress={() => turn(1)}
          daysBetweenSessions={detail.daysBetweenSessions}
        />
      </Stack>
    </Stack>
  )
}

/** Plays one chapter of a session, page by page. */
const SessionContentScreen = () => {
  const {
    sessionIndex = 0,
    chapterIndexFlow = [],
    initialContentIndex = 0,
    slug = "",
    therapyItemId = "",
    consumptionType = "picking",
  } = useScreenParams(THERAPY_STACK.SESSION_CONTENT_SCREEN)
  const { data, isLoadingError, failureReason, refetch } = useTherapyDetails(therapyItemId)
  const session = data?.sessions[sessionIndex]
  // An empty flow falls back to the first chapter.
  const [chapterIndex = 0] = chapterIndexFlow
  const chapter = session?.chapters[chapterIndex]
  // formatChapterContent builds a new array on each call; the memo keeps the same one until the
  // session or the chapter changes.
  const pages = useMemo(
    () => session && formatChapterContent(session, chapterIndex),
    [session, chapterIndex],
  )
  if (!data || !session || !chapter || !pages)
    return (
      <LoaderWithStatusComponent
        isError={isLoadingError}
        failure={failureReason}
        onRetry={refetch}
      />
    )
  return (
    <Player
      params={{
        sessionIndex,
        chapterIndexFlow,
        initialContentIndex,
        slug,
        therapyItemId,
        consumptionType,
      }}
      detail={data}
      session={session}
      chapter={chapter}
      pages={pages}
    />
  )
}

export default SessionContentScreen
