/*
 * Fills the group threads of three programmes with messages from two parents and a professional.
 * For each programme it gets the thread, lets both parents join, reads the members and then adds
 * the lines under the matching member. Joining has to come before reading, because a message needs
 * the id of a member, not that of an account.
 */
import { randomUUID } from "node:crypto"
import type { Services } from "../app.ts"
import type { Translated } from "../content/translations.ts"
import type { Account } from "../people.ts"
import { timeAgo } from "./days.ts"

/**
 * The names are keys of the people passed to addGroupTalks, whose type is derived from this union.
 * A name added here therefore has to be supplied by the caller as well.
 */
interface Line {
  /** Without a name the professional of the group speaks. */
  from?: "julie" | "grace"
  /** Days ago, and the hour of that day. */
  at: [days: number, hour: number]
  /**
   * Required here, unlike in the private conversations, as groups get no cards. The object with
   * all its languages goes into the message.
   */
  text: Translated<string>
}

/** What parents have written in the programmes' groups before anybody else comes. */
const TALKS: Record<string, Line[]> = {
  sleep: [
    {
      from: "grace",
      at: [6, 21.2],
      text: {
        en: "Hello everybody. Day three of the same song and the same order every evening. He still wakes at two, but he settles in ten minutes instead of an hour.",
        fr: "Bonjour à tous. Troisième soir avec la même chanson et le même ordre. Il se réveille encore à deux heures, mais il se rendort en dix minutes au lieu d'une heure.",
        es: "Hola a todos. Tercera noche con la misma canción y el mismo orden. Sigue despertándose a las dos, pero se calma en diez minutos en vez de una hora.",
      },
    },
    {
      from: "julie",
      at: [5, 13.5],
      text: {
        en: "That gives me hope! We swap now: I take the first half of the night, my partner the second. Five hours in a row feel like a holiday.",
        fr: "Ça me redonne espoir ! Nous, on se relaie : je prends la première moitié de la nuit, mon conjoint la deuxième. Cinq heures d'affilée, des vacances.",
        es: "¡Me da esperanza! Nosotros nos turnamos: yo la primera mitad de la noche, mi pareja la segunda. Cinco horas seguidas parecen vacaciones.",
      },
    },
    {
      at: [5, 15.1],
      text: {
        en: "Taking turns is one of the best things you can do for each other. And a bad night after three good ones isn't a step back: that is how sleep grows.",
        fr: "Se relayer est l'une des meilleures choses que vous puissiez faire l'un pour l'autre. Et une mauvaise nuit après trois bonnes n'est pas un retour en arrière : le sommeil mûrit ainsi.",
        es: "Turnarse es de lo mejor que podéis hacer el uno por el otro. Y una mala noche tras tres buenas no es un paso atrás: así madura el sueño.",
      },
    },
  ],
  post_partum: [
    {
      from: "julie",
      at: [4, 10.3],
      text: {
        en: "Second week. Yesterday I cried over a lost sock. Please tell me I'm not the only one.",
        fr: "Deuxième semaine. Hier, j'ai pleuré pour une chaussette perdue. Dites-moi que je ne suis pas la seule.",
        es: "Segunda semana. Ayer lloré por un calcetín perdido. Decidme que no soy la única.",
      },
    },
    {
      from: "grace",
      at: [4, 11.2],
      text: {
        en: "For me it was toast. Nobody told me how loud the tiredness is. My sister now comes on Tuesdays and I sleep.",
        fr: "Moi, c'était une tartine. Personne ne m'avait dit à quel point la fatigue est forte. Ma sœur vient maintenant le mardi, et je dors.",
        es: "Lo mío fue una tostada. Nadie me dijo lo fuerte que es el cansancio. Ahora mi hermana viene los martes y yo duermo.",
      },
    },
  ],
  birth: [
    {
      from: "grace",
      at: [3, 18.4],
      text: {
        en: "We practised the long breath out in the traffic jam today. It works against traffic jams, too.",
        fr: "Aujourd'hui, on s'est entraînés à la longue expiration dans les embouteillages. Ça marche aussi contre les embouteillages.",
        es: "Hoy hemos practicado la espiración larga en un atasco. También funciona contra los atascos.",
      },
    },
  ],
}

export const addGroupTalks = (
  { threads }: Services,
  people: Record<NonNullable<Line["from"]>, Account>,
) => {
  // The keys of TALKS are the programme names that the threads are asked for, so a renamed key
  // leads to another group.
  for (const [programme, lines] of Object.entries(TALKS)) {
    // Dated 20 days ago, well before the oldest line of 6 days ago, so that a group is older than
    // its messages.
    const thread = threads.groupOf(programme, timeAgo(20, 9))
    // Both parents join every programme, even one in which only one of them speaks.
    for (const account of Object.values(people)) threads.joinProgramme(account, programme)
    const members = threads.membersOf(thread)
    for (const { from, at, text } of lines) {
      // Stays undefined for a line without a name. The search below then finds the first member
      // whose appUserId is undefined, which is how the professional is chosen.
      const author = from && people[from].id
      // The comparison is strict, so a member with null as appUserId would not count as the
      // professional.
      const member = members.find(({ appUserId }) => appUserId === author)
      // A line whose author isn't among the members is left out without an error. The message ids
      // are random and differ from run to run, unlike the seeded values elsewhere in the demo.
      if (member)
        threads.add(
          thread,
          { id: randomUUID(), memberId: member.id, contents: [{ type: "text", data: { text } }] },
          timeAgo(...at),
        )
    }
  }
}
