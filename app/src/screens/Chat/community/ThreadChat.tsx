/*
 * Wraps the kit's message list with the app's theme, pictures and scroll button, and adds a menu
 * that opens beside a message. Presses arrive from the list: a failed message opens the menu even
 * on a short press, others are passed to the caller, and a long press goes to the menu in both
 * cases. The popover keeps the chosen message, and from it the entries are worked out on each
 * render. Both entries close the menu after their work.
 */
import {
  CommunityQelssenger,
  contentsToText,
  ImageComponentProvider,
  type KitMessage,
  type MessagePressHandler,
  type QelssengerProps,
} from "@qel/chat-kit"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import type { NewChatMessage } from "@/api/chat/threads"
import { MenuAction } from "@/design/overlays/OverlayActionMenu"
import { Stack } from "@/design/Stack"
import { copyText } from "@/platform/device/clipboard"

import { ChatPicture } from "../parts/ChatPicture"
import { chatTheme } from "../parts/chatTheme"
import { Popover } from "../parts/Popover"
import { ScrollToBottom } from "../parts/ScrollToBottom"
import { useAppChatContext } from "../parts/useAppChatContext"
import { useMessagePopover } from "../parts/useMessagePopover"
import { VIEWABILITY } from "../parts/useReadingProgress"
import { getCommunityChatMessageColor } from "./getCommunityChatMessageColor"

/**
 * What the caller gives beyond the two handlers is spread last over the list's defaults, so it
 * wins: a long-press handler given here would take the place of the menu.
 */
interface ThreadChatProps extends QelssengerProps {
  /** Sends a message that has failed again. */
  onResend: (message: NewChatMessage) => void
}

const hasFailed = ({ status }: KitMessage) => status === "failed"

/** The messages of a thread. A long press copies a text or sends a message again that has failed. */
export const ThreadChat = ({ onResend, onMessagePress, ...props }: ThreadChatProps) => {
  const { t } = useTranslation()
  const context = useAppChatContext(getCommunityChatMessageColor)
  const popover = useMessagePopover()
  const { message } = popover
  // No message is chosen while the menu is closed, hence the empty list as a fallback.
  const text = contentsToText(message?.contents ?? [])
  const isFailed = !!message && hasFailed(message)

  // Opens only where there is something to offer, so the menu never comes up empty. A delivered
  // picture without text has no menu, a failed one offers just sending again, and a failed text
  // offers both. Messages of the thread itself are left out by their type.
  const openMenu: MessagePressHandler = (pressed, _, view) => {
    if (pressed.type !== "user-multi-content") return
    if (contentsToText(pressed.contents ?? []) || hasFailed(pressed)) popover.open(pressed, view)
  }

  // `lines` has to agree with the entries drawn below: 2 when a text has failed, otherwise 1.
  // Change both together when adding an entry.
  return (
    <ImageComponentProvider component={ChatPicture}>
      <CommunityQelssenger
        theme={chatTheme}
        context={context}
        ScrollToBottomButton={ScrollToBottom}
        viewabilityConfig={VIEWABILITY}
        onEndReachedThreshold={0.5}
        // What has failed says by itself how it is sent again.
        onMessagePress={(pressed, index, view) =>
          hasFailed(pressed)
            ? openMenu(pressed, index, view)
            : onMessagePress?.(pressed, index, view)
        }
        onMessageLongPress={openMenu}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        {...props}
      />
      <Popover anchor={popover.anchor} onClose={popover.close} lines={text && isFailed ? 2 : 1}>
        {text !== "" && (
          <MenuAction
            iconName="content_copy"
            label={t("CHAT.POPOVER.COPY")}
            onPress={() => {
              void copyText(text)
              popover.close()
            }}
          />
        )}
        {text !== "" && isFailed && <Stack height={1} color="subtle" />}
        {isFailed && (
          <MenuAction
            iconName="refresh"
            label={t("CHAT.POPOVER.RESEND")}
            onPress={() => {
              // Keeps the id of the first attempt, so that this remains the same message and
              // doesn't become a second one.
              onResend({ id: message.messageId, contents: toRecords(message) })
              popover.close()
            }}
          />
        )}
      </Popover>
    </ImageComponentProvider>
  )
}

/**
 * Takes only what a new message consists of, type and data, and leaves out other fields of the
 * kit's contents. The data objects are copied one level deep.
 */
const toRecords = ({ contents = [] }: KitMessage): NewChatMessage["contents"] =>
  contents.map(({ type, data }) => ({ type, data: { ...data } }))

const styles = StyleSheet.create({
  // The list stands on its head: a short conversation begins at the top.
  content: { padding: 16, flexGrow: 1, justifyContent: "flex-end" },
})
