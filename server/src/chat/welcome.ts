/*
 * Gives the first message of a room in one language. Without a child's name it is the parent's
 * text, otherwise the child's text with the name filled in; an empty name still counts as a name.
 * The room stores the finished text, so it stays in the language of the account that opened the
 * room.
 */
import type { Language } from "../content/library.ts"
import { inLanguage, type Translated } from "../content/translations.ts"

/**
 * The hours are part of each text, so a change to them concerns every language here and in CHILD.
 */
const PARENT: Translated<string> = {
  en: "This is your room. Midwives answer here every day from 8 a.m. to 10 p.m., Paris time: pregnancy, birth, breastfeeding, your body afterwards. Write whenever a question comes, at night too: you will find the answer in the morning.",
  fr: "Ici, c'est votre espace. Les sages-femmes vous répondent tous les jours de 8 h à 22 h : grossesse, accouchement, allaitement, votre corps après la naissance. Écrivez quand la question vous vient, même la nuit : la réponse vous attendra au réveil.",
  es: "Este es tu espacio. Las matronas responden todos los días de 8 a 22 h, hora de París: embarazo, parto, lactancia, tu cuerpo después del nacimiento. Escribe cuando te surja la duda, también de noche: por la mañana tendrás la respuesta.",
}

/**
 * Each language needs {name} exactly once, as replace fills only the first one. The name is passed
 * through a function so that characters such as $& in it are taken literally.
 */
const CHILD: Translated<string> = {
  en: "This room is for everything about {name}: feeding, sleep, skin, fever, tears. Paediatric nurses answer every day from 8 a.m. to 10 p.m., Paris time. A photo often helps.",
  fr: "Ici, on parle de {name} : repas, sommeil, peau, fièvre, pleurs. Les infirmières puéricultrices vous répondent tous les jours de 8 h à 22 h. Une photo aide souvent.",
  es: "Aquí hablamos de {name}: comida, sueño, piel, fiebre, llanto. Las enfermeras pediátricas responden todos los días de 8 a 22 h, hora de París. Una foto suele ayudar.",
}

/** The first message of a room. A child's room names the child. */
export const welcome = (language: Language, childName?: string) =>
  childName === undefined
    ? inLanguage(PARENT, language, "chat")
    : inLanguage(CHILD, language, "chat").replace("{name}", () => childName)
