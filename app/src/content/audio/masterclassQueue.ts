import type { MasterclassDetail, TrackDetail } from "@/api/content/contentFormatters"
import type { AudioTrack } from "@/store/slices/audioPlayer"

import { audioPlayer } from "./audioPlayer"

type Masterclass = Pick<MasterclassDetail, "id" | "title" | "masterclass_expert" | "tracks">
type Episode = Pick<TrackDetail, "id">

/** All episodes, in their order. */
export const getMasterclassQueue = ({
  id: masterclassId,
  title: album,
  masterclass_expert: expert,
  tracks = [],
}: Masterclass): AudioTrack[] =>
  tracks.map(({ id, title, audio }) => ({
    id,
    masterclassId,
    title,
    album,
    url: audio?.url ?? "",
    artist: expert?.name ?? "",
    expertPhoto: expert?.photo?.url ?? "",
  }))

/** Plays an episode; those after it follow by themselves. */
export const playEpisode = (masterclass: Masterclass, episode: Episode, position = 0) => {
  const queue = getMasterclassQueue(masterclass)
  const track = queue.find(({ id }) => id === episode.id)
  if (track) audioPlayer.play(track, queue, position)
}

/** An episode's length in seconds; older ones have it only as a text, such as "1h 05 min". */
export const trackDuration = ({
  duration = "",
  durationSec,
}: Pick<TrackDetail, "duration" | "durationSec">) => {
  if (durationSec) return durationSec
  const count = (unit: string) => Number(duration.match(`(\\d+)\\s*${unit}`)?.[1] ?? 0)
  return count("h") * 3600 + count("m") * 60 + count("s")
}
