/** Draws conversations from plain records. */
export { Avatar, type AvatarProps } from "./core/Avatar.tsx"
export type { AvatarPressHandler, RowSettings } from "./core/BaseMessage.tsx"
export { Chat, type ChatHandle, type ChatProps, type ComponentCollection } from "./core/Chat.tsx"
export {
  type CoreChatContext,
  defaultChatContext as coreDefaultChatContext,
  type MessageColor,
  type MessageColorInput,
  type TimeIndicatorPartProps,
} from "./core/context.tsx"
export type { ChatLocale } from "./core/dates.ts"
export { ImageComponentProvider, type PictureProps, useImageComponent } from "./core/images.tsx"
export { MediaMessage } from "./core/media.tsx"
export type { MessagePressHandler, MessageProps, PressedView } from "./core/messageProps.ts"
export { ScrollToBottom, type ScrollToBottomProps } from "./core/ScrollToBottom.tsx"
export { DateMessage, SeenLimitMessage, TextMessage, TimeIndicator } from "./core/text.tsx"
export {
  createStyles as createCoreStyles,
  defaultTheme as coreDefaultTheme,
  ThemeProvider as CoreThemeProvider,
  useTheme as useCoreTheme,
} from "./core/theme.ts"
export * from "./records.ts"
export { contentsToMedia, contentsToText } from "./rooms/contents.ts"
export {
  type AppIconProps,
  type ChatContext,
  ChatContextProvider,
  ChatProvider,
  type ContentCardProps,
  defaultChatContext,
  type MarkdownTextRendererProps,
  type PartialChatContext,
  useChatContext,
} from "./rooms/context.tsx"
export { MultiContentMessage } from "./rooms/MultiContentMessage.tsx"
export { CommunityQelssenger, Qelssenger, type QelssengerProps } from "./rooms/Qelssenger.tsx"
export {
  type ChatTheme,
  createStyles,
  defaultTheme,
  type PartialChatTheme,
  ThemeProvider,
  useTheme,
} from "./rooms/theme.tsx"
export {
  ContentMessage,
  FormMessage,
  IntroMessage,
  IntroMultiContentMessage,
  NuvoMessage,
} from "./rooms/tiles.tsx"
