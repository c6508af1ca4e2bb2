import { useMemo } from "react"
import { Chat, type ChatProps, type ComponentCollection } from "../core/Chat.tsx"
import { boMessageCollection, communityMessageCollection } from "./collections.ts"
import { ChatContextProvider, type PartialChatContext } from "./context.tsx"
import { deepMerge } from "./deepMerge.ts"
import { type PartialChatTheme, ThemeProvider } from "./theme.tsx"

export interface QelssengerProps extends ChatProps {
  theme?: PartialChatTheme
  /** Pass the same object each time: a new one renders every message again. */
  context?: PartialChatContext
}

/** A conversation with the professionals. */
export const Qelssenger = ({ theme, context, componentCollection, ...props }: QelssengerProps) => {
  const collection = useMemo(
    () => deepMerge<ComponentCollection>(boMessageCollection, componentCollection),
    [componentCollection],
  )
  return (
    <ThemeProvider theme={theme}>
      <ChatContextProvider value={context}>
        <Chat {...props} componentCollection={collection} />
      </ChatContextProvider>
    </ThemeProvider>
  )
}

/** A conversation with the assistant or a group, whose messages have several parts. */
export const CommunityQelssenger = ({ theme, context, ...props }: QelssengerProps) => (
  <ThemeProvider theme={theme}>
    <ChatContextProvider value={context}>
      <Chat {...props} componentCollection={communityMessageCollection} />
    </ChatContextProvider>
  </ThemeProvider>
)
