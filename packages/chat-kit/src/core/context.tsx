/*
 * Holds the settings that the chat components share: locale, formatting, message colours, link
 * handling, texts and replaceable components. They are read through one hook, which falls back to
 * a complete set of defaults, so the components also work without a provider.
 */
import { type ComponentType, createContext, type PropsWithChildren, useContext } from "react"
import { Text } from "react-native"
import type { ChatUser, KitMessage } from "../records.ts"
import { Avatar, type AvatarProps } from "./Avatar.tsx"
import { type ChatLocale, defaultLocale, formatDate, formatTime } from "./dates.ts"

export interface MessageColorInput {
  message: KitMessage
  /** Undefined for an unknown sender. */
  participant?: ChatUser
  isFromUser: boolean
}
export interface MessageColor {
  textColor: string
  backgroundColor: string
}

export interface TimeIndicatorPartProps {
  textColor?: string
  message: KitMessage
  isFromUser: boolean
}

export interface CoreChatContext {
  locale: ChatLocale
  formatDate: (date: string, locale: ChatLocale) => string
  formatTime: (date: string) => string
  /**
   * A host's function can choose colours by message or sender, while the default looks only at
   * whether the message is the reader's.
   */
  getMessageColor: (input: MessageColorInput) => MessageColor
  /** Returns true if it has opened the link itself. */
  openLink?: (address: string) => unknown
  /** Called with a link that can't be opened. */
  copyText?: (text: string) => unknown
  texts: {
    /** For screen readers. */
    photo: string
    video: string
    newestMessages: string
    /** The name of someone who isn't among the participants. */
    unknownSender: string
  }
  components: {
    ScrollToBottomIcon: ComponentType
    /**
     * Optional, unlike the icon and the avatar, which are drawn without a check and so must be
     * present.
     */
    BeforeTimeIndicator?: ComponentType<TimeIndicatorPartProps>
    AfterTimeIndicator?: ComponentType<TimeIndicatorPartProps>
    Avatar: ComponentType<AvatarProps>
  }
}

export const getMessageColor = ({ isFromUser }: Pick<MessageColorInput, "isFromUser">) =>
  isFromUser
    ? { textColor: "#000", backgroundColor: "#F0F0F0" }
    : { textColor: "#fff", backgroundColor: "#AAAFAD" }

const DefaultIcon = () => <Text>v</Text>

/**
 * Used as a whole or not at all, since a provided value isn't merged with it. A host that changes
 * one text has to spread these defaults, and also the inner `texts`, into its own value.
 */
export const defaultChatContext: CoreChatContext = {
  locale: defaultLocale,
  formatDate,
  formatTime,
  getMessageColor,
  texts: {
    photo: "Photo",
    video: "Vidéo",
    newestMessages: "Derniers messages",
    unknownSender: "unknown",
  },
  components: { ScrollToBottomIcon: DefaultIcon, Avatar },
}

const Context = createContext<CoreChatContext | undefined>(undefined)

/** Provides the host's settings to a conversation. */
export const ChatProvider = ({
  value,
  children,
}: PropsWithChildren<{ value?: CoreChatContext }>) => <Context value={value}>{children}</Context>

/**
 * A provider without a value leads to the defaults too, even inside another provider that has one.
 */
export const useChatContext = () => useContext(Context) ?? defaultChatContext
