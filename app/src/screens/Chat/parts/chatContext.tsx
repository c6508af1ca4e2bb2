/*
 * Gathers what the chat kit takes from the app: translated texts, short date names, bubble
 * colours, copying and the components that replace the kit's own. `getChatContext` puts them into
 * one record from the translation function it is given, so the record holds texts in the language
 * of that moment. The colours are a default, which `useAppChatContext` can replace for other
 * chats.
 */
import {
  type AppIconProps,
  Avatar,
  type ContentCardProps,
  type MessageColor,
  type MessageColorInput,
  type PartialChatContext,
} from "@qel/chat-kit"
import type { TFunction } from "i18next"
import type { ComponentProps } from "react"
import { ChatContentCard } from "@/content/cards/ChatContentCard"
import type { ContentColor } from "@/design/colors"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"
import { MONTH_KEYS } from "@/domain/dateNames"
import { copyText } from "@/platform/device/clipboard"

import { ChatMarkdown } from "./ChatMarkdown"

const { content, surface, accent } = colorTokens

/**
 * Typed by the kit's own icon names, so a name without an entry here is a type error.
 */
const ICONS: Record<AppIconProps["name"], IconName> = {
  CheckmarkSlim: "check",
  Arrow: "chevron_left",
  Clock: "schedule",
  NuvoText: "custom:logo_nuvo",
  WarningIcon: "custom:WarningIcon",
}

/**
 * The other props are spread first, so `name` and `color` here have the last word.
 */
const AppIcon = ({ name, color, ...props }: AppIconProps) => (
  <Icon {...props} name={ICONS[name]} color={color as ContentColor | undefined} />
)

/** The card opens its item itself. */
const ContentCard = ({ contentId, contentType }: ContentCardProps) =>
  contentType === "video" || contentType === "fertiTip" ? null : (
    <ChatContentCard contentId={contentId} contentType={contentType} />
  )

/**
 * A bot gets the logo in a circle of 48; everybody else keeps the kit's avatar.
 */
const ChatAvatar = (props: ComponentProps<typeof Avatar>) =>
  props.participant.isBot ? (
    <Stack color="primary" radius="round" overflow="hidden" style={{ width: 48, aspectRatio: 1 }}>
      <Icon name="custom:logo_qel_short" size={48} />
    </Stack>
  ) : (
    <Avatar {...props} />
  )

/** The bubbles of the rooms with professionals. */
export const getMainChatMessageColor = ({
  message,
  isFromUser,
}: MessageColorInput): MessageColor => {
  // Own messages are settled first, so the prefix check below concerns other writers only.
  if (isFromUser)
    return { textColor: content.primaryInverse, backgroundColor: surface.primaryInverse }
  // The kind of writer is read from the id: "staffUser-12" gets the plain surface, an id without
  // that prefix the lilac one.
  const isStaff = message.participantId.startsWith("staffUser-")
  return {
    textColor: content.primary,
    backgroundColor: isStaff ? surface.primary : accent.lilac.secondary,
  }
}

/**
 * Sunday comes first, as in `Date.getDay()`, where it is 0. Another order would give days the
 * wrong names.
 */
const DAYS = ["SUNDAY", "MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY", "SATURDAY"]
/** The short names of days and months. */
export const getLocale = (t: TFunction) => {
  // Spreading an array into an object makes its indexes the keys: 0 holds the short name of
  // Sunday, 1 that of Monday. Months are numbered from 0 in the same way.
  const name = (group: string, names: string[]): Record<number, string> => ({
    ...names.map(key => t(`COMMON.${group}.SHORT.${key}`)),
  })
  return { days: name("DAYS", DAYS), months: name("MONTHS", MONTH_KEYS) }
}

/** Texts and components that a chat takes from the app. Keep it until the language changes. */
export const getChatContext = (t: TFunction) =>
  ({
    locale: getLocale(t),
    getMessageColor: getMainChatMessageColor,
    copyText,
    components: { AppIcon, ContentCard, MarkdownTextRenderer: ChatMarkdown, Avatar: ChatAvatar },
    texts: {
      formMessage: t("CHAT.DISCUSSION.FORM_MESSAGE"),
      formMessageLocked: t("CHAT.DISCUSSION.FORM_MESSAGE_LOCKED"),
      nuvoTitle: t("CONSULTATIONS.CATEGORY.NUVO_TITLE"),
      nuvoMessage: t("CONSULTATIONS.CATEGORY.NUVO_MESSAGE"),
      pending: t("CHAT.DISCUSSION.PENDING"),
      failed: t("CHAT.DISCUSSION.FAILED"),
      typing: t("CHAT.DISCUSSION.TYPING"),
      photo: t("CHAT.DISCUSSION.ATTACHMENT"),
      video: t("CHAT.DISCUSSION.VIDEO"),
      newestMessages: t("CHAT.DISCUSSION.NEWEST"),
      unknownSender: t("CHAT.DISCUSSION.UNKNOWN_SENDER"),
    },
  }) satisfies PartialChatContext
