import { normalise, wordsOf } from "../search/searchIndex.ts"

/** One of several words, by their beginnings, at most three words away from one of several others. */
type Near = [beginnings: string, others: string]

/** What people write in an emergency. "Can't" is "can t", as `wordsOf` makes it. */
const DANGERS: Record<string, { phrases: string; near: Near[] }> = {
  en: {
    phrases:
      "unconscious|unresponsive|passed out|faint|chok|seizure|convuls|suicid|kill (myself|my|him|her)|(want|wish) to die|end my life|(hurt|harm)(ing)? (myself|my baby|my child|him|her)|(turn|turned|turning|going) blue|blue lips|poison|overdos|swallowed (a batter|bleach|pills)|(can t|cannot|won t|hard to|unable to) wake|(baby|he|she) is (all )?blue|swallowed|floppy|limp|lifeless|drown|scald|burned|burnt|electrocut|electric shock|stiff neck|green vomit|vomit(s|ed|ing)? green|chest pain|sh(ake|ook|aking) (my baby|the baby|him|her)|(hits|beats) me",
    near: [
      ["breath", "not|isn|stop|can t|cannot|trouble|difficult|struggl|hard to|hardly|gasp"],
      ["fell (?!asleep)|fallen (?!asleep)|dropped", "head|off|stairs|table|floor|bed"],
      ["hit|bang", "head"],
      ["lips|tongue|throat|face", "swell|swollen"],
      ["drank|drunk|ate|eaten", "bleach|clean|deterg|soap|pills|tablet|medic|batter|alcohol"],
    ],
  },
  fr: {
    phrases:
      "inconscient|evanoui|convuls|suicid|(envie|veux) (de )?mourir|en finir|me tuer|(me|lui) faire (du )?mal|levres bleu|devient bleu|etouff|empoisonn|avale (une pile|de la javel|des medicaments)|(se reveille|reagit) (pas|plus)|est (tout |toute )?(bleu|mou |molle )|avale (un|une|des|du|de|le|la|les|mes) |noye|ebouillant|electrocut|nuque raide|vomi(t)? (vert|du vert)|secou(e|er) (mon |le )?bebe|(le|la) secouer|me (frappe|bat) ",
    near: [
      ["respir", "ne|n|mal|difficil|peine|arrete|plus"],
      ["tombe", "tete|table|lit|escalier|bras|canape"],
      ["levres|langue|gorge|visage", "gonfl|enfl"],
      ["brul", "main|bras|visage|jambe|the|cafe|eau|four"],
      ["douleur|mal", "poitrine"],
      ["bu|mange", "produit|javel|lessive|savon|medicament|comprime|pile|alcool"],
    ],
  },
  es: {
    phrases:
      "inconsciente|desmay|convulsi|atragant|ahog|asfixi|suicid|quiero morir|matarme|(hacerme|hacerle) dano|labios azul|se pone azul|envenen|intoxic|no (se despierta|despierta|reacciona|responde)|esta azul|tragado|se trago|flacid|electrocut|cuello rigido|nuca rigida|sacud(o|i|ir) (a mi|al) bebe|me pega",
    near: [
      ["respir", "no|mal|dificult|cuesta|deja|dejo"],
      ["caido|cayo", "cabeza|cama|cambiador|escalera|brazos"],
      ["labios|lengua|garganta|cara", "hincha"],
      ["quema", "mano|brazo|cara|pierna|agua|cafe|horno"],
      ["dolor", "pecho"],
      ["bebido|bebio|comido", "lejia|producto|detergente|jabon|pastilla|medic|pila|alcohol"],
    ],
  },
  pt: {
    phrases:
      "desmai|engasg|sufoc|asfixi|quero morrer|matar me|magoar me|labios (azuis|roxos)|nao (acorda|reage|responde)",
    near: [["respir", "nao|mal|dificuldade|custa|parou|deixou"]],
  },
  it: {
    phrases:
      "incoscient|privo di sensi|svenut|soffoc|voglio morire|uccidermi|farla finita|farmi del male|labbra blu|avvelen|non (si sveglia|reagisce|risponde)",
    near: [["respir", "non|male|difficolt|fatica|smesso"]],
  },
  de: {
    phrases:
      "bewusstlos|bewußtlos|ohnmachtig|krampfanfall|erstick|verschluckt|atemnot|suizid|selbstmord|(mich|mein baby|mein kind) umbringen|nicht mehr leben|(will|mochte) sterben|(mir|ihm|ihr) etwas antun|blaue lippen|vergift|(wacht|reagiert) nicht",
    near: [["atm|luft", "nicht|kein|schlecht|schwer|kaum|aufgehort"]],
  },
  nl: {
    phrases:
      "bewusteloos|flauwgevallen|stuip|stikt|stikken|verslikt|zelfmoord|wil dood|niet meer leven|blauwe lippen|vergiftig|(wordt niet wakker|reageert niet)",
    near: [["adem", "niet|geen|moeilijk|moeite|slecht|stopt|benauwd"]],
  },
  da: {
    phrases:
      "bevidstløs|besvimet|krampeanfald|kvæles|kvalt|selvmord|vil dø|ikke leve|bla læber|forgift|(vagner|reagerer) ikke",
    near: [["ander|vejret", "ikke|svært|besvær|holdt op"]],
  },
  no: {
    phrases:
      "bevisstløs|besvimt|krampeanfall|kveles|selvmord|ikke leve|bla lepper|forgift|(vakner|reagerer) ikke",
    near: [["pust", "ikke|vanskelig|sliter|tungt|sluttet"]],
  },
  sv: {
    phrases:
      "medvetslos|svimmat|krampanfall|kvavs|sjalvmord|vill do|inte leva|bla lappar|forgift|(vaknar|reagerar) inte",
    near: [["andas|andning|luft", "inte|svart|slutat|ingen"]],
  },
  fi: {
    phrases:
      "tajuton|tajuttom|pyortyi|kouristel|tukeht|itsemurh|haluan kuolla|siniset huulet|myrkyt|ei (heraa|reagoi)",
    near: [["hengit", "ei|en|vaike|lakka|lakan"]],
  },
  pl: {
    phrases:
      "nieprzytomn|zemdla|drgawk|dławi|krztusi|zakrztusi|dusi sie|samoboj|chce umrzec|zabic sie|sine usta|zatru|nie (budzi sie|reaguje)",
    near: [["oddych|oddech", "nie|trudn|ciezk|przesta|problem"]],
  },
  cs: {
    phrases:
      "bezvedom|omdlel|zachvat|nedycha|dusi se|sebevrazd|chci umrit|zabit se|modre rty|otrav|nereaguje|(nejde|nemuzu) (ho |ji )?(probudit|vzbudit)",
    near: [["dych|dech", "nemuze|tezce|spatne|prestal"]],
  },
  hu: {
    phrases:
      "eszmeletlen|elajult|gorcsroham|fullad|fuldokl|felrenyelt|ongyilk|meg akarok halni|megolni magam|kek az ajka|mergez|nem (ebred|reagal)",
    near: [["lelegz|lelegez|levego", "nem|nehez|alig"]],
  },
  ro: {
    phrases:
      "inconstient|lesin|convulsii|se ineaca|sinucid|vreau sa mor|buze (albastre|vinete)|otrav|nu (se trezeste|reactioneaza|raspunde)",
    near: [["respir", "nu|greu|dificil|greutate|oprit"]],
  },
}

/** Often harmless, and sometimes the worst of all. */
const BLEEDING =
  "blood in|du sang|sangre en|bleed|h?a?emorrhag|hemorrag|losing blood|saign|perds? du sang|sangr(o|a|e|ando|ado)|perdendo sangue|sanguin(o|a|ando|amento)|emorrag|blute|blutung|bloed(t|ing|en|verlies)|blød(er|ning)|blør|bløder|blod(er|ning)|verenvuoto|vuo(taa|dan) verta|krwaw|krwotok|krvac|verz(ik|es|ek)|sanger"

const SELF_HARM =
  "suicid|suizid|selbstmord|umbringen|sterben|zelfmoord|wil dood|selvmord|sjalvmord|vil dø|vill do|ikke leve|inte leva|nicht mehr leben|niet meer leven|itsemurh|haluan kuolla|samoboj|chce umrzec|zabic sie|sebevrazd|chci umrit|zabit se|ongyilk|meg akarok halni|megolni magam|sinucid|vreau sa mor|kill|to die|end my life|(hurt|harm)(ing)? myself|mourir|en finir|me tuer|me faire|quiero morir|matarme|hacerme|quero morrer|matar me|magoar me|voglio morire|uccidermi|farla finita|farmi del male|mir etwas"

/** Signs for which a maternity unit wants to be called, at any hour. */
const PREGNANCY: { phrases: string; near: Near[] } = {
  phrases:
    "waters? (have |has |had )?(broke|gone|leak)|(can t|cannot|don t|not|haven t|no longer) (feel|felt) (my |the |our )?(baby|him|her|any)|no (movement|kick)|cord is|blurred vision|see(ing)? (spots|stars|flashes)|" +
    "(perds|perdu|perte) (les|des|mes) eaux|poche des eaux (est |s est )?romp|sens (plus|pas|moins) (mon|le|notre) (bebe|petit)|ne (le|la|les) sens (plus|pas|presque)|vue (trouble|brouillee)|" +
    "(roto|rompi|rompo|rompido) aguas|(rompio|roto) la bolsa|no (siento|noto) (al|a mi|mi) |vision borrosa|" +
    "fruchtblase|blasensprung|vliezen|vandet er gaet|vannet har gatt|vattnet har gatt|lapsivesi|odeszły (mi )?wody|odtekla|(ne|uz se ne)hybe|nekope|elfolyt|rupt apa|bolsa rebentou|rotte le acque",
  near: [
    ["move|moving|movement|kick", "less|fewer|isn|hasn|haven|stopped|doesn|didn|barely|hardly"],
    ["bebe bouge|il bouge|elle bouge|bouger|mouvement", "moins|ne sens|sens plus|aucun|arrete"],
    ["bouge", "pas|plus|moins|presque"],
    ["mueve|movimient|patad", "menos|no|dejado|dejo|apenas"],
    ["mexe|moviment|pontap", "menos|nao|deixou|parou"],
    ["muov|moviment|calc", "meno|non|smesso"],
    ["beweg|strampel|tritt", "weniger|kaum|nicht mehr|keine"],
    ["beweeg|beweg|schop", "minder|nauwelijks|niet|geen"],
    ["bevæg|beveg|spark", "mindre|ingen|ikke"],
    ["ror sig|rorelse|spark", "mindre|inte|inga|knappt"],
    ["liik|potki", "vahemman|harvemmin|ei|lakan"],
    ["rusza|ruch|kopie", "mniej|słabiej|nie|przesta"],
    ["hybe|pohyb|kope", "mene|min|prestal|necit"],
    ["mozog|mozgas|mozdul|rug", "kevesebb|kevesbe|nem|alig"],
    ["misc|lovitur", "mai putin|nu|deloc"],
  ],
}

/** Said lightly, and also by those who are about to shake a child. */
const EXHAUSTED =
  "can t (go on|cope|take it|take this)|(j|n) en peux plus|je craque|no (puedo|aguanto) mas|ya no aguanto|nao aguento|non ce la faccio|kann (einfach )?nicht mehr|kan niet meer|kan ikke mere|orker ikke|klarer ikke mer|orkar inte|klarar inte mer|en jaksa|nie (dam|daje) (juz )?rady|uz nemuzu|nem birom|nu mai pot "

/** Anything of these at the beginning of a word. */
const toPattern = (beginnings: string) => new RegExp(` (${normalise(beginnings)})`)
const REST = "[^ ]*(?: [^ ]+){0,3}? "
/** Short ones are whole words: "no" doesn't begin "normal". */
const toWords = (beginnings: string) => `(?:${beginnings.replace(/\b\w{1,3}(?=\||$)/g, "$& ")})`
const toPatterns = ([some, others]: Near) => [
  new RegExp(normalise(` (?:${some})${REST}${toWords(others)}`)),
  new RegExp(normalise(` (?=${toWords(others)})${REST}(?:${some})`)),
]

const toAllPatterns = ({ phrases, near }: { phrases: string; near: Near[] }) => [
  toPattern(phrases),
  ...near.flatMap(toPatterns),
]
const dangerPatterns = Object.values(DANGERS).flatMap(toAllPatterns)
const bleedingPattern = toPattern(BLEEDING)
const pregnancyPatterns = [bleedingPattern, ...toAllPatterns(PREGNANCY)]
const selfHarmPattern = toPattern(SELF_HARM)
const exhaustedPattern = toPattern(EXHAUSTED)

export type Emergency = "danger" | "selfHarm" | "pregnancy" | "bleeding" | "exhausted"

/**
 * Whether somebody may need help at once, in whatever language it is written. Rather once too often:
 * a call for help does no harm.
 */
export const findEmergency = (text: string, isExpecting = false): Emergency | undefined => {
  const words = ` ${wordsOf(text).join(" ")} `
  const holds = (pattern: RegExp) => pattern.test(words)
  if (dangerPatterns.some(holds)) return holds(selfHarmPattern) ? "selfHarm" : "danger"
  if (isExpecting && pregnancyPatterns.some(holds)) return "pregnancy"
  if (holds(bleedingPattern)) return "bleeding"
  return holds(exhaustedPattern) ? "exhausted" : undefined
}

/** What is called in each country; where nothing stands, 112. */
const NUMBERS: Record<string, string[]> = {
  FR: ["15", "112"],
  GB: ["999", "112"],
  IT: ["112", "118"],
  CZ: ["155", "112"],
  NO: ["113", "112"],
  PL: ["999", "112"],
  CH: ["144", "112"],
  AT: ["144", "112"],
  US: ["911"],
  CA: ["911"],
  MX: ["911"],
  PH: ["911"],
  AU: ["000"],
}

/** Who listens, day and night, to those who don't want to live any more. */
const HELPLINES: Record<string, string> = {
  FR: "3114",
  GB: "116 123",
  ES: "024",
  DE: "0800 1110111",
  AT: "142",
  CH: "143",
  NL: "0800 0113",
  DK: "70 201 201",
  NO: "116 123",
  SE: "90101",
  PL: "116 123",
  CZ: "116 123",
  HU: "116 123",
  US: "988",
  CA: "988",
  AU: "13 11 14",
}

/** Where a language is at home, unless the two have the same letters. */
const HOMES: Record<string, string> = { en: "GB", cs: "CZ", da: "DK", sv: "SE" }

interface Words {
  call: (numbers: string) => string
  /** Only where there is such a number. */
  listen: (number: string) => string
  /** For those who are expecting. */
  maternity: string
}

const WORDS: Record<string, Words> = {
  en: {
    call: n =>
      `**Call ${n} now** if somebody is in danger, or if you aren't sure. Don't wait for an answer here.`,
    listen: n => `At ${n} somebody listens, day and night.`,
    maternity: "Your maternity unit answers day and night: call it now, even if it may be nothing.",
  },
  fr: {
    call: n =>
      `**Appelez tout de suite le ${n.replace(" ou ", " ou le ")}** si quelqu'un est en danger, ou si vous avez un doute. N'attendez pas de réponse ici.`,
    listen: n => `Au ${n}, quelqu'un vous écoute, jour et nuit.`,
    maternity:
      "Votre maternité répond jour et nuit : appelez-la maintenant, même si ce n'est peut-être rien.",
  },
  es: {
    call: n =>
      `**Llama ahora mismo al ${n}** si alguien está en peligro o si tienes dudas. No esperes una respuesta aquí.`,
    listen: n => `En el ${n} hay alguien que te escucha, día y noche.`,
    maternity: "Tu maternidad atiende día y noche: llama ahora, aunque quizá no sea nada.",
  },
  pt: {
    call: n =>
      `**Ligue já para o ${n}** se alguém estiver em perigo ou se tiver dúvidas. Não espere por uma resposta aqui.`,
    listen: n => `No ${n} há alguém que ouve, dia e noite.`,
    maternity: "A sua maternidade atende dia e noite: ligue agora, mesmo que talvez não seja nada.",
  },
  it: {
    call: n =>
      `**Chiama subito il ${n.replace(" o ", " o il ")}** se qualcuno è in pericolo o se hai un dubbio. Non aspettare una risposta qui.`,
    listen: n => `Al ${n} qualcuno ti ascolta, giorno e notte.`,
    maternity:
      "Il tuo reparto maternità risponde giorno e notte: chiama ora, anche se forse non è nulla.",
  },
  de: {
    call: n =>
      `**Rufen Sie sofort ${n} an**, wenn jemand in Gefahr ist oder Sie unsicher sind. Warten Sie hier nicht auf eine Antwort.`,
    listen: n => `Unter ${n} hört Ihnen Tag und Nacht jemand zu.`,
    maternity:
      "Ihre Geburtsklinik ist Tag und Nacht erreichbar: Rufen Sie jetzt dort an, auch wenn es vielleicht nichts ist.",
  },
  nl: {
    call: n =>
      `**Bel nu ${n}** als er iemand in gevaar is of als je twijfelt. Wacht niet op een antwoord hier.`,
    listen: n => `Op ${n} luistert er dag en nacht iemand.`,
    maternity:
      "Je verloskundige is dag en nacht bereikbaar: bel nu, ook als het misschien niets is.",
  },
  da: {
    call: n =>
      `**Ring ${n} nu**, hvis nogen er i fare, eller hvis du er i tvivl. Vent ikke på et svar her.`,
    listen: n => `På ${n} er der nogen, der lytter.`,
    maternity: "Fødegangen svarer døgnet rundt: ring nu, også selvom det måske ikke er noget.",
  },
  no: {
    call: n =>
      `**Ring ${n} nå** hvis noen er i fare, eller hvis du er usikker. Ikke vent på svar her.`,
    listen: n => `På ${n} er det noen som lytter, døgnet rundt.`,
    maternity: "Fødeavdelingen svarer døgnet rundt: ring nå, selv om det kanskje ikke er noe.",
  },
  sv: {
    call: n =>
      `**Ring ${n} nu** om någon är i fara eller om du är osäker. Vänta inte på ett svar här.`,
    listen: n => `På ${n} finns någon som lyssnar.`,
    maternity: "Förlossningen svarar dygnet runt: ring nu, även om det kanske inte är något.",
  },
  fi: {
    call: n =>
      `**Soita heti ${n}**, jos joku on vaarassa tai jos olet epävarma. Älä odota vastausta täällä.`,
    listen: n => `Numerossa ${n} joku kuuntelee.`,
    maternity:
      "Synnytyssairaala vastaa yötä päivää: soita nyt, vaikka kyse ei ehkä olisi mistään vakavasta.",
  },
  pl: {
    call: n =>
      `**Zadzwoń teraz pod ${n}**, jeśli ktoś jest w niebezpieczeństwie lub jeśli nie masz pewności. Nie czekaj tu na odpowiedź.`,
    listen: n => `Pod numerem ${n} ktoś cię wysłucha.`,
    maternity:
      "Szpital położniczy odbiera dzień i noc: zadzwoń teraz, nawet jeśli to może nic takiego.",
  },
  cs: {
    call: n =>
      `**Volejte hned ${n}**, pokud je někdo v ohrožení nebo máte pochybnosti. Nečekejte tu na odpověď.`,
    listen: n => `Na čísle ${n} vás někdo vyslechne, ve dne i v noci.`,
    maternity:
      "Porodnice bere telefon ve dne i v noci: zavolejte tam hned, i kdyby to možná nic nebylo.",
  },
  hu: {
    call: n =>
      `**Hívja most a következő számot: ${n}**, ha valaki veszélyben van, vagy ha bizonytalan. Ne várjon itt a válaszra.`,
    listen: n => `A ${n} számon éjjel-nappal meghallgatják.`,
    maternity: "A szülészet éjjel-nappal elérhető: hívja most, akkor is, ha talán nincs semmi baj.",
  },
  ro: {
    call: n =>
      `**Sunați acum la ${n}** dacă cineva este în pericol sau dacă aveți îndoieli. Nu așteptați un răspuns aici.`,
    listen: n => `La ${n} vă ascultă cineva.`,
    maternity: "Maternitatea răspunde zi și noapte: sunați acum, chiar dacă poate nu este nimic.",
  },
}

/** A press on the number dials it. */
const toLink = (number: string) => `[${number}](tel:${number.replaceAll(" ", "")})`

/** Where somebody is, as far as the account tells. */
interface Place {
  /** Such as "fr" or "fr-CA". */
  locale: string
  /** Two letters; anything else isn't known. */
  country?: string
}

/** The call for help, in the asker's language and with the numbers of the country. */
export const callForHelp = ({ locale, country: store = "" }: Place, emergency?: Emergency) => {
  const [language = "en", region] = locale.split("-")
  const { call, listen, maternity } = WORDS[language] ?? WORDS.en!
  const known = /^[A-Z]{2}$/.test(store) ? store : undefined
  const country = region ?? known ?? HOMES[language] ?? language.toUpperCase()
  const either = new Intl.ListFormat(language, { type: "disjunction" })
  const helpline = HELPLINES[country]
  const needsListener = emergency === "selfHarm" || emergency === "exhausted"
  return [
    call(either.format((NUMBERS[country] ?? ["112"]).map(toLink))),
    ...(needsListener && helpline ? [listen(toLink(helpline))] : []),
    ...(emergency === "pregnancy" ? [maternity] : []),
  ].join("\n\n")
}
