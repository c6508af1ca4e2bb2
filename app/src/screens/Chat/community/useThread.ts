/*
 * Gathers the queries behind a thread into what a screen needs. Records are formatted into
 * messages for the current user, and these feed the reading progress, which in turn reports
 * messages as seen. The three readings are joined into one, so the screen waits for the thread,
 * the own user and the messages together.
 */
import { useCallback, useMemo } from "react"
import { useTranslation } from "react-i18next"

import { type RefusalNews, useThreadMessages } from "@/api/chat/threadMessages"
import {
  type ThreadId,
  useMarkMessageSeen,
  useMyChatUser,
  useTherapyCommunityChat,
} from "@/api/chat/threads"
import { joinReadings } from "@/design/Loaded"

import { useReadingProgress } from "../parts/useReadingProgress"
import { formatMessage, formatParticipants } from "./formatThread"

/** A thread as its screen draws it: what was written, newest first, by whom, and what was seen. */
export const useThread = (threadId: ThreadId, onRefusal?: (news: RefusalNews) => void) => {
  const { t } = useTranslation()
  const thread = useTherapyCommunityChat(threadId)
  const me = useMyChatUser(threadId)
  const { records, ...query } = useThreadMessages(threadId, onRefusal)
  // A string, because messages carry their author's id as a string: user 7 has to be "7" for
  // `isMine` to match.
  const userId = me.data ? String(me.data.id) : ""

  // Formatted again only when the records, the user or the language function change, so other
  // renders keep the same array.
  const messages = useMemo(
    () => records.map(record => formatMessage(record, userId, t)),
    [records, userId, t],
  )
  const participants = useMemo(
    () => formatParticipants(thread.data?.participantChatUsers),
    [thread.data],
  )

  const isMine = useCallback((participantId: string) => participantId === userId, [userId])
  const markSeen = useMarkMessageSeen(threadId)
  const progress = useReadingProgress({
    messages,
    isMine,
    // Messages of the thread itself have another type and are not reported.
    onSeen: ({ messageId, date, type, status }) => {
      // The service doesn't know yet what is being sent.
      if (type === "user-multi-content" && !status) markSeen({ id: messageId, date })
    },
  })

  return {
    reading: joinReadings(thread, me, query),
    userId,
    isMine,
    participants,
    messages,
    hasOlderMessages: query.hasNextPage,
    progress,
    /** For the list, whatever the thread is about. */
    listProps: {
      userId,
      participantsCollection: participants,
      onViewableItemsChanged: progress.handleViewable,
      isFetchingPreviousMessages: query.isFetchingNextPage,
      // The list is newest first, so its end is the oldest message and the query's next page holds
      // older ones. The end can be reached repeatedly while a page is loading; the second
      // condition keeps that from starting another request.
      onEndReached: () => {
        if (query.hasNextPage && !query.isFetchingNextPage) void query.fetchNextPage()
      },
    },
  }
}
