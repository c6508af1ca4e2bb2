/*
 * Shows a session's film over the whole screen, with a button at its end. Where that button leads
 * depends on the route parameters: on to the start of the session if the film introduces one,
 * otherwise back. The screen and its end component each read these parameters from the route.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { VideoPlayer } from "@/content/video/VideoPlayer"
import { Button } from "@/design/Button"
import { BackButton } from "@/design/bars/BackButton"
import { Stack } from "@/design/Stack"
import { goBack } from "@/navigation/navigate"
import type { RouteParams } from "@/navigation/routeParams"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { replaceTherapy } from "../openTherapy"

type Params = Partial<RouteParams[typeof THERAPY_STACK.SESSION_INTRO_VIDEO_SCREEN]>

/**
 * Needs both the origin "cta" and a session to go on; with either one missing it goes back. The
 * film's screen is replaced by the start screen.
 */
const handleOnNextPress = (params: Params) => {
  if (params.origin !== "cta" || !params.session) return goBack()
  const { session, slug = "", therapyItemId = "" } = params
  replaceTherapy(THERAPY_STACK.SESSIONS_START_SCREEN, { session, slug, therapyItemId })
}

const useIntroParams = (): Params => useScreenParams(THERAPY_STACK.SESSION_INTRO_VIDEO_SCREEN)

/**
 * Handed to VideoPlayer as a component, not as an element, so it can't be given props here and
 * fetches the parameters itself.
 */
const End = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.SESSION_CONTENT.INTRO_VIDEO",
  })
  const params = useIntroParams()
  return (
    <Stack.Absolute left={16} right={16} bottom={80}>
      <Button
        testID="endVideo"
        variant="subtleInverse"
        size="lg"
        alignSelf="stretch"
        label={t("CTA_ALT")}
        onPress={() => handleOnNextPress(params)}
      />
    </Stack.Absolute>
  )
}

/** A session's film: alone, or before the session begins. */
const SessionIntroVideoScreen = () => {
  const { top, bottom } = useSafeAreaInsets()
  const { session, videoUrl } = useIntroParams()
  // The session's own film comes before videoUrl, which serves when the film is opened without a
  // session.
  return (
    <VideoPlayer
      videoUri={session?.video?.url ?? videoUrl ?? ""}
      contentStyle={{ top, bottom }}
      EndComponent={End}
    >
      <Stack.Absolute top={16} left={16}>
        <BackButton variant="overlay" />
      </Stack.Absolute>
    </VideoPlayer>
  )
}

export default SessionIntroVideoScreen
