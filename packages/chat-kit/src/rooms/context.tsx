/*
 * Supplies the messages of the rooms with texts, components and bubble colours through React
 * context. One value from the host feeds two contexts, the core's and the one defined here, each
 * merged over its own defaults. A host can therefore set a single field and keep the rest.
 */
import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useContext,
  useMemo,
} from "react"
import type { StyleProp, TextStyle, ViewStyle } from "react-native"
import {
  type CoreChatContext,
  ChatProvider as CoreChatProvider,
  defaultChatContext as coreDefaultChatContext,
  type MessageColorInput,
} from "../core/context.tsx"
import type { ContentType } from "../records.ts"
import { type DeepPartial, deepMerge } from "./deepMerge.ts"

export interface AppIconProps {
  name: "CheckmarkSlim" | "Arrow" | "Clock" | "NuvoText" | "WarningIcon"
  size: number
  color?: string
  /**
   * Has to be applied by the host's icon: the tiles turn the arrow around through it.
   */
  style?: StyleProp<TextStyle>
}

/**
 * The card gets just an id and a kind, so finding and drawing the content is up to the host's
 * component.
 */
export interface ContentCardProps {
  contentId: string | number
  contentType: ContentType
  onPress?: () => void
  onLongPress?: () => void
}

export interface MarkdownTextRendererProps {
  content: string
  style?: StyleProp<ViewStyle>
}

/** The host's settings for the messages of the rooms. */
export interface ChatContext {
  texts: {
    formMessage: string
    formMessageLocked: string
    nuvoTitle: string
    nuvoMessage: string
    /** For screen readers. */
    pending: string
    failed: string
    typing: string
  }
  components: {
    AppIcon: ComponentType<AppIconProps>
    ContentCard: ComponentType<ContentCardProps>
    MarkdownTextRenderer: ComponentType<MarkdownTextRendererProps>
  }
}

/** Any part of the settings for the list and the messages. */
export type PartialChatContext = DeepPartial<ChatContext> & DeepPartial<CoreChatContext>

/**
 * Until the host supplies its own components, icons, cards and markdown are simply left blank, and
 * the message around them still renders.
 */
const Nothing = () => null

export const defaultChatContext: ChatContext = {
  texts: {
    formMessage: "Répondez ici au questionnaire",
    formMessageLocked: "Merci d'avoir répondu à ce questionnaire",
    nuvoTitle: "Téléconsultez en ligne avec un médecin",
    nuvoMessage: "7j/7 de 7h à minuit",
    pending: "Envoi en cours",
    failed: "Message non envoyé",
    typing: "Écrit un message",
  },
  components: { AppIcon: Nothing, ContentCard: Nothing, MarkdownTextRenderer: Nothing },
}

/**
 * The user's own messages get the same colours whoever the participant is. A sender who isn't
 * found has no participant, and so gets the grey-green background of those without isQel.
 */
const getMessageColor = ({ participant, isFromUser }: MessageColorInput) => {
  if (isFromUser) return { textColor: "#FFF", backgroundColor: "#215250" }
  return { textColor: "#365150", backgroundColor: participant?.isQel ? "#FFF" : "#DFE8E8" }
}

/**
 * Undefined without a provider, and also under a provider given no value. The hook turns both into
 * the defaults.
 */
const Context = createContext<ChatContext | undefined>(undefined)

export const ChatProvider = ({ value, children }: PropsWithChildren<{ value?: ChatContext }>) => (
  <Context value={value}>{children}</Context>
)

export const useChatContext = () => useContext(Context) ?? defaultChatContext

/** Pass the same `context` each time: a new one renders every message again. */
export const ChatContextProvider = ({
  value,
  children,
}: PropsWithChildren<{ value?: PartialChatContext }>) => {
  // Later sources win: the colours above replace the core's, and a getMessageColor from the host
  // replaces both. The host's whole value is merged into each context, so each also carries the
  // fields meant for the other.
  const core = useMemo(
    () => deepMerge<CoreChatContext>(coreDefaultChatContext, { getMessageColor }, value),
    [value],
  )
  // Without a value the merge gives a plain copy of the defaults.
  const outer = useMemo(() => deepMerge<ChatContext>(defaultChatContext, value), [value])
  return (
    <CoreChatProvider value={core}>
      <ChatProvider value={outer}>{children}</ChatProvider>
    </CoreChatProvider>
  )
}
