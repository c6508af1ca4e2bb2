/*
 * Draws the top of the dashboard over the programme's video and decides which actions it offers.
 * getHeaderState tells from the sessions whether one can be opened, one has to be waited for or
 * all are over, and the start button, the countdown and the evaluation button follow from that.
 * The chat button is there in every state, with a line below it when messages are unread.
 */
import { useTranslation } from "react-i18next"
import type { Animated } from "react-native"

import { logOpenTherapyChatRoom, logStartTherapyOffboarding } from "@/analytics/accountEvents"
import { useUnseenMessageCount } from "@/api/chat/threads"
import { FORM_TYPE, type TherapyDetail } from "@/api/therapyRecords"
import { Button } from "@/design/Button"
import { TherapyHeaderUI } from "@/design/bars/ScrollingHeader/TherapyHeaderUI"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { THERAPY_STACK } from "@/navigation/routes"

import { openTherapy } from "../openTherapy"
import type { TherapyItemId } from "../register"
import type { DashboardSession } from "../schedule"
import { getLastSessionCompleted } from "../sessions/chapterProgress"
import { handleTherapyContentNavigation } from "../sessions/openSession"
import { useRhythm } from "../useRhythm"
import { Countdown } from "./Countdown"
import { getHeaderState } from "./headerState"

interface HeaderProps {
  /** Of the programme. */
  slug: string
  therapyItemId: TherapyItemId
  detail: TherapyDetail
  sessions: readonly DashboardSession[]
  /**
   * Owned by the dashboard, which gives the same value to its sticky bar.
   */
  scrollY: Animated.Value
}

/** The programme's film, and over it what comes next. */
export const TherapyHeaderDashboardVariant = ({
  slug,
  therapyItemId,
  detail,
  sessions,
  scrollY,
}: HeaderProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.DEFAULT.DASHBOARD" })
  const { daysBetweenSessions, communityChatThreadId: threadId, forms } = detail
  const rhythm = useRhythm(daysBetweenSessions)
  // The fetched count wins even when it is 0, and the one in the details bridges the time until it
  // is there. With 0 fetched and 3 in the details, the line stays hidden; || would show 3.
  const unread = useUnseenMessageCount(threadId).data ?? detail.chatNotSeenCount ?? 0
  // A current session is open until it is finished, and then the one after it becomes next, so the
  // two are never both set. If the second of three is current and finished, next is the third; if
  // the third is, isOver is true. Without a current session, none of them applies.
  const { open, next, isOver } = getHeaderState(sessions)
  // Without an offboarding form the evaluation button stays away, even when all sessions are over.
  const form = forms?.find(({ type }) => type === FORM_TYPE.OFFBOARDING)

  // Two slugs meet here: formSlug names the form to run, while slug names the programme, in the
  // log and as therapySlug.
  const evaluate = (formSlug: string) => {
    void logStartTherapyOffboarding({ programName: slug })
    openTherapy(THERAPY_STACK.FORM_RUNNER_SCREEN, {
      slug: formSlug,
      formAnswerId: detail.offboardingAnswersId,
      therapyItemId,
      therapySlug: slug,
      purpose: "offBoarding",
    })
  }

  const openChat = () => {
    // Worked out once per press, so the log and the chat screen get the same number.
    const lastSessionCompleted = getLastSessionCompleted(sessions)
    void logOpenTherapyChatRoom({
      programName: slug,
      ctaOrigin: "dashboard-header",
      lastSessionCompleted,
    })
    openTherapy(THERAPY_STACK.COMMUNITY_CHAT_SCREEN, { threadId, slug, lastSessionCompleted })
  }

  // Any progress above 0 turns the start label into the one for resuming. The session's index is
  // its order less one, so order 3 is passed on as index 2.
  return (
    <TherapyHeaderUI
      height="lg"
      title={detail.title}
      videoUri={detail.video?.url ?? ""}
      animatedScrollOffset={scrollY}
      contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 40 }}
    >
      {next?.unlockDate && (
        <Countdown
          nextSessionOpeningDate={localDate(next.unlockDate)}
          daysBetweenSessions={daysBetweenSessions}
        />
      )}
      <Stack gap={8}>
        {open && (
          <Button
            testID="startSession"
            variant="accent"
            size="lg"
            alignSelf="stretch"
            leftIcon={{ name: "play_arrow_fill" }}
            label={t(open.progress > 0 ? "CTA.RESUME" : "CTA.START", rhythm)}
            onPress={() =>
              handleTherapyContentNavigation({
                session: open,
                sessionIndex: open.order - 1,
                slug,
                therapyItemId,
              })
            }
          />
        )}
        {isOver && form && !detail.offboardingCompleted && (
          <Button
            testID="evaluateTherapy"
            variant="accent"
            size="lg"
            alignSelf="stretch"
            label={t("CTA.EVALUATE")}
            onPress={() => evaluate(form.slug)}
          />
        )}
        <Button
          variant="subtleInverse"
          size="lg"
          alignSelf="stretch"
          label={t("HEADER.CHAT_CTA")}
          onPress={openChat}
        />
      </Stack>
      {unread > 0 && (
        <Stack.Absolute left={0} right={0} bottom={12}>
          <Text font="bodySm" color="primaryInverse" align="center">
            {t("HEADER.UNREAD_MESSAGES", { count: unread })}
          </Text>
        </Stack.Absolute>
      )}
    </TherapyHeaderUI>
  )
}
