import { NavigationContext } from "@react-navigation/native"
import { useContext, useEffect } from "react"

type Player = { play: () => void; pause: () => void }

let isAudioPlaying = () => false

/**
 * Sets how to find out whether the user is listening to audio. The audio player calls it at
 * start-up.
 */
export const setAudioStateReader = (reader: () => boolean) => {
  isAudioPlaying = reader
}

/**
 * Pauses a video while its screen is covered, and leaves it paused while the user listens to audio.
 */
export const usePauseVideoOnFocusLoss = (player?: Player) => {
  const navigation = useContext(NavigationContext)
  useEffect(() => {
    if (!player || !navigation) return
    const removers = [
      navigation.addListener("focus", () => {
        if (!isAudioPlaying()) player.play()
      }),
      navigation.addListener("blur", () => {
        try {
          player.pause()
        } catch {
          // The system may have released the player together with its screen.
        }
      }),
    ]
    return () => {
      for (const remove of removers) remove()
    }
  }, [player, navigation])
}
