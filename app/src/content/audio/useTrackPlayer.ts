import { useAppSelector } from "@/store/hooks"
import { selectActiveTrack } from "@/store/slices/audioPlayer"

import { audioPlayer } from "./audioPlayer"

/** Any screen plays and follows recordings with it; they go on while the user moves on. */
export const useTrackPlayer = () => {
  const activeTrack = useAppSelector(selectActiveTrack)
  const state = useAppSelector(({ audioPlayer }) => audioPlayer.status)
  return {
    player: audioPlayer,
    playbackState: { state: activeTrack ? state : ("none" as const), activeTrack },
  }
}
