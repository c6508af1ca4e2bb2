/*
 * Builds the home of a followed programme: a sticky bar and a header tied to the scroll position,
 * and below them the tabs for sessions, tools and, in some programmes, the consultation.
 * DashboardScreen loads the details and renders Dashboard only once they exist, so the hooks in
 * there can rely on them. The scheduled sessions are shared by the header and the sessions tab.
 * Answers from the tools tab and from the bottom sheet pass through one function, which saves
 * first and logs afterwards.
 */
import { useEffect, useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logFillTherapyTool } from "@/analytics/accountEvents"
import { useTherapyDetails } from "@/api/therapies"
import type { TherapyDetail } from "@/api/therapyRecords"
import {
  type ToolValue,
  useCreateTherapyToolData,
  useGetAllTherapyToolData,
} from "@/api/therapyTools"
import { StickyNavBarComponent } from "@/design/bars/ScrollingHeader/StickyNavBarComponent"
import { heightMap } from "@/design/bars/ScrollingHeader/TherapyHeaderUI"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { Stack } from "@/design/Stack"
import { getDayText } from "@/domain/dates"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppDispatch } from "@/store/hooks"
import { therapyAppointmentCreators } from "@/store/slices/therapyConsultationAppointment"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import type { TherapyItemId } from "../register"
import { scheduleSessions, useGetReferenceDate } from "../schedule"
import { getLastSessionCompleted } from "../sessions/chapterProgress"
import { SessionsTab } from "../sessions/SessionsTab"
import { BACK_ICON } from "../stickyBar"
import { BottomSheetToolInput } from "../tools/BottomSheetToolInput"
import { ToolsTab } from "../tools/ToolsTab"
import { useRhythm } from "../useRhythm"
import ConsultationTab from "./ConsultationTab"
import { TabBar } from "./TabBar"
import { TherapyHeaderDashboardVariant } from "./TherapyHeaderDashboardVariant"
import { useToolSheet } from "./useToolSheet"

/**
 * Runs from 64 under the height of the large header to 48 over it; a height of 400 would give 336
 * to 448. The dashboard's header is drawn with the same lg height, so the two have to change
 * together.
 */
const BAR_RANGE: [number, number] = [heightMap.lg - 64, heightMap.lg + 48]

/** The sleep programme sells its consultation where it doesn't include it. */
const hasConsultation = ({ includeConsultation, slug }: TherapyDetail) =>
  !!includeConsultation || slug === "sleep"

/**
 * The consultation comes last, so leaving it out doesn't shift the positions that Dashboard tests
 * for: 0 for the sessions and 1 for the tools.
 */
const useTabs = (detail: TherapyDetail) => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS" })
  const rhythm = useRhythm(detail.daysBetweenSessions)
  const withConsultation = hasConsultation(detail)
  return useMemo(
    () => [
      { name: t("SESSIONS.NAME", rhythm) },
      { name: t("TOOLS.NAME") },
      ...(withConsultation ? [{ name: t("CONSULTATIONS.NAME") }] : []),
    ],
    [t, rhythm, withConsultation],
  )
}

interface DashboardProps {
  detail: TherapyDetail
  slug: string
  therapyItemId: TherapyItemId
}

/** Saves today's answer to a tool. */
const useAnswer = ({ slug, therapyItemId }: DashboardProps, sessionNumber: number) => {
  const { mutateAsync } = useCreateTherapyToolData()
  return async (
    trackerName: string,
    trackerValue: ToolValue,
    screen: "toolTab" | "BottomSheetToolInput",
  ) => {
    // Read when the answer is given and not while rendering, so a dashboard left open past
    // midnight saves under the new day.
    const date = getDayText()
    // Awaited before the log, so a save that fails throws to the caller and isn't logged as an
    // answer.
    await mutateAsync({ therapyItemId, date, value: trackerValue, slug: trackerName })
    // Not awaited, so the caller is done as soon as the answer is saved.
    void logFillTherapyTool({
      programName: slug,
      trackerName,
      trackerValue,
      sessionNumber,
      screen,
    })
  }
}

const Dashboard = (props: DashboardProps) => {
  const { detail, slug, therapyItemId } = props
  const { bottom } = useSafeAreaInsets()
  // One scroll value drives both the sticky bar and the header, which keeps them in step.
  const { scrollY, scrollHandler } = useScrollHandler()
  const [tab, setTab] = useState(0)
  const tabs = useTabs(detail)
  const reference = useGetReferenceDate(detail)
  const { daysBetweenSessions } = detail
  // Scheduled again only when the sessions, the reference date or the interval change; otherwise
  // the header and the tab keep getting the same array.
  const sessions = useMemo(
    () => scheduleSessions(detail.sessions, reference, daysBetweenSessions),
    [detail.sessions, reference, daysBetweenSessions],
  )
  const lastSessionCompleted = getLastSessionCompleted(sessions)
  // The last completed session only goes into the log; the saved answer doesn't contain it.
  const answer = useAnswer(props, lastSessionCompleted)
  const { data: answers } = useGetAllTherapyToolData(therapyItemId)
  // Has no tool to ask for until the answers have arrived, so the sheet doesn't open for something
  // that was already answered today.
  const sheet = useToolSheet(detail.tools, answers)

  // The bar and the bottom sheet are siblings of the scroll view, so they don't scroll away with
  // its content.
  return (
    <Stack grow>
      <StickyNavBarComponent
        title={detail.title}
        icons={BACK_ICON}
        animatedScrollY={scrollY}
        outputRange={BAR_RANGE}
      />
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom + 24 }}
      >
        <TherapyHeaderDashboardVariant
          slug={slug}
          therapyItemId={therapyItemId}
          detail={detail}
          sessions={sessions}
          scrollY={scrollY}
        />
        <Stack grow color="secondary" gap={16} paddingHorizontal={16} paddingTop={8}>
          <TabBar tabs={tabs} currentIndex={tab} onTabPress={setTab} />
          {tab === 0 && (
            <SessionsTab
              slug={slug}
              sessions={sessions}
              threadId={detail.communityChatThreadId}
              therapyItemId={therapyItemId}
              daysBetweenSessions={daysBetweenSessions}
            />
          )}
          {tab === 1 && (
            <ToolsTab
              tools={detail.tools}
              therapyItemId={therapyItemId}
              programName={detail.slug}
              lastSessionCompleted={lastSessionCompleted}
              onToolValuePressed={(tool, value) => answer(tool, value, "toolTab")}
            />
          )}
          {tab === 2 && <ConsultationTab therapyItemId={therapyItemId} />}
        </Stack>
      </Animated.ScrollView>
      <BottomSheetToolInput
        {...sheet}
        onSubmit={async value => {
          // There is no such tool once everything is answered, and then a submitted value is
          // dropped.
          if (sheet.unDoneTool) await answer(sheet.unDoneTool.slug, value, "BottomSheetToolInput")
        }}
      />
    </Stack>
  )
}

/** The home of a programme that the user follows. */
const DashboardScreen = () => {
  const {
    slug = "",
    therapyItemId = "",
    resetConsultationStore,
  } = useScreenParams(THERAPY_STACK.DASHBOARD_SCREEN)
  const dispatch = useAppDispatch()
  // An effect, because dispatching while rendering could update other components in the middle of
  // it. It runs on mount and when the flag changes, not on each render.
  useEffect(() => {
    if (resetConsultationStore) dispatch(therapyAppointmentCreators.resetAppointment())
  }, [resetConsultationStore, dispatch])

  const { data, isLoadingError, failureReason, refetch } = useTherapyDetails(therapyItemId)
  // Tested before the error, so the dashboard shows whenever there are details, whatever the error
  // flag says.
  if (data) return <Dashboard detail={data} slug={slug} therapyItemId={therapyItemId} />
  return (
    <LoaderWithStatusComponent isError={isLoadingError} failure={failureReason} onRetry={refetch} />
  )
}

export default DashboardScreen
