/*
 * Lists a masterclass's episodes and starts, pauses or resumes them. The viewed records supply
 * what was heard, the shared player what is running now. A press on the player's current episode
 * toggles it, while one on another logs a play and starts it from its stored position.
 */
import { logMasterclassPlayTrack } from "@/analytics/contentEvents"
import type { MasterclassDetail, TrackDetail } from "@/api/content/contentFormatters"
import { useViewedContent } from "@/api/content/viewedContent"
import { getTracks } from "@/api/content/viewedRecords"
import { playEpisode } from "@/content/audio/masterclassQueue"
import { useTrackPlayer } from "@/content/audio/useTrackPlayer"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Stack } from "@/design/Stack"

import { StepItem } from "./StepItem"

/**
 * Not awaited, so playback starts without waiting for the log.
 */
const logPlay = (masterclass: MasterclassDetail, { id, order }: TrackDetail) =>
  void logMasterclassPlayTrack({
    masterclass_id: masterclass.id,
    masterclass_title: masterclass.title,
    age_level: masterclass.age_levels[0]?.name,
    category: masterclass.categories[0]?.slug,
    expert: masterclass.masterclass_expert?.name ?? "",
    track_id: id,
    track_order: order,
    from: "classic",
  })

type StepTabProps = TabScrollViewProps & { masterclass: MasterclassDetail }

/** The episodes, each with how much of it was heard. */
export const StepTab = ({ masterclass, ...page }: StepTabProps) => {
  const { player, playbackState } = useTrackPlayer()
  const { state, activeTrack } = playbackState
  const { data: viewed } = useViewedContent()
  // Turns the pairs of track id and record into a lookup. Its keys are strings, which a numeric
  // episode id still finds, as JavaScript converts it.
  const progress = Object.fromEntries(getTracks(viewed?.masterclasses[masterclass.id]))
  // Asks for the masterclass as well as the track. A paused episode is active too.
  const isActive = ({ id }: TrackDetail) =>
    activeTrack?.id === id && activeTrack.masterclassId === masterclass.id

  const press = (episode: TrackDetail) => {
    // Resumes where the player stands; starting anew would go back to the stored position and log
    // a second play.
    if (isActive(episode)) return player.toggle()
    logPlay(masterclass, episode)
    // Without a record the episode starts at 0.
    playEpisode(masterclass, episode, progress[episode.id]?.elapsed ?? 0)
  }
  // The pause icon needs both an active episode and a playing state, so a paused episode shows the
  // play arrow again.
  return (
    <TabScrollView {...page}>
      <Stack paddingHorizontal={16} gap={12}>
        {masterclass.tracks?.map(episode => (
          <StepItem
            key={episode.id}
            title={episode.title}
            trackNumber={episode.order}
            duration={episode.duration}
            durationSec={episode.durationSec}
            isPlaying={state === "playing" && isActive(episode)}
            isSeen={progress[episode.id]?.completed}
            lastPosition={progress[episode.id]?.elapsed ?? 0}
            onPress={() => press(episode)}
          />
        ))}
      </Stack>
    </TabScrollView>
  )
}
