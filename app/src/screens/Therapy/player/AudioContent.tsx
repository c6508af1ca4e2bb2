/*
 * Plays a session's recording on a page with the experts' pictures, names and the controls. The
 * app has one shared player, so the page loads its track when it gains focus, and on losing focus
 * stores the position under the content's id and pauses. The next load reads that position back
 * from the store. The controls are shown only while the shared player holds this page's track.
 */
import { useEffect, useLayoutEffect, useMemo } from "react"
import { useTranslation } from "react-i18next"
import { useWindowDimensions } from "react-native"

import type { TherapyContent } from "@/api/therapyRecords"
import { PlayButton, TrackStepper } from "@/content/audio/AudioPlayerControls"
import { AudioSeekBar } from "@/content/audio/AudioSeekBar"
import { audioPlayer, getAudioProgress } from "@/content/audio/audioPlayer"
import { useTrackPlayer } from "@/content/audio/useTrackPlayer"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useAppStore } from "@/store/hooks"
import { selectActiveTrack } from "@/store/slices/audioPlayer"
import { recordingPlacesCreators } from "@/store/slices/recordingPlaces"

import type { PageProps } from "./ArticleContent"
import { CloseButton } from "./CloseButton"
import { ExpertsLabelsComponent, ExpertsThumbnailsComponent } from "./ExpertRotation"

/** Loads the page's recording into the app's player while the page is shown, and pauses it after. */
const useRecording = ({ id = "", title, audio, experts }: TherapyContent, isFocused: boolean) => {
  // The store itself and not a selector: the saved place is read at the moment of loading, and a
  // later change to it neither renders the page nor loads the track again.
  const store = useAppStore()
  const url = audio?.url
  const artist = experts?.[0]?.name
  // Both sides can be undefined, which makes this true without a recording while the player is
  // empty. That is why the effects test the url, and the page tests the audio, as well.
  const isActive = useTrackPlayer().playbackState.activeTrack?.url === url
  useEffect(() => {
    // Once more when something else has stopped it.
    if (url && isFocused && !isActive)
      audioPlayer.prepare({ url, title: title ?? "", artist }, store.getState().recordingPlaces[id])
  }, [id, url, title, artist, isFocused, isActive, store])
  // A layout effect ends before the session's own effect, which empties the player.
  useLayoutEffect(() => {
    // Only a focused page with a recording registers the clean-up, so a neighbour that was never
    // in front can't pause the player.
    if (!url || !isFocused) return
    // Runs when the page loses focus or unmounts, and also when the id or the url changes.
    return () => {
      // Another track has taken over by now: the position would be that track's, and pausing would
      // stop it.
      if (selectActiveTrack(store.getState())?.url !== url) return
      const { position } = getAudioProgress()
      // Kept under the content's id, the same key from which the loading effect takes the starting
      // place.
      store.dispatch(recordingPlacesCreators.keep({ id, position }))
      audioPlayer.pause()
    }
  }, [id, url, isFocused, store])
  return isActive
}

/**
 * Shows a space while nothing has failed, so the line keeps its height and the controls don't jump
 * when the message comes.
 */
const FailureLine = () => {
  const { t } = useTranslation()
  const hasFailed = useTrackPlayer().playbackState.state === "failed"
  return (
    <Text align="center" role="alert" aria-live="polite">
      {hasFailed ? t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR") : " "}
    </Text>
  )
}

type AudioContentProps = PageProps & { content: TherapyContent; isFocused: boolean }

export const AudioContent = ({ content, isFocused, top, onBackPress }: AudioContentProps) => {
  // Follows the window, so it adapts to rotation and resizing. A height of 800 gives a picture of
  // 288, one of 600 gives 120.
  const { height } = useWindowDimensions()
  // The controls have to stand on small screens, too.
  const pictureSize = height * (height < 700 ? 0.2 : 0.36)
  // Together with the focus it decides whether the controls are there, so that they can't steer a
  // track from elsewhere.
  const isActive = useRecording(content, isFocused)
  // One list for pictures and names. Each of the two runs its own timer, and the same count and
  // period keep them on the same expert.
  const experts = useMemo(() => content.experts ?? [], [content.experts])
  return (
    <>
      <Stack.Scroll
        grow
        padding={32}
        paddingTop={24 + top}
        gap={24}
        align="center"
        contentContainerStyle={{ flexGrow: 1, justifyContent: "center" }}
      >
        <ExpertsThumbnailsComponent experts={experts} size={pictureSize} />
        <Stack gap={8} alignSelf="stretch">
          <ExpertsLabelsComponent experts={experts} />
          <Text font="h2" align="center" role="heading">
            {content.title}
          </Text>
        </Stack>
        {content.audio && isActive && isFocused ? (
          <Stack accentScope="mandarin" align="center" gap={16}>
            <AudioSeekBar />
            <Stack.Row align="center" gap={24}>
              <TrackStepper variant="backward" />
              <PlayButton size="lg" />
              <TrackStepper variant="forward" />
            </Stack.Row>
            <FailureLine />
          </Stack>
        ) : null}
      </Stack.Scroll>
      <CloseButton top={top + 16} onPress={onBackPress} />
    </>
  )
}
