/*
 * Lists a programme's sessions and, below them, a card that opens the community chat. A session
 * that is still locked shows only when it opens; an open one gets a recap whose callbacks lead to
 * its film, to a single picked content, or to the guided way through
 * handleTherapyContentNavigation. The film and the chat send their analytics event first and
 * navigate without waiting for it.
 */
import { useTranslation } from "react-i18next"

import { logOpenTherapyChatRoom, logViewTherapyIntroVideo } from "@/analytics/accountEvents"
import type { TherapyDetail } from "@/api/therapyRecords"
import { Stack } from "@/design/Stack"
import { THERAPY_STACK } from "@/navigation/routes"

import { openTherapy } from "../openTherapy"
import type { TherapyItemId } from "../register"
import { type DashboardSession, isUnlocked } from "../schedule"
import type { SessionRhythm } from "../useRhythm"
import { ChatCard } from "./ChatCard"
import { getLastSessionCompleted } from "./chapterProgress"
import { handleTherapyContentNavigation } from "./openSession"
import { SessionRecap, SessionRecapUnavailable } from "./SessionRecap"

interface SessionsTabProps extends SessionRhythm {
  /** Of the programme. */
  slug: string
  sessions: readonly DashboardSession[]
  threadId: TherapyDetail["communityChatThreadId"]
  therapyItemId: TherapyItemId
}

export const SessionsTab = ({
  slug,
  sessions,
  threadId,
  therapyItemId,
  daysBetweenSessions,
}: SessionsTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.DEFAULT.CHAT_CARD" })

  const openChat = () => {
    // This counts by position, not by how many are complete: progress of 100, 0, 100, 0 gives 3.
    // The event and the chat screen receive the same number.
    const lastSessionCompleted = getLastSessionCompleted(sessions)
    void logOpenTherapyChatRoom({
      programName: slug,
      ctaOrigin: "dashboardFooter",
      lastSessionCompleted,
    })
    openTherapy(THERAPY_STACK.COMMUNITY_CHAT_SCREEN, { threadId, slug, lastSessionCompleted })
  }

  return (
    <Stack gap={16}>
      {sessions.map((session, sessionIndex) => {
        const { order, unlockDate, current, video } = session
        // Both halves matter: a session without an unlockDate has no day to show, so it falls
        // through to the recap even if isUnlocked says no.
        if (unlockDate && !isUnlocked(session))
          return (
            <SessionRecapUnavailable
              key={order}
              sessionNumber={order}
              unlockDate={unlockDate}
              daysBetweenSessions={daysBetweenSessions}
            />
          )
        const playVideo = () => {
          // "picking" sets a film chosen from its card apart from the "guided" one that
          // openSession.ts logs.
          void logViewTherapyIntroVideo({
            programName: slug,
            flow: "picking",
            sessionNumber: order,
          })
          openTherapy(THERAPY_STACK.SESSION_INTRO_VIDEO_SCREEN, {
            origin: "videoCard",
            videoUrl: video?.url,
          })
        }
        // sessionIndex is the place in the whole list, from 0, so filtering the list before the
        // map would open the wrong session. A picked content gets a flow of its own chapter alone,
        // such as [2], while the guided way lists the unfinished chapters.
        return (
          <SessionRecap
            key={order}
            session={session}
            current={current}
            daysBetweenSessions={daysBetweenSessions}
            onVideoPress={playVideo}
            onContentPress={(initialContentIndex, chapterIndex) =>
              openTherapy(THERAPY_STACK.SESSION_CONTENT_SCREEN, {
                slug,
                sessionIndex,
                chapterIndexFlow: [chapterIndex],
                initialContentIndex,
                therapyItemId,
                consumptionType: "picking",
              })
            }
            onCTAPress={() =>
              handleTherapyContentNavigation({ session, sessionIndex, slug, therapyItemId })
            }
          />
        )
      })}
      <ChatCard title={t("TITLE")} details={t("DETAILS")} onPress={openChat} />
    </Stack>
  )
}
