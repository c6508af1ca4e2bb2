import { LANGUAGES, type Language } from "../content/library.ts"
import type { SearchDocument } from "../search/documents.ts"
import { findContent } from "../search/search.ts"
import { wordsOf } from "../search/searchIndex.ts"
import { findTopics } from "./topics.ts"

interface Source {
  index: string
  /** As what an item is shown below the answer. */
  card?: "article" | "guide" | "dailyTip"
  /** Written in Spanish, too. */
  isInSpanish?: boolean
}

const SOURCES: Source[] = [
  { index: "posts", card: "article" },
  { index: "guides", card: "guide" },
  { index: "daily-tips", card: "dailyTip", isInSpanish: true },
  { index: "pregnancy-questions", isInSpanish: true },
]

/** What is good for somebody with a bump can be wrong for anybody else. */
const isForPregnancy = (index: string, { pregnancy, age_levels }: SearchDocument) => {
  const ages = Array.isArray(age_levels) ? age_levels : []
  return (
    index === "pregnancy-questions" ||
    pregnancy === true ||
    (ages.length > 0 && ages.every(age => age.pregnancy))
  )
}

/** The languages in which all articles are written. */
const WRITTEN = ["en", "fr"]

/** Words that say nothing of what is asked. */
const FILLERS: Record<string, string> = {
  en: "a about after all am an and any are as at be been but by can could did do does doing done for from get give go good got had has have he help her him his how i if in is it its just know like long make many may me more much my need no normal not now of often ok okay on or our out please should she so some start t tell than that the their them then there they this to too try up us was we what when where which while who why will with would you your m s re ve ll d don baby babies child children son daughter kid want wants think feel really very also because since best time times hi hello thanks thank yes keep keeps day days week month old",
  fr: "a ai alors apres au aussi aux avec avoir beaucoup bien c ca ce cela ces cet cette combien comme comment d dans de des dois doit donner du elle en encore es est et etre eu fait faire faut il ils j je l la le les leur lui m ma mais me mes mieux moi mon n ne nos notre nous on ou par pas peu peut peux plus pour pourquoi puis qu quand que quel quelle quels quelles qui quoi s sa sans se ses si son sont sur t ta te temps tes toi ton tout tous tres tu un une va vais vous y normal bebe bebes enfant enfants fils fille aider commencer veux voudrais bonjour merci meilleur moment vraiment suis sens depuis jour jours semaine mois age",
  es: "a al algo alguna antes ayuda ayudar bien como con cuando cuanto cuantos cual cuales cosa cosas de debe debo del dar donde e el ella en entonces es esa ese eso esta este esto estoy fue ha hacer hacia hasta hay he la las le les lo los mas me mi mis mucho muy necesito ni no nos normal o para pero por porque puede puedo que quien se si sin sobre solo son su sus tambien te tener tengo tiene todo tu un una uno y ya yo bebe bebes hijo hija nino nina empezar quiero hola gracias mejor momento tiempo desde dia dias semana mes meses",
}
const fillers = Object.fromEntries(
  Object.entries(FILLERS).map(([language, words]) => [language, new Set(words.split(" "))]),
) as Record<string, Set<string>>

/** How much of what is asked an item must speak of, from 0 to 1. */
const LEAST_SHARE = 0.37
/** An item further behind the best one than this is about something else. */
const NEXT_TO_BEST = 0.75
/** Of a word that no article has: most are about how something is asked. */
const UNKNOWN_WEIGHT = 0.4
/** What is only in the text and not in the title. */
const TEXT_WEIGHT = 0.6
/** Below it, a word was only found by a guess at what was meant. */
const AS_TYPED = 0.85
const MOST_ITEMS = 2
const MOST_WORDS = 30

/** What a word has in common with its other forms: "teething" and "teeth", "pleure" and "pleurs". */
const ENDINGS: Record<string, RegExp | undefined> = {
  en: /(ing|ies|ed|es|s|e|y)$/,
  fr: /(aires?|ements?|issent|ees?|ent|er|ez|es|e|s|x)$/,
  es: /(amente|ando|iendo|[aei]r|[aeo]s|[aeos])$/,
}
const SHORTEST_STEM = 3
const stemOf = (word: string, language: Language) => {
  const stem = word.replace(ENDINGS[language] ?? "", "")
  return stem.length < SHORTEST_STEM ? word : stem
}

export type Found = ReturnType<typeof findContent>[number] & Source & { share: number }

/** The items that speak of what is asked. A rare word tells more of the question than a common one. */
const lookUp = (question: string, language: Language, isExpecting: boolean) => {
  const words = wordsOf(question).filter(
    word => !fillers[language]?.has(word) && !/^\d+$/.test(word),
  )
  const stems = [...new Set(words.map(word => stemOf(word, language)))].slice(0, MOST_WORDS)
  const items = new Map<string, Found>()
  let total = 0
  for (const stem of stems) {
    const hits = SOURCES.flatMap(source =>
      findContent(source.index, language, stem)
        .filter(({ relevance }) => relevance >= AS_TYPED)
        .filter(({ document }) => isExpecting || !isForPregnancy(source.index, document))
        .map(hit => ({ ...hit, ...source })),
    )
    const weight = hits.length ? 1 / Math.log2(hits.length + 2) : UNKNOWN_WEIGHT
    total += weight
    for (const hit of hits) {
      const key = `${hit.index}/${hit.document.id}`
      const isInTitle = wordsOf(String(hit.document.title)).some(word => word.startsWith(stem))
      const share = (items.get(key)?.share ?? 0) + weight * (isInTitle ? 1 : TEXT_WEIGHT)
      items.set(key, { ...hit, share })
    }
  }
  const ranked = [...items.values()].sort((one, other) => other.share - one.share)
  const least = Math.max(LEAST_SHARE * total, NEXT_TO_BEST * (ranked[0]?.share ?? 0))
  const found = ranked.filter(({ share }) => share >= least).slice(0, MOST_ITEMS)
  return { found, stems, language }
}

interface Asker {
  locale: string
  isExpecting: boolean
}

/** What is asked, looked up in the asker's language or, where that has no articles on it, in English. */
export const findItems = (question: string, { locale, isExpecting }: Asker) => {
  const own = LANGUAGES.find(language => language === locale.split("-")[0])
  const result = own && lookUp(question, own, isExpecting)
  if (result && (result.found.length > 0 || WRITTEN.includes(own))) return result
  const [topic = ""] = findTopics(question)
  return lookUp(topic, "en", false)
}
