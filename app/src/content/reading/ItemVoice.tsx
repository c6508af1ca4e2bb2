import type { Media } from "@/api/content/contentDocuments"

import { TextToSpeechButton } from "./TextToSpeechButton"

interface ItemVoiceProps {
  item: {
    title?: string | null
    content?: string | null
    audio?: Media | null
    author?: { name: string } | null
  }
  /** Address of the picture that the player shows. */
  artwork?: string
  onPress: () => void
}

/** The button that lets a text be heard. */
export const ItemVoice = ({ item, ...props }: ItemVoiceProps) =>
  item.content || item.audio ? (
    <TextToSpeechButton
      {...props}
      content={item.content ?? ""}
      audio={item.audio}
      title={item.title ?? undefined}
      author={item.author?.name}
    />
  ) : null
