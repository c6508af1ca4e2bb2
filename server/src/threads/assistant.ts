import { randomUUID } from "node:crypto"
import type { Services } from "../app.ts"
import { originFor } from "../chat/roomNews.ts"
import { openSwitches } from "../control/switches.ts"
import { afterCommit } from "../database/turns.ts"
import type { Account } from "../people.ts"
import { answer, type Content } from "./answers.ts"
import { findEmergency } from "./emergencies.ts"
import { type Refusal, tellThread } from "./threadNews.ts"
import type { Message, Thread } from "./threads.ts"

const THINKING_MS = 2_500

/** Words that bring a failure, for trying out what the app does then. The demo page names them. */
const TEST_WORDS: Record<string, Refusal | "silence"> = {
  "#invalid": "input/invalid",
  "#cut": "output/cut",
  "#unknown": "unknown",
  "#silence": "silence",
}

/** What is shown in place of an answer to a message that can't be answered. The app has its words. */
const REFUSED: Content = { type: "text", data: { text: "IRRA.REFUSED_CONTENT" } }

/** As the app's own setting says: French families have midwives and nurses, others where it is set. */
const hasProfessionals = ({ database }: Services, { locale }: Account) => {
  const switches = openSwitches(database).read()
  const language = locale.split("-")[0]
  return Boolean(switches[`chatEnable_${language}`] ?? (language === "fr" || switches.chatEnable))
}

export const createAssistant = (services: Services) => {
  const { database, people, threads } = services
  const thoughts = new Set<ReturnType<typeof setTimeout>>()

  const say = (thread: Thread, contents: Content[]) => {
    const member = threads.membersOf(thread).find(threads.isAssistant)
    if (!member) return
    const message = threads.add(thread, { id: randomUUID(), memberId: member.id, contents })
    tellThread(services, thread, message)
  }

  const refuse = (thread: Thread, message: Message, reason: Refusal) => {
    tellThread(services, thread, threads.refuse(message), reason)
    if (reason === "input/invalid") say(thread, [REFUSED])
  }

  return {
    /** Answers a message once it is stored. A call for help doesn't wait. */
    reply(account: Account, thread: Thread, message: Message, text: string) {
      const word = Object.keys(TEST_WORDS).find(known => text.includes(known))
      const outcome = word && TEST_WORDS[word]
      if (outcome === "silence") return
      const asker = {
        locale: account.locale,
        country: account.storeCountryIso2,
        origin: originFor(account),
        hasProfessionals: hasProfessionals(services, account),
        isExpecting: people.pregnanciesOf(account.familyId).some(({ active }) => active),
      }
      const respond = async () => {
        // Looking things up takes a moment, in which others use the database.
        const contents = outcome ? [] : answer(text, asker)
        await database.transaction(() => {
          // The account may have been closed meanwhile.
          if (!threads.message(message.id)) return
          if (outcome) refuse(thread, message, outcome)
          else say(thread, contents)
        })
      }
      afterCommit(() => {
        const thought = setTimeout(
          () => {
            thoughts.delete(thought)
            respond().catch(error => console.error("The assistant has failed.", error))
          },
          findEmergency(text, asker.isExpecting) ? 0 : THINKING_MS,
        )
        thoughts.add(thought)
      })
    },

    stop() {
      for (const thought of thoughts) clearTimeout(thought)
    },
  }
}
