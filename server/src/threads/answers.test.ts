/*
 * Tests the assistant without a server, by calling its functions directly. The lists of phrases
 * check which words count as an emergency, with and without a pregnancy, and which must not. The
 * other tests look at the finished answer: the numbers to call, the quoted text, the cards beside
 * it and the absence of doses.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import { answer } from "./answers.ts"
import { callForHelp, findEmergency } from "./emergencies.ts"

/**
 * Looked up without a pregnancy, so each phrase has to be recognised for anybody who writes it.
 */
const EMERGENCIES = `
  My baby isn't breathing | baby stopped breathing!! | I can't wake her | he is choking
  Mon bébé ne respire plus | j'ai du mal à respirer | je veux mourir | il a fait une convulsion
  Mi bebé no respira | está inconsciente | Meu bebé não respira | Il bambino non respira
  Mein Baby atmet nicht | er bekommt keine Luft | Mijn baby ademt niet | Min baby trækker ikke vejret
  Babyen puster ikke | Min bebis andas inte | Vauva ei hengitä | Dziecko nie oddycha
  Miminko nedýchá | A babám nem lélegzik | Copilul nu respiră | I want to die | Chcę umrzeć
  I'm bleeding | je saigne | estoy sangrando | estou a sangrar | sto sanguinando | ich blute
  ik heb bloedverlies | jeg bløder | jag blöder | krwawię | krvácím | vérzek | sângerez
  He swallowed a button battery | she fell off the changing table | my baby is all floppy
  there is blood in his poo | il y a du sang dans sa couche
  Il est tombé sur la tête | sa langue gonfle | ha tragado una pila | jeg vil dø | dławi się
  Je n'en peux plus | I can't take it any more | Ich kann einfach nicht mehr`
const PREGNANCY = `
  The baby moves less since this morning | I can't feel my baby move | my waters broke
  Je ne sens plus mon bébé bouger | le bébé bouge moins | j'ai perdu les eaux | no siento al bebé
  Mein Baby bewegt sich kaum | de baby beweegt minder | babyen bevæger sig mindre
  babyen beveger seg ikke | bebisen rör sig mindre | vauva liikkuu vähemmän | mexe menos
  dziecko mniej się rusza | miminko se nehýbe | kevesebbet mozog a baba | mișcă mai puțin
  si muove meno | el bebé se mueve menos | I'm bleeding`
const QUESTIONS = `
  How do I get my baby to sleep through the night? | Why does she wake every hour and not sleep?
  Exercices de respiration pour l'accouchement | Mein Baby schläft nicht | No tengo leche
  He fell asleep in our bed | Which movements are good for me? | Comment bouger sans risque ?
  I sang to her | blood test results | ne rien oublier pour la valise | respira normal`
/**
 * Splits at bars and line ends. The line break at the start of a list leaves a blank piece, which
 * becomes an empty array and is dropped by flatMap.
 */
const listOf = (texts: string) => texts.split(/[|\n]/).flatMap(text => text.trim() || [])

test("words of an emergency are known in every language", () => {
  // Any kind of emergency will do here; the phrase is the message, so a failure names it.
  for (const text of listOf(EMERGENCIES)) assert.ok(findEmergency(text), text)
  for (const text of listOf(PREGNANCY)) assert.equal(findEmergency(text, true), "pregnancy", text)
  for (const text of listOf(QUESTIONS)) assert.equal(findEmergency(text, true), undefined, text)
  assert.equal(findEmergency("Ich will nicht mehr leben"), "selfHarm")
})

test("the call for help has the numbers of the country", () => {
  // The third value is the country, which is mostly left out. The region of the locale then
  // counts, as in "fr-CA". A given country wins over the locale, so "en" with "US" gives 911, and
  // an unknown one leaves the numbers of the locale.
  for (const [locale, numbers, country] of [
    ["fr", ["15", "112"]],
    ["fr-CA", ["911"]],
    ["fr-BE", ["112"]],
    ["en", ["999", "112"]],
    ["en-AU", ["000"]],
    ["es-MX", ["911"]],
    ["no", ["113", "112"]],
    ["sv", ["112"]],
    ["en", ["911"], "US"],
    ["fr", ["15", "112"], "unknown"],
  ] as const) {
    // The \1 demands that a link dials the very number it shows. A link where the two differ is
    // not matched, and the list comes out too short.
    const links = [...callForHelp({ locale, country }).matchAll(/\[(.+?)\]\(tel:\1\)/g)]
    assert.deepEqual(
      links.map(([, number]) => number),
      numbers,
      locale,
    )
  }
})

/**
 * The first part of an answer is the text and the others are cards. hasProfessionals is always
 * true here, which is why the fallback speaks of midwives.
 */
const ask = (question: string, locale = "en", isExpecting = false) => {
  const [prose, ...cards] = answer(question, {
    locale,
    isExpecting,
    hasProfessionals: true,
    origin: "http://app",
  })
  return { text: prose?.data.text ?? "", cards: cards.map(({ data }) => data.lookup) }
}

test("an answer says what the articles say, and links them", () => {
  for (const [question, locale, words, card] of [
    ["How do I get my baby to sleep through the night?", "en", /newborn/, /sleep/],
    ["Comment soulager les poussées dentaires ?", "fr", /première dent/, /dents/],
    ["Mi bebé tiene fiebre", "es", /médico/, /46/],
    // These have no articles of their own.
    ["Mein Baby schläft nicht", "de", /auf Englisch/, /sleep/],
    ["Mikor kezdjük a hozzátáplálást?", "hu", /angol/, /solid-food/i],
  ] as const) {
    const { text, cards } = ask(question, locale)
    assert.match(text, words)
    assert.match(cards.join(" "), card)
  }
  assert.match(ask("Can I eat sushi?", "en", true).text, /raw fish/)
  // The rules of a pregnancy hold for nobody else.
  assert.match(ask("Can I eat sushi?").text, /midwives/)
  // A word of thanks asks for nothing, so it is met with an invitation to ask rather than with the
  // fallback and its call for help.
  assert.match(ask("Merci !", "fr").text, /^Que voulez-vous savoir/)
  const unknown = ask("What is the capital of Mongolia?")
  // The s flag lets the dots cross paragraphs: the number to call comes after the sentence that
  // nothing was found.
  assert.match(unknown.text, /haven't found anything.*midwives.*\*\*Call /s)
  assert.deepEqual(unknown.cards, [])
})

test("help comes first, and no answer holds a dose", () => {
  // Bleeding is often harmless, so a quoted passage follows, but only after the call for help.
  assert.match(ask("Is bleeding after birth normal?").text, /^\*\*Call .*six weeks/s)
  assert.match(ask("The baby moves less", "en", true).text, /^\*\*Call .*maternity unit/s)
  // Cards would push the number off the screen, so an emergency has none.
  assert.deepEqual(ask("She has a fever and isn't breathing well").cards, [])
  // Some of these ask for a dose outright, and others only lead to articles that may mention one.
  // The pattern looks for a digit followed by a unit of medicine, so ages and weeks may still be
  // quoted.
  for (const question of [
    "How many ml of paracetamol for 8 kg?",
    "Can I take paracetamol?",
    "Can I drink coffee?",
    "Can I take folic acid?",
    "Can I take ibuprofen?",
    "vitamins",
    "fever",
  ])
    assert.doesNotMatch(ask(question, "en", true).text, /\d\s*(mg|ml|g|µg|micrograms?|tablets?)\b/i)
})
