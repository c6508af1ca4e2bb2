import { NavigationContext } from "@react-navigation/native"
import { useContext, useEffect, useRef, useState } from "react"

import { resolvePayloadLocale } from "@/api/content/contentLocale"
import { hasVoice, speak, stopSpeaking } from "@/platform/media/speech"
import { captureException } from "@/platform/vendors/crashReporting"
import { useLocale } from "@/store/localeHooks"

import { useTrackPlayer } from "../audio/useTrackPlayer"
import { getSentences } from "./spokenText"

const loadSentences = async (content: string) => {
  const { parseMarkdown } = await import("@/design/markdown/parseMarkdown")
  return getSentences(parseMarkdown(content))
}

/** Reads a markdown text aloud. It stops when the screen is left, and goes on where it stopped. */
export const useReadAloud = (content: string) => {
  const language = resolvePayloadLocale(useLocale().locale, "post")
  const navigation = useContext(NavigationContext)
  const { player, playbackState } = useTrackPlayer()
  const isPlayerHeard = playbackState.state === "playing"
  const [canRead, setCanRead] = useState(false)
  const [isReading, setIsReading] = useState(false)
  const place = useRef(0)
  /** Each start has a number: one that was stopped reads no further. */
  const turn = useRef(0)

  const stop = () => {
    if (!turn.current) return
    turn.current = 0
    stopSpeaking()
    setIsReading(false)
  }

  const start = async () => {
    const own = Date.now()
    turn.current = own
    setIsReading(true)
    if (isPlayerHeard) player.pause()
    try {
      const sentences = await loadSentences(content)
      while (turn.current === own && place.current < sentences.length) {
        await speak(sentences[place.current], language)
        if (turn.current === own) place.current += 1
      }
      if (turn.current === own) place.current = 0
    } catch (error) {
      // A sentence that was interrupted is read again.
      if (turn.current === own && error instanceof Error) captureException(error)
    }
    if (turn.current === own) stop()
  }

  useEffect(() => {
    let isWanted = true
    void hasVoice(language).then(can => isWanted && setCanRead(can))
    return () => {
      isWanted = false
    }
  }, [language])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a recording that begins silences the voice
  useEffect(() => {
    if (isPlayerHeard) stop()
  }, [isPlayerHeard])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is read from its beginning
  useEffect(() => {
    place.current = 0
    const removeListener = navigation?.addListener("blur", stop)
    return () => {
      removeListener?.()
      stop()
    }
  }, [content, navigation])

  return { canRead, isReading, toggle: () => (isReading ? stop() : void start()) }
}
