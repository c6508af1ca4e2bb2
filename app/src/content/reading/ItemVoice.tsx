import type { Media } from "@/api/content/contentDocuments"

import { TextToSpeechButton } from "./TextToSpeechButton"

interface ItemVoiceProps {
  item: {
    title?: string | null
    content?: string | null
    audio?: Media | null
    author?: { name: string } | null
  }
  onPress: () => void
}

/** The button that lets a text be heard. */
export const ItemVoice = ({ item, onPress }: ItemVoiceProps) =>
  item.content || item.audio ? (
    <TextToSpeechButton
      content={item.content ?? ""}
      audio={item.audio}
      title={item.title ?? undefined}
      author={item.author?.name}
      onPress={onPress}
    />
  ) : null
