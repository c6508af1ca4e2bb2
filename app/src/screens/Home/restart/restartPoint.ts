import type { MasterclassDetail } from "@/api/content/contentFormatters"
import {
  getTracks,
  type MasterclassProgress,
  type TrackProgress,
} from "@/api/content/viewedRecords"
import { trackDuration } from "@/content/audio/masterclassQueue"

const isUntouched = ({ completed, elapsed }: TrackProgress) => !completed && !elapsed

/** Whether somebody has begun to listen to a masterclass, and neither finished nor dismissed it. */
export const isBeingRead = (masterclass: MasterclassProgress) => {
  const tracks = getTracks(masterclass).map(([, track]) => track)
  return (
    masterclass.completed !== true &&
    tracks.some(({ completed }) => !completed) &&
    !tracks.some(({ discard }) => discard) &&
    !tracks.every(isUntouched)
  )
}

const getTime = ({ updated_at: time }: TrackProgress) => (time ? Date.parse(time) : 0)

/** The episode that was heard last, by its id. */
export const getRestartTracker = (masterclass: MasterclassProgress = {}) =>
  getTracks(masterclass).reduce<[string, TrackProgress] | undefined>(
    (latest, entry) => (latest && getTime(latest[1]) >= getTime(entry[1]) ? latest : entry),
    undefined,
  )

type Masterclass = Pick<MasterclassDetail, "id" | "tracks">

/** Where a masterclass goes on, and how much of it has been heard, in per cent. */
export const getRestartData = (
  { id, tracks = [] }: Masterclass,
  progress?: MasterclassProgress,
) => {
  const [trackId, tracker] = getRestartTracker(progress) ?? []
  const episode = tracks.find(track => String(track.id) === trackId)
  if (!episode) return { id, episode: tracks.at(0), position: 0, percentage: 0 }
  const position = tracker?.elapsed ?? 0
  const sum = (episodes: typeof tracks) =>
    episodes.reduce((total, track) => total + trackDuration(track), 0)
  const heard = sum(tracks.filter(({ order }) => order < episode.order)) + position
  const whole = sum(tracks)
  return { id, episode, position, percentage: whole && Math.min(100, (heard / whole) * 100) }
}

/** Those that can be resumed, what was heard last first. */
export const sortMasterclasses = <Item extends Masterclass>(
  masterclasses: readonly Item[],
  progress: Record<string, MasterclassProgress>,
) => {
  const getLatest = ({ id }: Item) => getTime(getRestartTracker(progress[id])?.[1] ?? {})
  return masterclasses
    .filter(({ id }) => progress[id] && isBeingRead(progress[id]))
    .sort((one, other) => getLatest(other) - getLatest(one))
}
