import { getAvailableVoicesAsync, speak as sayAloud, stop } from "expo-speech"

export const hasVoice = async (language: string) => {
  const voices = await getAvailableVoicesAsync()
  return voices.some(voice => voice.language.startsWith(language))
}

/** Reads a text aloud. Resolves at its end; rejects when it is interrupted. */
export const speak = (text: string, language: string) =>
  new Promise<void>((resolve, reject) =>
    sayAloud(text, {
      language,
      onDone: () => resolve(),
      onStopped: () => reject(new Error("Interrupted")),
      onError: reject,
    }),
  )

export const stopSpeaking = () => void stop()
