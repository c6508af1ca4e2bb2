/*
 * Shows a programme's title, catchphrase and film above the choice of a child, for as long as the
 * programme hasn't started. One scroll value drives both the sticky bar and the heading. Once the
 * details say that it has started, the screen gives way to the redirection screen.
 */
import { useEffect } from "react"
import { Animated } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logViewTherapyPreProgram } from "@/analytics/accountEvents"
import { useTherapyDetails } from "@/api/therapies"
import { StickyNavBarComponent } from "@/design/bars/ScrollingHeader/StickyNavBarComponent"
import {
  heightMap,
  TherapyHeaderHeadingVariant,
} from "@/design/bars/ScrollingHeader/TherapyHeaderUI"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { Stack } from "@/design/Stack"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import { replaceTherapy } from "../openTherapy"
import { BACK_ICON } from "../stickyBar"
import { ChildChoice } from "./ChildChoice"

/**
 * Scroll offsets around the header's height: the range begins 64 before it and ends 48 after it, a
 * span of 112.
 */
const BAR_RANGE: [number, number] = [heightMap.md - 64, heightMap.md + 48]
/** The weeks after a birth: their child comes by itself. */
export const NEWBORN_PROGRAM = "post_partum"

/** What a programme needs before it begins: its child. */
const PreProgramScreen = () => {
  const { slug = "", therapyItemId = "" } = useScreenParams(THERAPY_STACK.PREPROGRAM_SCREEN)
  const { bottom } = useSafeAreaInsets()
  const { scrollY, scrollHandler } = useScrollHandler()
  const { data, isLoadingError, failureReason, refetch } = useTherapyDetails(therapyItemId)
  // Taken out as a plain value so that the effect below depends on it and not on the whole answer,
  // which may be a new object after a refetch.
  const hasStarted = data?.started

  useEffect(() => {
    void logViewTherapyPreProgram({ programName: slug })
  }, [slug])
  // Covers a programme that turns out to be started when its details arrive or change. The two
  // screens don't send each other in circles on the same answer, since the redirection screen
  // comes back here only while started is falsy.
  useEffect(() => {
    if (hasStarted) replaceTherapy(THERAPY_STACK.REDIRECTION_SCREEN, { slug, therapyItemId })
  }, [hasStarted, slug, therapyItemId])

  // The loader, with its error and retry, is for the time without details only; once there are
  // some, a later failure doesn't take the page away.
  if (!data)
    return (
      <LoaderWithStatusComponent
        isError={isLoadingError}
        failure={failureReason}
        onRetry={refetch}
      />
    )
  return (
    <Stack grow>
      <StickyNavBarComponent
        title={data.title}
        icons={BACK_ICON}
        animatedScrollY={scrollY}
        outputRange={BAR_RANGE}
      />
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
      >
        <TherapyHeaderHeadingVariant
          title={data.title}
          heading={data.catchPhrase ?? ""}
          videoUri={data.video?.url ?? ""}
          animatedScrollOffset={scrollY}
          contentContainerStyle={{ padding: 16, paddingBottom: 24 }}
        />
        <ChildChoice
          slug={slug}
          therapyItemId={therapyItemId}
          isForNewborn={slug === NEWBORN_PROGRAM}
        />
      </Animated.ScrollView>
    </Stack>
  )
}

export default PreProgramScreen
