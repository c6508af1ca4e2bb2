/*
 * Serves the chat threads over HTTP: who takes part, pages of messages, posting, marking as seen,
 * and opening conversations with the assistant. The `/chat-threads` routes and those of
 * `/chat-message/:threadId` begin with `enter`, so somebody who isn't a member is refused before
 * the query or body is parsed. A posted message is stored first, then announced to the open apps,
 * and then goes either to the group's phones or to the assistant.
 */
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { rememberOrigin } from "../chat/roomNews.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { originOf } from "../uploads/media.ts"
import { createAssistant } from "./assistant.ts"
import { pushToGroup, tellThread } from "./threadNews.ts"
import type { Thread } from "./threads.ts"

const LONGEST_TEXT = 20_000

/**
 * Path values are strings: "12" becomes 12, while "abc" becomes NaN and fails the parse before a
 * thread is looked up.
 */
const threadPath = z.object({ threadId: z.coerce.number().int() })
/**
 * A limit outside 1 to 100 is refused, not cut down: 101 is an error, and no limit at all means
 * 20.
 */
const pageQuery = z.object({
  limit: z.coerce.number().int().min(1).max(100).default(20),
  lastMessageId: z.string().optional(),
})
const text = z.object({
  type: z.literal("text"),
  data: z.object({ text: z.string().min(1).max(LONGEST_TEXT) }),
})
/**
 * The length limit holds for each content, so ten of them can bring 200,000 characters in one
 * message.
 */
const newMessage = z.object({ id: z.string().uuid(), contents: z.array(text).min(1).max(10) })
const newThread = z.discriminatedUnion("type", [
  z.object({ type: z.literal("AI_PARENT_CHAT") }),
  z.object({ type: z.literal("AI_CHILD_CHAT"), childId: z.number().int() }),
])

/** The threads with the assistant and those of the programmes' groups. */
export const threadRoutes: Routes = (app, services) => {
  const { threads, people, caller } = services
  const assistant = createAssistant(services)
  app.addHook("preClose", async () => assistant.stop())

  /** The caller, and the thread that the path names. */
  const enter = async (request: FastifyRequest) => {
    const account = await caller(request)
    const origin = originOf(request)
    // Remembered before the thread is checked, so a request that ends in 403 or 404 has updated it
    // too.
    rememberOrigin(account, origin)
    const { thread, member } = threads.enter(account, threadPath.parse(request.params).threadId)
    return { account, thread, member, view: { origin, locale: account.locale } }
  }

  app.get("/chat-threads/:threadId", async request => {
    const { thread, view } = await enter(request)
    return {
      id: String(thread.id),
      participantChatUsers: threads
        .membersOf(thread)
        .map(member => threads.describeMember(member, view)),
    }
  })

  app.get("/chat-threads/:threadId/me", async request => {
    const { member, view } = await enter(request)
    return threads.describeMember(member, view)
  })

  app.get("/chat-threads/:threadId/unseen-count", async request => {
    const { account, thread } = await enter(request)
    // Only the newest 100 messages are looked at: with 150 unseen ones from others the count is
    // 100.
    return { count: threads.countUnseen(account, thread.id) }
  })

  app.get("/chat-message/:threadId", async request => {
    const { account, thread, member } = await enter(request)
    const { limit, lastMessageId } = pageQuery.parse(request.query)
    // A page shorter than the limit ends with the intro, which isn't stored. With exactly 20
    // messages and a limit of 20, the first page has no intro, the next holds nothing else, and
    // asking from the intro on gives an empty list.
    return threads.page(thread, { account, member }, limit, lastMessageId)
  })

  app.post("/chat-message/:threadId", async request => {
    const { account, thread, member } = await enter(request)
    const { id, contents } = newMessage.parse(request.body)
    // Nothing is awaited between this lookup and `threads.add`, so two copies that arrive together
    // can't both find nothing. A repeat is neither announced nor answered again. Member ids differ
    // from thread to thread, so one person using an id again in another thread gets the 409 too.
    const known = threads.message(id)
    if (known && known.memberId !== member.id) refuse(409, "id: this message is another one.")
    // Sent again because its answer was lost.
    if (known) return threads.describe(known, member, account)

    const message = threads.add(thread, { id, memberId: member.id, contents })
    tellThread(services, thread, message)
    const written = contents.map(({ data }) => data.text).join("\n")
    // The reply isn't awaited: the phone gets its own message back, and the answer comes later as
    // a message of its own.
    if (thread.programme) pushToGroup(services, thread, message, written)
    else assistant.reply(account, thread, message, written)
    return threads.describe(message, member, account)
  })

  app.put<{ Params: { messageId: string } }>("/chat-message/:messageId/seen", async request => {
    const account = await caller(request)
    // The path names no thread, so it is taken from the message; `enter` then refuses those who
    // aren't in it before anything is marked.
    const message =
      threads.message(request.params.messageId) ?? refuse(404, "There is no such message.")
    threads.markSeen(threads.enter(account, message.threadId).member, message)
    return {}
  })

  // The member is needed because `describe` shows what this reader has seen. A thread without
  // messages has null as its last one, as the intro isn't stored.
  const describeAssistant = (account: Account, thread: Thread) => {
    const { member } = threads.enter(account, thread.id)
    const newest = threads.newest(thread)
    const id = String(thread.id)
    return {
      id,
      chatThreadId: id,
      ...(thread.childId
        ? { type: "AI_CHILD_CHAT", childId: thread.childId, familyId: account.familyId }
        : { type: "AI_PARENT_CHAT", appUserId: account.id }),
      lastMessage: newest ? threads.describe(newest, member, account) : null,
    }
  }

  app.get("/ai-chat-threads", async request => {
    const account = await caller(request)
    // Read anew at each request: with the children [7], the threads about the person and about 7
    // are listed, and one about 9 is left out though it stays stored.
    const children = people.childrenOf(account.familyId).map(({ id }) => id)
    return threads
      .assistantThreadsOf(account)
      .filter(({ childId }) => !childId || children.includes(childId))
      .map(thread => describeAssistant(account, thread))
  })

  app.post("/ai-chat-threads", async request => {
    const account = await caller(request)
    const details = newThread.parse(request.body)
    // A thread about the person has no `childId`, and `openAssistant` compares with `===`, so
    // undefined finds it again: posting twice gives the same thread.
    const childId = details.type === "AI_CHILD_CHAT" ? details.childId : undefined
    return describeAssistant(account, threads.openAssistant(account, childId))
  })
}
