import { wordsOf } from "../search/searchIndex.ts"
import { callForHelp, findEmergency } from "./emergencies.ts"
import { type Found, findItems } from "./findItems.ts"
import { phrasesIn } from "./phrases.ts"

/** One part of a message. */
export interface Content {
  type: "text" | "markdown" | "article" | "guide" | "dailyTip"
  data: { text?: string; lookup?: string | number }
}

const MOST_SENTENCES = 3

/** Quantities of a medicine are for who knows the patient, and so is what somebody suffers from. */
const DOSE =
  /\d\s*((mg|ml|µg|mcg|g|iu|ui|cl|%)\b|(micro|milli)?gram|millilit|miligram|mililit)|\b(dos(e|es|ed|age|er|ez|is|ificar?)|tablets?|drops|comprim|gouttes|pastillas|gotas|paracetamol|ibuprof|aspirin)/i
const ASKS_FOR_DOSE =
  /\b(dos(e|es|age|is)|mg|ml|how (much|many|often).*(paracetamol|ibuprof|aspirin|medicine|syrup|calpol|tablets?)|combien.*(paracetamol|ibuprof|aspirin|medicament|sirop|doliprane)|cuant.*(paracetamol|ibuprof|aspirin|medicament|jarabe|apiretal))/

/** Without its marks, and without headings, lists and pictures. */
const toSentences = (markdown: string) =>
  markdown
    .split(/\n{2,}/)
    .filter(block => !/^\s*(#|[-*] |\d+\.|!|\||>|_{3})/.test(block))
    .map(block => block.replace(/\[([^\]]*)\]\([^)]*\)/g, "$1").replace(/[*_`]/g, ""))
    .flatMap(block =>
      block
        .replace(/\s+/g, " ")
        .trim()
        .split(/(?<=[.!?…]) (?=\p{Lu})/u),
    )
    .filter(sentence => sentence.length > 20)

/** The passage of a text that speaks most of what is asked. None of it is a dose. */
const pickPassage = (sentences: string[], stems: string[], length: number) => {
  let best = { hits: -1, text: "" }
  for (const start of sentences.keys()) {
    const passage = sentences.slice(start, start + length)
    const end = passage.findIndex(sentence => DOSE.test(sentence))
    const text = (end < 0 ? passage : passage.slice(0, end)).join(" ")
    const words = wordsOf(text)
    const hits = stems.filter(stem => words.some(word => word.startsWith(stem))).length
    if (hits > best.hits) best = { hits, text }
  }
  return best.text
}

/** A few sentences of an item below its title; a question's own answer from its beginning on. */
const quote = ({ index, document }: Found, stems: string[], length: number, origin: string) => {
  const sentences = toSentences(String(document.content ?? document.guideContent ?? ""))
  if (index !== "pregnancy-questions") {
    const text = pickPassage(sentences, stems, length)
    return text ? `**${document.title}** · ${text}` : ""
  }
  const text = pickPassage(sentences.slice(0, length), [], length)
  const begins = text && sentences[0] && text.startsWith(sentences[0])
  const link = `[${document.title}](${origin}/pregnancyFAQ?questionId=${document.id})`
  return begins ? `${link} · ${text}` : link
}

interface Asker {
  locale: string
  country?: string
  /** Under which the asker reaches the app's pages. */
  origin: string
  isExpecting: boolean
  /** Can write to midwives and nurses. */
  hasProfessionals: boolean
}

const markdown = (...paragraphs: (string | false)[]): Content => ({
  type: "markdown",
  data: { text: paragraphs.filter(Boolean).join("\n\n") },
})

/** What the assistant says: the call for help before all else, or what the articles know. */
export const answer = (question: string, asker: Asker): Content[] => {
  const emergency = findEmergency(question, asker.isExpecting)
  const { found, stems, language } = findItems(question, asker)
  // Nobody is read a text in another language than their own.
  const quotes = found
    .filter(
      ({ isInSpanish }) => asker.locale.startsWith(language) && (language !== "es" || isInSpanish),
    )
    .map((item, index) => quote(item, stems, index === 0 ? MOST_SENTENCES : 1, asker.origin))
    .filter(Boolean)
  // Short, and without cards: the number stays on the screen.
  if (emergency) {
    const isOftenHarmless = emergency === "bleeding" || emergency === "exhausted"
    return [markdown(callForHelp(asker, emergency), isOftenHarmless && (quotes[0] ?? ""))]
  }

  const phrases = phrasesIn(asker.locale)
  const cards = found.flatMap(({ card, document }): Content[] => {
    const lookup = card === "dailyTip" ? document.id : String(document.slug)
    return card ? [{ type: card, data: { lookup } }] : []
  })
  if (ASKS_FOR_DOSE.test(wordsOf(question).join(" "))) return [markdown(phrases.noDose), ...cards]
  if (quotes.length + cards.length === 0) {
    const { invite, nothing, write, ask } = phrases
    if (stems.length === 0 && invite) return [markdown(invite)]
    const others = asker.hasProfessionals ? write : ask
    // It may be an emergency in words that nobody has thought of.
    return [markdown([nothing, others].filter(Boolean).join(" "), callForHelp(asker))]
  }
  return [markdown(phrases.found, ...quotes, phrases.doubt), ...cards]
}
