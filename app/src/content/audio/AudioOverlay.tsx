import { MiniAudioPlayer } from "./MiniAudioPlayer"
import { TrackDescriptionModal } from "./TrackDescriptionModal"

/** The player as it floats over the screens. */
export const AudioOverlay = () => (
  <>
    <MiniAudioPlayer />
    <TrackDescriptionModal />
  </>
)
