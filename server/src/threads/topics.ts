/*
 * Finds which English article topics a question in another language speaks of. Each topic's list
 * of word beginnings is made into one pattern when the module loads, and `findTopics` tries all of
 * them on the question's words. Patterns and questions both rely on the search index's helpers and
 * on spaces as the borders between words, so a change to one side must be made to the other.
 */
import { normalise, wordsOf } from "../search/searchIndex.ts"

/**
 * What parents ask about, for those whose language the articles aren't written in: words of an
 * article's title, and how the topic's words begin in the other languages.
 */
const TOPICS: Record<string, string> = {
  "newborn sleep":
    "schlaf|slaap|slapen|slapt|søv|sover|sov|somn|nukku|uni|unta|spi|span|alv|alsz|dorm|doarm|sonno|sono|suen|sueno|duerm",
  crying: "wein|schrei|huil|grat|græd|skrik|itke|placz|płacz|plang|plans|piang|chora|choro|llor",
  fever: "fieber|koorts|feber|kuume|goraczk|horeck|teplot|laz|febr|fiebr",
  "breastfeeding hurts":
    "still|brustwarz|borstvoed|amme|amning|amma|imet|karmieni|karmie|kojen|kojim|szopta|alapt|alaptez|allatt|amament|lactanc|amamant|pecho",
  "bottle feeds":
    "flasch|flesj|fles|flaske|flaska|tuttipullo|pullo|butelk|lahev|lahve|cumisuveg|biberon|biberao",
  "solid food":
    "beikost|brei|vaste voed|hapje|fast fode|grød|grøt|fast foda|smakprov|kiinte|rozszerz|prikrm|hozzatapl|diversific|svezzament|solid|papa|papilla",
  teething: "zahn|tand|tænd|tenner|hampa|zabkow|zabk|zub|fog|dint|dent|dient",
  "birth labour":
    "geburt|wehen|bevall|ween|fødsel|fødsl|veer|vear|riene|rier|forloss|varkar|synnyty|supistu|porod|skurcz|kontrakc|szul|vajud|nastere|contracti|travagli|parto|contracc|contraco",
  "packing bag":
    "tasche|koffer|tas|taske|bag|vaska|laukku|torb|task|taska|geanta|valigi|borsa|bolsa",
  nausea:
    "ubelkeit|misselijk|kvalme|illamaend|illamae|pahoinvoin|nudnosc|mdłosc|mdlosci|nevolnost|hanyinger|greata|greturi|nause|enjoo",
  caesarean:
    "kaiserschnitt|keizersnede|kejsersnit|keisersnitt|kejsarsnitt|keisarileik|sektio|cesar|cisar|csaszar|cezar",
  nappy:
    "windel|luier|stuhl|poep|ble|bleie|bloj|vaippa|pieluch|plen|pelenk|scutec|pannolin|fralda|panal",
  bath: "baden|badet|bad|badje|kylpy|kylve|kapiel|koupan|furd|baie|bagnett|bagno|banho|bano",
  scan: "ultraschall|echo|ultralyd|scanning|ultraljud|ultraaani|usg|ultrazvuk|ultrahang|ecograf",
  "back work":
    "arbeit|werk|arbejde|jobb|jobbet|arbet|toihin|tyo|prac|munka|munkaba|munca|lavoro|trabalh|trabaj",
  "tired weeks":
    "mude|erschopf|moe|vermoeid|træt|sliten|trott|vasy|zmecz|unav|farad|obosi|stanc|cansa|agotad",
  "blue days":
    "traurig|depress|verdriet|somber|trist|ledsen|ked af|masen|smut|smutn|szomor|depresj|triste",
  allergens: "allerg|alerg|alergi",
  "first steps": "laufen|lopen|kavel|chodz|chod|jar|merg|cammin|andar|caminar",
  "first words": "sprech|praten|taler|snakke|prata|puhu|mowi|mluv|besze|vorb|parla|falar|habla",
}

/** The longest words begin most alike: short ones must be whole. */
const toPattern = (beginnings: string) =>
  new RegExp(` (${normalise(beginnings).replace(/(?<=^|\|)[^|]{1,4}(?=\||$)/g, "$& ")})`)

/**
 * A beginning of up to four letters gets a space after it and so fits only a whole word: "spi"
 * fits "spi" but not "spiel", while "schlaf" also fits "schlafen". The patterns have no `g` flag,
 * so `test` keeps no position between questions.
 */
const topics = Object.entries(TOPICS).map(([title, words]) => ({ title, words: toPattern(words) }))

/** Of which topics a question speaks, in the words of the English articles. */
export const findTopics = (question: string) => {
  // The spaces at both ends let the first and last words match like the others; single ones
  // between let a beginning such as "vaste voed" span two words.
  const words = ` ${wordsOf(question).join(" ")} `
  // Titles come in the order of `TOPICS`, not of the question: " koorts slaapt " gives "newborn
  // sleep" before "fever". Without a match the list is empty.
  return topics.filter(topic => topic.words.test(words)).map(({ title }) => title)
}
