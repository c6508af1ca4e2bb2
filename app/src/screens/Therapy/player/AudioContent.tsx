import { useEffect, useMemo } from "react"
import { useTranslation } from "react-i18next"
import { useWindowDimensions } from "react-native"

import type { TherapyContent } from "@/api/therapyRecords"
import { PlayButton, TrackStepper } from "@/content/audio/AudioPlayerControls"
import { AudioSeekBar } from "@/content/audio/AudioSeekBar"
import { audioPlayer, getAudioProgress } from "@/content/audio/audioPlayer"
import { useTrackPlayer } from "@/content/audio/useTrackPlayer"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import type { PageProps } from "./ArticleContent"
import { CloseButton } from "./CloseButton"
import { ExpertsLabelsComponent, ExpertsThumbnailsComponent } from "./ExpertRotation"

/** Where each recording was left, by its address. */
const places = new Map<string, number>()

/** Loads the page's recording into the app's player while the page is shown, and pauses it after. */
const useRecording = ({ title, audio, experts }: TherapyContent, isFocused: boolean) => {
  const url = audio?.url
  const artist = experts?.[0]?.name
  const isActive = useTrackPlayer().playbackState.activeTrack?.url === url
  useEffect(() => {
    // Once more when something else has stopped it.
    if (url && isFocused && !isActive)
      audioPlayer.prepare({ url, title: title ?? "", artist }, places.get(url))
  }, [url, title, artist, isFocused, isActive])
  useEffect(() => {
    if (!url || !isFocused) return
    return () => {
      places.set(url, getAudioProgress().position)
      audioPlayer.pause()
    }
  }, [url, isFocused])
  return isActive
}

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
  const { height } = useWindowDimensions()
  // The controls have to stand on small screens, too.
  const pictureSize = height * (height < 700 ? 0.2 : 0.36)
  const isActive = useRecording(content, isFocused)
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
