import { describeStaff } from "../chat/staff.ts"
import { type Language, languageOf } from "../content/library.ts"
import { inLanguage, type Translated } from "../content/translations.ts"
import type { Database } from "../database/database.ts"
import type { Account, People } from "../people.ts"
import { refuse } from "../refusal.ts"
import type { Media } from "../uploads/media.ts"
import type { Content } from "./answers.ts"
import { phrasesIn } from "./phrases.ts"

/** A conversation with the assistant is one person's; a programme's group is for all who follow it. */
export interface Thread {
  id: number
  createdAt: string
  /** Whose conversation with the assistant it is ... */
  appUserId?: number
  /** ... and about which child; without one it is about the person. */
  childId?: number
  /** The slug of the group's programme. */
  programme?: string
}

/** One of those who write in a thread: a person, a professional or the assistant. */
export interface Member {
  id: number
  threadId: number
  appUserId?: number
  staffId?: number
  /** Up to which message it has read, and when. */
  seenUntil: string
  seenAt: string
}

/** The demo's conversations are read in each reader's own language. */
export type StoredContent = Content | { type: "text"; data: { text: Translated<string> } }

export interface Message {
  /** Made by the phone that has sent it: the same message is never stored twice. */
  id: string
  threadId: number
  memberId: number
  contents: StoredContent[]
  createdAt: string
  /** The assistant hasn't taken it. */
  aiRefused?: boolean
}

interface View {
  origin: string
  locale: string
}

const ASSISTANT = "Irra"
/** Who of the staff is in each group. */
const GROUP_STAFF = 1
const MOST_UNSEEN = 100

const GROUP_WELCOME: Translated<string> = {
  en: "Here you meet the other parents who follow this programme. They see your first name and your picture, nothing else. For a question about health, write to the midwives and nurses; in an emergency, call for help first.",
  fr: "Ici, vous retrouvez les autres parents qui suivent ce programme. Ils voient votre prénom et votre photo, rien d'autre. Pour une question de santé, écrivez aux sages-femmes et aux puéricultrices ; en cas d'urgence, appelez d'abord les secours.",
  es: "Aquí te encuentras con los demás padres y madres que siguen este programa. Ven tu nombre y tu foto, nada más. Para preguntas de salud, escribe a las matronas y enfermeras; en una emergencia, pide ayuda primero.",
}

const introIdOf = ({ id }: Thread) => `intro-${id}`

export type Threads = ReturnType<typeof createThreads>

export const createThreads = (database: Database, people: People, media: Media) => {
  const threads = database.collection<Thread>("chatThreads")
  const members = database.collection<Member>("chatMembers")
  const messages = database.collection<Message>("chatMessages")

  const addMember = (thread: Thread, who: Pick<Member, "appUserId" | "staffId">) => {
    const id = members.nextId()
    const now = new Date().toISOString()
    // What was said before somebody came isn't news.
    return members.set(id, { id, threadId: thread.id, ...who, seenUntil: now, seenAt: now })
  }

  const open = (details: Omit<Thread, "id" | "createdAt">, createdAt = new Date()) => {
    const id = threads.nextId()
    return threads.set(id, { id, createdAt: createdAt.toISOString(), ...details })
  }

  const memberOf = (thread: Thread, { id }: Account) =>
    members.where("appUserId", id).find(({ threadId }) => threadId === thread.id)

  const membershipsOf = ({ id }: Account) => members.where("appUserId", id)

  const isAssistant = ({ appUserId, staffId }: Member) => !appUserId && !staffId

  /** What others are shown of somebody: the first name and the picture. */
  const describeMember = (member: Member, { origin, locale }: View) => {
    const { id, appUserId, staffId } = member
    if (staffId) {
      const { name, avatar } = describeStaff(staffId, languageOf(locale), origin)
      return { id, firstName: name, avatar, isQel: true, isBot: false }
    }
    const account = people.accounts.get(appUserId ?? 0)
    if (!account) return { id, firstName: ASSISTANT, isQel: true, isBot: true }
    const avatar = account.mediaId && media.addressAt(origin, account.mediaId)
    return {
      id,
      firstName: account.firstName,
      ...(avatar && { avatar }),
      isQel: false,
      isBot: false,
    }
  }

  const readIn = (contents: StoredContent[], language: Language) =>
    contents.map(({ type, data }) => ({
      type,
      data:
        typeof data.text === "object" ? { text: inLanguage(data.text, language, "chat") } : data,
    }))

  const describe = (message: Message, reader: Member, { locale }: Pick<View, "locale">) => ({
    id: message.id,
    threadId: String(message.threadId),
    authorId: message.memberId,
    type: "user",
    contents: readIn(message.contents, languageOf(locale)),
    // When others have read it is their own affair.
    seen:
      message.memberId === reader.id
        ? []
        : [
            {
              chatUserId: reader.id,
              seenAt: reader.seenUntil >= message.createdAt ? reader.seenAt : null,
            },
          ],
    aiRefused: message.aiRefused ?? false,
    createdAt: message.createdAt,
  })

  /** Stands above the first message. */
  const describeIntro = (thread: Thread, reader: Account) => ({
    id: introIdOf(thread),
    threadId: String(thread.id),
    authorId: 0,
    type: "intro",
    contents: [
      {
        type: "text",
        data: {
          text: thread.programme
            ? GROUP_WELCOME[languageOf(reader.locale)]
            : phrasesIn(reader.locale).welcome(reader.firstName),
        },
      },
    ],
    seen: [],
    aiRefused: false,
    createdAt: thread.createdAt,
  })

  const groupOf = (programme: string, createdAt?: Date) => {
    const known = threads.where("programme", programme)[0]
    if (known) return known
    const thread = open({ programme }, createdAt)
    addMember(thread, { staffId: GROUP_STAFF })
    return thread
  }

  return {
    groupOf,
    describe,
    describeMember,
    isAssistant,
    membersOf: (thread: Thread) => members.of(thread.id),

    /** Makes an account a member of a programme's group, and answers the thread's id. */
    joinProgramme(account: Account, programme: string) {
      const thread = groupOf(programme)
      if (!memberOf(thread, account)) addMember(thread, { appUserId: account.id })
      return String(thread.id)
    },

    /** An account's conversation with the assistant about itself or a child, begun if need be. */
    openAssistant({ id }: Account, childId?: number) {
      const known = threads.where("appUserId", id).find(thread => thread.childId === childId)
      if (known) return known
      const thread = open({ appUserId: id, ...(childId && { childId }) })
      addMember(thread, { appUserId: id })
      addMember(thread, {})
      return thread
    },

    assistantThreadsOf: ({ id }: Account) => threads.where("appUserId", id),

    /** A thread by its id, for somebody who takes part. */
    enter(account: Account, id: number) {
      const thread = threads.get(id) ?? refuse(404, "There is no such thread.")
      const member = memberOf(thread, account) ?? refuse(403, "You aren't in this thread.")
      return { thread, member }
    },

    /** Newest first; the older ones from a known one on. */
    page(
      thread: Thread,
      reader: { account: Account; member: Member },
      limit: number,
      before?: string,
    ) {
      const introId = introIdOf(thread)
      if (before === introId) return []
      if (before !== undefined && messages.get(before)?.threadId !== thread.id)
        refuse(404, "lastMessageId: there is no such message.")
      const page = messages
        .newest(thread.id, limit, before)
        .map(message => describe(message, reader.member, reader.account))
      return page.length < limit ? [...page, describeIntro(thread, reader.account)] : page
    },

    newest: (thread: Thread) => messages.newest(thread.id, 1)[0],
    message: (id: string) => messages.get(id),

    add(
      thread: Thread,
      { id, ...details }: Pick<Message, "id" | "memberId" | "contents">,
      time = new Date(),
    ) {
      const last = messages.newest(thread.id, 1)[0]?.createdAt ?? thread.createdAt
      // No two messages of a thread have the same time, and a clock set back doesn't mix them up.
      const createdAt = new Date(Math.max(time.getTime(), Date.parse(last) + 1)).toISOString()
      return messages.set(id, { id, threadId: thread.id, ...details, createdAt })
    },

    refuse: (message: Message) => messages.set(message.id, { ...message, aiRefused: true }),

    /** Marks a message and all before it. What was seen stays seen. */
    markSeen(member: Member, { createdAt }: Message) {
      if (member.seenUntil >= createdAt) return
      members.set(member.id, {
        ...member,
        seenUntil: createdAt,
        seenAt: new Date().toISOString(),
      })
    },

    countUnseen: (account: Account, threadId: number | string) => {
      const member = membershipsOf(account).find(each => each.threadId === Number(threadId))
      if (!member) return 0
      return messages
        .newest(member.threadId, MOST_UNSEEN)
        .filter(({ memberId, createdAt }) => memberId !== member.id && createdAt > member.seenUntil)
        .length
    },

    /** Whether a file is the picture of somebody in one of the account's groups. */
    showsPicture(account: Account, mediaId: string) {
      const owners = people.accounts.where("mediaId", mediaId)
      const threadIds = new Set(membershipsOf(account).map(({ threadId }) => threadId))
      return owners.some(owner =>
        membershipsOf(owner).some(({ threadId }) => threadIds.has(threadId)),
      )
    },

    /** Removes what somebody has written. */
    forgetAccount(account: Account) {
      for (const thread of threads.where("appUserId", account.id)) threads.delete(thread.id)
      for (const member of membershipsOf(account)) {
        for (const message of messages.where("memberId", member.id)) messages.delete(message.id)
        members.delete(member.id)
      }
    },

    forgetChild(childId: number) {
      for (const thread of threads.where("childId", childId)) threads.delete(thread.id)
    },
  }
}
