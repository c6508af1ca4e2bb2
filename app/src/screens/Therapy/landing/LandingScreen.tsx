/*
 * Shows the presentation page of a therapy programme and lets the user begin to follow it. The
 * screen loads the landing record by slug and shows a loader with a retry until there is data;
 * then the page hands its sections, as draw functions, to a virtualised list. One animated scroll
 * value ties the list to the large header inside it and to the sticky bar above it. The button at
 * the bottom follows the programme and, once that has given an item id, resets navigation to the
 * redirection screen. A failed attempt leaves the user on this page.
 */
import { useNavigation } from "@react-navigation/native"
import { useEffect, useMemo } from "react"
import { useTranslation } from "react-i18next"
import { Animated } from "react-native"

import { logViewTherapyIntroVideo, logViewTherapyLanding } from "@/analytics/accountEvents"
import { useWhenInFront } from "@/api/http/screenFocus"
import { useFollowTherapy, useTherapyLandingPage } from "@/api/therapies"
import type { TherapyLanding } from "@/api/therapyRecords"
import { Button } from "@/design/Button"
import { StickyNavBarComponent } from "@/design/bars/ScrollingHeader/StickyNavBarComponent"
import {
  heightMap,
  TherapyHeaderHeadingVariant,
} from "@/design/bars/ScrollingHeader/TherapyHeaderUI"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { FixedActionSheet } from "@/design/overlays/FixedActionSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { CommentCard } from "../../shared/CommentCard"
import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import { openTherapy } from "../openTherapy"
import { SessionRecapReadonly } from "../sessions/SessionRecap"
import { BACK_ICON } from "../stickyBar"
import { useRhythm } from "../useRhythm"
import { ExpertCard } from "./ExpertCard"
import { IncludedCards } from "./IncludedCards"
import { QuestionCard } from "./QuestionCard"
import { CARD_WIDTH, ScrollingSection, Section } from "./Section"
import { SummaryCard } from "./SummaryCard"

/**
 * Spans 112 units around the medium header height, from 64 below it to 48 above it. As a module
 * constant it reaches the bar as the same array on each render.
 */
const BAR_RANGE: [number, number] = [heightMap.md - 64, heightMap.md + 48]

/**
 * The slug travels beside the record because the video log and the follow request both identify
 * the programme by it.
 */
interface PageProps {
  landing: TherapyLanding
  slug: string
}

/** The parts of the page, top to bottom; each draws itself when it comes near. */
const useSections = ({ landing, slug }: PageProps, scrollY: Animated.Value) => {
  // The prefix lets the section titles use short keys; the button in Landing has no prefix and
  // spells its key out in full.
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.DEFAULT.LANDING" })
  const { daysBetweenSessions, sessions } = landing
  // Goes to the translation of the sessions title as its interpolation values.
  const rhythm = useRhythm(daysBetweenSessions)
  // The entries are plain functions that the list calls, not components, so they can't use hooks
  // themselves. Their elements keep the same types and the list keys them by place, so a rebuilt
  // array updates the sections instead of mounting them anew. The dependencies are compared by
  // identity: a new rhythm object is enough to rebuild the array.
  return useMemo(() => {
    const playVideo = (order: number, videoUrl: string) => {
      // Not awaited, so the film opens without waiting for the log.
      void logViewTherapyIntroVideo({ programName: slug, flow: "landing", sessionNumber: order })
      // Opens over the landing page, which stays beneath it to come back to.
      openTherapy(THERAPY_STACK.SESSION_INTRO_VIDEO_SCREEN, { origin: "videoCard", videoUrl })
    }
    // Raised and plain sections alternate from the description down to the questions. Putting one
    // in or taking one out means flipping isRaised on those that follow, or two of the same look
    // will touch. Since the place is also the list key, a change of order moves the keys as well.
    return [
      () => (
        <TherapyHeaderHeadingVariant
          title={landing.title}
          heading={landing.catchPhrase ?? ""}
          videoUri={landing.video?.url ?? ""}
          animatedScrollOffset={scrollY}
          contentContainerStyle={{ padding: 16, paddingBottom: 24 }}
        />
      ),
      () => (
        <Section isRaised title={t("DESCRIPTION")}>
          <Text>{landing.description}</Text>
        </Section>
      ),
      () => (
        <Section title={t("INCLUDED.TITLE")}>
          <IncludedCards withConsultation={landing.includeConsultation} />
        </Section>
      ),
      () => (
        <ScrollingSection
          isRaised
          title={t("SUMMARY")}
          data={sessions}
          keyOf={({ order }) => order}
          renderItem={({ item: { order, title, video, videoCover } }) => (
            <SummaryCard
              title={title}
              videoCover={videoCover}
              sessionNumber={order}
              daysBetweenSessions={daysBetweenSessions}
              onCardPress={() => playVideo(order, video?.url)}
            />
          )}
        />
      ),
      () => (
        <ScrollingSection
          title={t("COMMENT_SECTION")}
          data={landing.comments}
          keyOf={({ id }) => id}
          renderItem={({ item: { content, author } }) => (
            <CommentCard width={CARD_WIDTH} content={content} author={author} />
          )}
        />
      ),
      () => (
        <ScrollingSection
          isRaised
          title={t("SESSIONS_SECTION", rhythm)}
          data={sessions}
          keyOf={({ order }) => order}
          renderItem={({ item }) => (
            <SessionRecapReadonly.Memo
              {...item}
              daysBetweenSessions={daysBetweenSessions}
              style={{ width: CARD_WIDTH }}
            />
          )}
        />
      ),
      () => (
        <Section title={t("EXPERTS_SECTION.TITLE")}>
          <Stack gap={32}>
            {(landing.experts ?? []).map((expert, place) => (
              <ExpertCard key={expert.name} {...expert} accent={place % 2 ? "mandarin" : "lilac"} />
            ))}
          </Stack>
        </Section>
      ),
      () => (
        <Section isRaised title={t("QUESTION_SECTION")}>
          {(landing.questions ?? []).map(question => (
            <QuestionCard key={question.question} variant="border" {...question} />
          ))}
        </Section>
      ),
    ]
  }, [landing, slug, scrollY, daysBetweenSessions, sessions, rhythm, t])
}

/** Follows the programme; from its set-up nothing leads back to here. */
const useStart = (slug: string) => {
  // The pending flag drives the button's loading state; the slug is passed only when the button is
  // pressed.
  const { mutateAsync, isPending } = useFollowTherapy()
  const whenInFront = useWhenInFront()
  const navigation = useNavigation()
  const start = async () => {
    // A rejection becomes undefined here, so a failed request ends in the check below and not in
    // an unhandled rejection from the press handler.
    const therapyItemId = await whenInFront(mutateAsync(slug)).catch(() => undefined)
    // Compares with undefined and not for truthiness, so that only the absence of an id stops the
    // start.
    if (therapyItemId === undefined) return
    // The cast gets the route past the types of the untyped navigation object; the compiler
    // therefore doesn't check the name and params in this list.
    const routes = [
      { name: THERAPY_STACK.REDIRECTION_SCREEN, params: { slug, therapyItemId } },
    ] as never[]
    // Replaces the navigator's whole history with this one route. A plain navigate would leave the
    // landing page below, and going back would offer the start button for a programme already
    // followed.
    navigation.reset({ index: 0, routes })
  }
  return { start, isPending }
}

/**
 * Kept apart from the screen so that its hooks can count on a loaded record. The list draws three
 * sections at first and the others as they come near, while the bar and the button stand outside
 * it and stay in place during scrolling.
 */
const Landing = ({ landing, slug }: PageProps) => {
  const { t } = useTranslation()
  // The handler goes to the list and the value to both the bar and the header section; all three
  // have to share this one pair to move together.
  const { scrollY, scrollHandler } = useScrollHandler()
  const sections = useSections({ landing, slug }, scrollY)
  const { start, isPending } = useStart(slug)
  return (
    <Stack grow>
      <StickyNavBarComponent
        title={landing.title}
        icons={BACK_ICON}
        animatedScrollY={scrollY}
        outputRange={BAR_RANGE}
      />
      <Animated.FlatList
        data={sections}
        keyExtractor={(_, place) => String(place)}
        renderItem={({ item: draw }) => draw()}
        initialNumToRender={3}
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1 }}
      />
      <FixedActionSheet>
        <Button
          testID="startTherapy"
          variant="accent"
          size="lg"
          alignSelf="flex-end"
          label={t("THERAPY.DEFAULT.LANDING.ACTION_AREA.CTA")}
          isLoading={isPending}
          onPress={start}
        />
      </FixedActionSheet>
    </Stack>
  )
}

/** Presents a programme that the user doesn't follow yet. */
const LandingScreen = () => {
  const { slug = "", originScreen } = useScreenParams(THERAPY_STACK.LANDING_SCREEN)
  const { data, isLoadingError, failureReason, refetch } = useTherapyLandingPage(slug)
  // Logs once on opening, whether or not the page then loads, and again only if the slug or the
  // origin changes. Arriving data and retries don't count as another view.
  useEffect(() => {
    void logViewTherapyLanding({ programName: slug, origin_screen: originScreen })
  }, [slug, originScreen])

  // Data goes before the error state, so a page that has loaded stays on screen whatever a later
  // fetch brings.
  if (data) return <Landing landing={data} slug={slug} />
  return (
    <LoaderWithStatusComponent isError={isLoadingError} failure={failureReason} onRetry={refetch} />
  )
}

export default LandingScreen
