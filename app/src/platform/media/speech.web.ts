/** In ms. Some browsers load their voices only after the first request. */
const VOICES_WAIT = 2000

const findVoice = (language: string) =>
  speechSynthesis.getVoices().find(({ lang }) => lang.slice(0, 2) === language.slice(0, 2))

export const hasVoice = async (language: string): Promise<boolean> => {
  if (!("speechSynthesis" in window)) return false
  if (speechSynthesis.getVoices().length) return !!findVoice(language)
  await new Promise(resolve => {
    speechSynthesis.addEventListener("voiceschanged", resolve, { once: true })
    setTimeout(resolve, VOICES_WAIT)
  })
  return !!findVoice(language)
}

/** Reads a text aloud. Resolves at its end; rejects when it is interrupted. */
export const speak = (text: string, language: string) =>
  new Promise<void>((resolve, reject) => {
    speechSynthesis.cancel()
    const utterance = new SpeechSynthesisUtterance(text)
    utterance.lang = language
    utterance.voice = findVoice(language) ?? null
    utterance.onend = () => resolve()
    utterance.onerror = reject
    speechSynthesis.speak(utterance)
  })

export const stopSpeaking = () => speechSynthesis.cancel()
