/*
 * Writes three ready-made chats between parents and a professional into the chat rooms. Each
 * exported function builds a room, passes its lines to tell, which opens the room and adds the
 * messages, and then marks the room as seen up to a chosen moment. That moment decides what is
 * still unread, so it has to move along with the times of the lines. The texts quote ages and
 * events that the seeding code creates elsewhere, and the two must agree.
 */
import type { Services } from "../app.ts"
import type { Room } from "../chat/rooms.ts"
import { staffOf } from "../chat/staff.ts"
import type { Translated } from "../content/translations.ts"
import type { Account, Child } from "../people.ts"
import { timeAgo } from "./days.ts"

/**
 * A line has either a text or a card. If both are given, the card wins in tell; with neither, a
 * text message with null as its content is added.
 */
interface Line {
  /** The author, if it is a member of the family; otherwise a professional. */
  from?: Account
  /** Days ago, and the hour of that day. */
  at: [days: number, hour: number]
  /**
   * tell stores this object whole, with all its languages, and picks none of them.
   */
  text?: Translated<string>
  /** A card instead of a text. */
  card?: { type: "post" | "guide"; content: number }
}

/**
 * Adds the lines in the order of the array, without sorting them, so they have to be written
 * oldest first. The reader is the account for whom the room is opened.
 */
const tell = ({ rooms }: Services, room: Room, reader: Account, lines: Line[]) => {
  const [first] = lines
  // The room opens at nine on the day before the first line, so that no message is older than its
  // room: a talk that starts 4 days ago opens 5 days ago. With no lines, the room isn't opened at
  // all.
  if (first) rooms.open(room, reader, timeAgo(first.at[0] + 1, 9).toISOString())
  // A line without an author gets the first professional of the list that staffOf returns. The
  // argument is true for a parent's room and false for a child's room, so the two kinds of room
  // can have different staff. If that list is empty, staffId stays undefined.
  for (const { from, at, text, card } of lines)
    rooms.add(room, {
      type: card?.type ?? "text",
      content: card?.content ?? text ?? null,
      createdAt: timeAgo(...at).toISOString(),
      ...(from ? { writtenBy: from.id } : { staffId: staffOf(!room.child)[0]?.id }),
    })
}

/**
 * The content of a card of type "post". It has to be used with that type, as a guide is numbered
 * separately below.
 */
const FEVER = 32
/**
 * The content of a card of type "guide", sent at the end of the professional's advice in the
 * pregnancy talk.
 */
const WHEN_TO_SEEK_ADVICE = 1

/** A conversation about a fever at night. The last answer is unread. */
export const addFeverTalk = (
  services: Services,
  child: Child,
  [camille, thomas]: [Account, Account],
) => {
  // A child's room carries the child's id and the child itself. The child property is what makes
  // tell choose the staff for children.
  const room = { id: child.id, child }
  // Hours are decimal, so 8.1 is 8:06 and 8.15 is 8:09. The card at 8.16 follows 36 seconds after
  // the text before it. The lines are at least one day old, which keeps them in the past whatever
  // the time of day at seeding. The age of 5 months in the answer fits the 158 days given to this
  // child in addFrenchFamily.
  tell(services, room, camille, [
    {
      from: camille,
      at: [4, 23.2],
      text: {
        fr: "Bonsoir, Léa a 38,2 °C depuis la fin d'après-midi. Elle tète bien et elle me sourit, mais je n'arrive pas à dormir. Est-ce qu'il faut aller aux urgences ?",
        en: "Good evening, Léa has had 38.2 °C since late afternoon. She feeds well and smiles at me, but I can't sleep. Should we go to A&E?",
        es: "Buenas noches, Léa tiene 38,2 °C desde última hora de la tarde. Mama bien y me sonríe, pero no consigo dormir. ¿Tenemos que ir a urgencias?",
      },
    },
    {
      at: [3, 8.1],
      text: {
        fr: "Bonjour Camille, la nuit a dû être longue. À 5 mois, 38,2 °C chez un bébé qui tète, sourit et mouille ses couches se surveille à la maison. Proposez-lui le sein plus souvent, une seule couche de vêtements, et pas de bain frais. Comment va-t-elle ce matin ?",
        en: "Good morning Camille, that must have been a long night. At 5 months, 38.2 °C in a baby who feeds, smiles and has wet nappies can be watched at home. Offer the breast more often, dress her in one light layer, and no cool baths. How is she this morning?",
        es: "Buenos días, Camille, la noche se habrá hecho larga. Con 5 meses, 38,2 °C en un bebé que mama, sonríe y moja pañales se puede vigilar en casa. Ofrécele el pecho más a menudo, vístela con una sola capa y nada de baños fríos. ¿Cómo está esta mañana?",
      },
    },
    {
      at: [3, 8.15],
      text: {
        fr: "Consultez le jour même si la fièvre atteint 39 °C, si elle dure plus de 48 heures ou si Léa boit nettement moins. Appelez le 15 ou le 112 tout de suite si elle est difficile à réveiller, si elle respire mal ou si des taches ne s'effacent pas quand vous appuyez un verre dessus.",
        en: "See a doctor the same day if the fever reaches 39 °C, lasts more than 48 hours, or if Léa drinks clearly less. Call 999 or 112 at once if she is hard to wake, struggles to breathe, or has spots that don't fade when you press a glass on them.",
        es: "Llévala al médico el mismo día si la fiebre llega a 39 °C, dura más de 48 horas o si Léa toma claramente menos. Llama al 112 enseguida si cuesta despertarla, si respira mal o si tiene manchas que no desaparecen al apretar un vaso encima.",
      },
    },
    { at: [3, 8.16], card: { type: "post", content: FEVER } },
    {
      from: camille,
      at: [3, 9.4],
      text: {
        fr: "Merci, ça me rassure. 37,8 °C ce matin, et elle a bien bu.",
        en: "Thank you, that helps. 37.8 °C this morning, and she drank well.",
        es: "Gracias, me quedo más tranquila. 37,8 °C esta mañana, y ha tomado bien.",
      },
    },
    {
      from: thomas,
      at: [1, 19.6],
      text: {
        fr: "Bonsoir, c'est Thomas. La fièvre est partie hier, mais elle a maintenant de petits boutons roses sur le ventre. Ils s'effacent sous le verre.",
        en: "Good evening, Thomas here. The fever went yesterday, but now she has small pink spots on her tummy. They do fade under the glass.",
        es: "Buenas noches, soy Thomas. La fiebre se fue ayer, pero ahora tiene granitos rosados en la barriga. Desaparecen al apretar el vaso.",
      },
    },
    {
      at: [1, 20.1],
      text: {
        fr: "Bonsoir Thomas, vous avez eu le bon réflexe avec le verre. Des boutons roses qui arrivent quand la fièvre tombe font penser à une roséole : bénin, et parti en deux ou trois jours. Envoyez-moi une photo si vous voulez, et montrez-la à votre médecin si la fièvre revient ou si elle n'est pas comme d'habitude.",
        en: "Good evening Thomas, well done with the glass. Pink spots that come as the fever goes make me think of roseola: harmless, and gone in two or three days. Send me a photo if you like, and show her to your doctor if the fever comes back or she isn't her usual self.",
        es: "Buenas noches, Thomas, muy bien hecho lo del vaso. Unos granitos rosados que salen cuando baja la fiebre hacen pensar en una roséola: es benigna y se va en dos o tres días. Mándame una foto si quieres, y que la vea su médico si vuelve la fiebre o si la notas rara.",
      },
    },
  ])
  // 19.7 is 19:42, between the last question at 19:36 and the answer at 20:06. Both parents have
  // thus seen everything except that answer. If either line moves, this time must stay between
  // them.
  for (const reader of [camille, thomas])
    services.rooms.markSeen(room, reader, timeAgo(1, 19.7).toISOString())
}

/** A conversation about a mother's body, five months after the birth. */
export const addPostpartumTalk = (services: Services, camille: Account) => {
  // A parent's room uses the account's id and has a parent instead of a child, so tell asks for
  // the other staff. The same person can therefore have this room and also write in the room of a
  // child.
  const room = { id: camille.id, parent: camille }
  // The whole exchange takes place on one afternoon, from 14:18 to 15:24. The five months in the
  // question depend on the child's birth date in the seeding code, and the rehabilitation in the
  // last line returns there as an appointment for tomorrow.
  tell(services, room, camille, [
    {
      from: camille,
      at: [9, 14.3],
      text: {
        fr: "Bonjour, j'ai encore des fuites quand j'éternue, cinq mois après l'accouchement. Est-ce que ça va rester comme ça ?",
        en: "Hello, I still leak when I sneeze, five months after the birth. Will it stay like this?",
        es: "Hola, todavía se me escapa la orina al estornudar, cinco meses después del parto. ¿Se va a quedar así?",
      },
    },
    {
      at: [9, 15.1],
      text: {
        fr: "Bonjour Camille. Non, et vous avez bien fait d'en parler : c'est très fréquent, et cela se soigne. Une sage-femme ou un kiné évalue votre périnée, puis vous fait travailler en douceur. En attendant, expirez avant de porter Léa et remettez la course à plus tard. Si cela brûle en urinant ou si vous avez de la fièvre, consultez sans attendre.",
        en: "Hello Camille. No, and I'm glad you asked: it is very common, and it can be treated. A pelvic health physiotherapist looks at how your muscles work and trains them gently with you. Until then, breathe out before you lift Léa, and leave running for later. If it burns when you pee or you have a fever, see a doctor soon.",
        es: "Hola, Camille. No, y has hecho bien en contarlo: es muy frecuente y tiene tratamiento. Una matrona o un fisioterapeuta valora tu suelo pélvico y lo trabaja contigo con suavidad. Mientras tanto, suelta el aire antes de coger a Léa en brazos y deja correr para más adelante. Si te escuece al orinar o tienes fiebre, ve al médico sin esperar.",
      },
    },
    {
      from: camille,
      at: [9, 15.4],
      text: {
        fr: "Merci beaucoup. Je prends rendez-vous pour la rééducation.",
        en: "Thank you so much. I'll book the physiotherapy.",
        es: "Muchas gracias. Pido cita para la rehabilitación.",
      },
    },
  ])
  // 15:30 is six minutes after the last message, so nothing in this room is unread.
  services.rooms.markSeen(room, camille, timeAgo(9, 15.5).toISOString())
}

/** A conversation about practice contractions. */
export const addPregnancyTalk = (services: Services, emma: Account) => {
  // Again a parent's room, with the expectant mother's own id, since there is no child yet to whom
  // it could belong.
  const room = { id: emma.id, parent: emma }
  // The question matches the data of addPregnancy: 171 days are 24 weeks and 3 days, and four
  // contractions of 20 to 45 seconds are recorded for the same evening, from 20:00 to 20:36. The
  // question follows at 22:36. A change to the length of the pregnancy, to the number of
  // contractions or to their day has to be made in both places.
  tell(services, room, emma, [
    {
      from: emma,
      at: [2, 22.6],
      text: {
        en: "Hello, my belly has gone hard four times this evening, for half a minute or so. It doesn't hurt. I'm 24 weeks. Is that already labour?",
        fr: "Bonjour, mon ventre est devenu dur quatre fois ce soir, une demi-minute à chaque fois. Ça ne fait pas mal. Je suis à 24 semaines. Est-ce que c'est déjà le travail ?",
        es: "Hola, esta noche se me ha puesto la barriga dura cuatro veces, medio minuto cada vez. No duele. Estoy de 24 semanas. ¿Es ya el parto?",
      },
    },
    {
      at: [1, 8.3],
      text: {
        en: "Good morning Emma. A few painless tightenings that come and go are most likely practice: the womb does that from the middle of pregnancy on. Drink a glass of water, empty your bladder and lie on your side for an hour; they usually fade.",
        fr: "Bonjour Emma. Quelques contractions indolores et irrégulières, c'est le plus souvent l'utérus qui s'entraîne : il le fait dès le milieu de la grossesse. Buvez un verre d'eau, videz votre vessie et allongez-vous une heure sur le côté ; en général, elles passent.",
        es: "Buenos días, Emma. Unas pocas contracciones sin dolor que van y vienen suelen ser de práctica: el útero lo hace desde la mitad del embarazo. Bebe un vaso de agua, vacía la vejiga y túmbate una hora de lado; normalmente se pasan.",
      },
    },
    {
      at: [1, 8.35],
      text: {
        en: "Ring your maternity unit straight away, at any hour, if they become regular or painful, if you bleed or lose water, or if the baby moves less than usual. You never call for nothing.",
        fr: "Appelez votre maternité tout de suite, à n'importe quelle heure, si elles deviennent régulières ou douloureuses, si vous saignez ou perdez du liquide, ou si le bébé bouge moins que d'habitude. On n'appelle jamais pour rien.",
        es: "Llama a tu maternidad enseguida, a cualquier hora, si se vuelven regulares o duelen, si sangras o pierdes líquido, o si el bebé se mueve menos de lo habitual. Nunca se llama por nada.",
      },
    },
    { at: [1, 8.36], card: { type: "guide", content: WHEN_TO_SEEK_ADVICE } },
    {
      from: emma,
      at: [1, 8.9],
      text: {
        en: "They stopped after I lay down, and he is kicking away. Thank you!",
        fr: "Elles ont cessé une fois allongée, et il donne plein de coups de pied. Merci !",
        es: "Pararon en cuanto me tumbé, y no para de dar patadas. ¡Gracias!",
      },
    },
  ])
  // Nine o'clock is six minutes after the last message at 8:54, so this room is fully read.
  services.rooms.markSeen(room, emma, timeAgo(1, 9).toISOString())
}
