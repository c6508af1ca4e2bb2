import type { Services } from "../app.ts"
import { originFor } from "../chat/roomNews.ts"
import { afterCommit } from "../database/turns.ts"
import type { Message, Thread } from "./threads.ts"

/** Why the assistant hasn't answered. */
export type Refusal = "input/invalid" | "output/cut" | "unknown"

/** Tells the open apps of those who take part of a new message, or of one that was refused. */
export const tellThread = (
  { live, people, threads }: Services,
  thread: Thread,
  message: Message,
  reason?: Refusal,
) =>
  afterCommit(() => {
    for (const member of threads.membersOf(thread)) {
      const account = people.accounts.get(member.appUserId ?? 0)
      if (account)
        live.sendToAccount(account.id, reason ? "AI_REFUSED_CHAT_MESSAGE" : "NEW_CHAT_MESSAGE", {
          message: threads.describe(message, member, account),
          ...(reason && { reason }),
        })
    }
  })

/** Tells the phones of a group's other members, whose app may be closed. */
export const pushToGroup = (
  { people, pushes, threads }: Services,
  thread: Thread,
  message: Message,
  text: string,
) => {
  const members = threads.membersOf(thread)
  const author = members.find(({ id }) => id === message.memberId)
  for (const { id, appUserId } of members) {
    const account = people.accounts.get(appUserId ?? 0)
    if (!account || !author || id === author.id) continue
    const { firstName } = threads.describeMember(author, {
      origin: originFor(account),
      locale: account.locale,
    })
    pushes.send(account, {
      notification: { title: firstName, body: text },
      data: {
        type: "transactional",
        subtype: "chatThreadMessage",
        threadId: String(thread.id),
      },
    })
  }
}
