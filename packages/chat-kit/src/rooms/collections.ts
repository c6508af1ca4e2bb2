import type { ComponentCollection } from "../core/Chat.tsx"
import { MultiContentMessage } from "./MultiContentMessage.tsx"
import { BOTextMessage, SystemMessage } from "./smallMessages.tsx"
import { TypingMessage } from "./TypingMessage.tsx"
import {
  ContentMessage,
  FormMessage,
  IntroMessage,
  IntroMultiContentMessage,
  NuvoMessage,
} from "./tiles.tsx"

/** The components for rooms with the professionals. */
export const boMessageCollection: ComponentCollection = {
  intro: IntroMessage,
  form: FormMessage,
  content: ContentMessage,
  nuvo: NuvoMessage,
  text: BOTextMessage,
  typing: TypingMessage,
  system: SystemMessage,
}

/** The components for threads with the assistant or a group. */
export const communityMessageCollection: ComponentCollection = {
  "user-multi-content": MultiContentMessage,
  "intro-multi-content": IntroMultiContentMessage,
  typing: TypingMessage,
}
