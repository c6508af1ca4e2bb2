interface Phrases {
  /** Begins a conversation. */
  welcome: (name: string) => string
  /** To who greets or thanks. */
  invite?: string
  /** Above what the articles say. */
  found: string
  nothing: string
  noDose: string
  /** Follows `nothing` where the professionals can be written to, and where they can't. */
  write?: string
  ask?: string
  doubt: string
}

/** What the assistant says of its own. Where there are no articles in a language, `found` says so. */
const PHRASES: Record<string, Phrases> = {
  en: {
    welcome: name =>
      `Hello ${name}, I'm Irra, a virtual assistant. I look up your question in our articles, at any hour. I can be wrong, and I'm no doctor: in an emergency, call for help first.`,
    invite: "What would you like to know about your pregnancy, your child or yourself?",
    found: "Here is what our articles say.",
    nothing: "I haven't found anything about this in our articles, and I won't guess.",
    write: "The midwives and nurses can help: write to them under “Messaging”.",
    ask: "Ask a midwife or your doctor.",
    noDose:
      "I never give doses: they depend on weight, age and health. Ask your pharmacist or your doctor.",
    doubt:
      "This is general advice, and I can't examine anybody. If something worries you, ask a midwife or your doctor.",
  },
  fr: {
    welcome: name =>
      `Bonjour ${name}, je suis Irra, une assistante virtuelle. Je cherche la réponse dans nos articles, à toute heure. Je peux me tromper et je ne suis pas médecin : en cas d'urgence, appelez d'abord les secours.`,
    invite: "Que voulez-vous savoir sur la grossesse, votre enfant ou vous-même ?",
    found: "Voici ce qu'en disent nos articles.",
    nothing: "Je n'ai rien trouvé à ce sujet dans nos articles, et je préfère ne rien inventer.",
    write:
      "Les sages-femmes et les puéricultrices peuvent vous aider : écrivez-leur dans « Messagerie ».",
    ask: "Demandez à une sage-femme ou à votre médecin.",
    noDose:
      "Je n'indique jamais de dose : elle dépend du poids, de l'âge et de la santé. Demandez à votre pharmacien ou à votre médecin.",
    doubt:
      "Ce sont des conseils généraux, et je ne peux examiner personne. Si quelque chose vous inquiète, parlez-en à une sage-femme ou à votre médecin.",
  },
  es: {
    welcome: name =>
      `Hola, ${name}: soy Irra, una asistente virtual. Busco tu pregunta en nuestros artículos, a cualquier hora. Puedo equivocarme y no soy médica: en una emergencia, pide ayuda primero.`,
    invite: "¿Qué te gustaría saber sobre el embarazo, tu familia o tu salud?",
    found: "Esto es lo que tenemos sobre el tema. Algunos artículos están en inglés.",
    nothing: "No he encontrado nada sobre esto en nuestros artículos, y prefiero no inventar.",
    write: "Las matronas y las enfermeras pueden ayudarte: escríbeles en la mensajería.",
    ask: "Pregunta a una matrona o a tu médico.",
    noDose:
      "Nunca indico dosis: dependen del peso, la edad y la salud. Pregunta en la farmacia o a tu médico.",
    doubt:
      "Son consejos generales y no puedo examinar a nadie. Si algo te preocupa, consulta a una matrona o a tu médico.",
  },
  pt: {
    welcome: name =>
      `Olá, ${name}! Sou a Irra, uma assistente virtual. Procuro a resposta nos nossos artigos, a qualquer hora. Posso enganar-me e não sou médica: numa emergência, peça ajuda primeiro.`,
    found: "Os nossos artigos sobre este tema estão em inglês:",
    nothing:
      "Não encontrei nada sobre isto nos nossos artigos e prefiro não inventar. Pergunte a uma parteira ou ao seu médico.",
    noDose:
      "Nunca indico doses: dependem do peso, da idade e da saúde. Pergunte na farmácia ou ao seu médico.",
    doubt: "Se algo a preocupa, fale com uma parteira ou com o seu médico.",
  },
  it: {
    welcome: name =>
      `Ciao ${name}, sono Irra, un'assistente virtuale. Cerco la risposta nei nostri articoli, a qualsiasi ora. Posso sbagliare e non sono un medico: in caso di emergenza, chiama prima i soccorsi.`,
    found: "I nostri articoli su questo tema sono in inglese:",
    nothing:
      "Non ho trovato nulla su questo nei nostri articoli e preferisco non inventare. Chiedi a un'ostetrica o al tuo medico.",
    noDose:
      "Non indico mai dosi: dipendono dal peso, dall'età e dalla salute. Chiedi in farmacia o al tuo medico.",
    doubt: "Se qualcosa ti preoccupa, parlane con un'ostetrica o con il tuo medico.",
  },
  de: {
    welcome: name =>
      `Hallo ${name}, ich bin Irra, eine virtuelle Assistentin. Ich suche Ihre Frage in unseren Artikeln, zu jeder Uhrzeit. Ich kann mich irren und bin keine Ärztin: Rufen Sie im Notfall zuerst Hilfe.`,
    found: "Unsere Artikel dazu sind auf Englisch:",
    nothing:
      "Dazu habe ich in unseren Artikeln nichts gefunden, und ich möchte nicht raten. Fragen Sie eine Hebamme oder Ihre Ärztin.",
    noDose:
      "Ich nenne nie eine Dosis: Sie hängt von Gewicht, Alter und Gesundheit ab. Fragen Sie in der Apotheke oder in Ihrer Arztpraxis.",
    doubt: "Wenn Ihnen etwas Sorgen macht, fragen Sie eine Hebamme oder Ihre Ärztin.",
  },
  nl: {
    welcome: name =>
      `Hallo ${name}, ik ben Irra, een virtuele assistent. Ik zoek je vraag op in onze artikelen, op elk uur. Ik kan het mis hebben en ben geen arts: bel bij spoed eerst om hulp.`,
    found: "Onze artikelen hierover zijn in het Engels:",
    nothing:
      "Ik heb hierover niets gevonden in onze artikelen, en ik wil niet gokken. Vraag het een verloskundige of je arts.",
    noDose:
      "Ik geef nooit een dosis: die hangt af van gewicht, leeftijd en gezondheid. Vraag het je apotheker of je arts.",
    doubt: "Maak je je zorgen, vraag het dan een verloskundige of je arts.",
  },
  da: {
    welcome: name =>
      `Hej ${name}, jeg er Irra, en virtuel assistent. Jeg slår dit spørgsmål op i vores artikler, på alle tider af døgnet. Jeg kan tage fejl og er ikke læge: ring først efter hjælp, hvis det haster.`,
    found: "Vores artikler om det er på engelsk:",
    nothing:
      "Jeg har ikke fundet noget om det i vores artikler, og jeg vil ikke gætte. Spørg en jordemoder eller din læge.",
    noDose:
      "Jeg angiver aldrig doser: de afhænger af vægt, alder og helbred. Spørg på apoteket eller hos din læge.",
    doubt: "Hvis noget bekymrer dig, så spørg en jordemoder eller din læge.",
  },
  no: {
    welcome: name =>
      `Hei ${name}, jeg er Irra, en virtuell assistent. Jeg slår opp spørsmålet ditt i artiklene våre, hele døgnet. Jeg kan ta feil og er ikke lege: ring først etter hjelp hvis det haster.`,
    found: "Artiklene våre om dette er på engelsk:",
    nothing:
      "Jeg fant ikke noe om dette i artiklene våre, og jeg vil ikke gjette. Spør en jordmor eller legen din.",
    noDose:
      "Jeg oppgir aldri doser: de avhenger av vekt, alder og helse. Spør på apoteket eller legen din.",
    doubt: "Hvis noe bekymrer deg, spør en jordmor eller legen din.",
  },
  sv: {
    welcome: name =>
      `Hej ${name}, jag är Irra, en virtuell assistent. Jag slår upp din fråga i våra artiklar, dygnet runt. Jag kan ha fel och är ingen läkare: ring först efter hjälp om det är akut.`,
    found: "Våra artiklar om det här är på engelska:",
    nothing:
      "Jag hittade inget om det här i våra artiklar, och jag vill inte gissa. Fråga en barnmorska eller din läkare.",
    noDose:
      "Jag anger aldrig doser: de beror på vikt, ålder och hälsa. Fråga på apoteket eller din läkare.",
    doubt: "Om något oroar dig, fråga en barnmorska eller din läkare.",
  },
  fi: {
    welcome: name =>
      `Hei ${name}, olen Irra, virtuaaliavustaja. Etsin vastausta artikkeleistamme mihin aikaan tahansa. Voin erehtyä enkä ole lääkäri: soita hätätilanteessa ensin apua.`,
    found: "Artikkelimme aiheesta ovat englanniksi:",
    nothing:
      "En löytänyt tästä mitään artikkeleistamme, enkä halua arvailla. Kysy kätilöltä tai lääkäriltäsi.",
    noDose:
      "En koskaan anna annosohjeita: ne riippuvat painosta, iästä ja terveydestä. Kysy apteekista tai lääkäriltäsi.",
    doubt: "Jos jokin huolestuttaa, kysy kätilöltä tai lääkäriltäsi.",
  },
  pl: {
    welcome: name =>
      `Cześć ${name}, jestem Irra, wirtualna asystentka. Szukam odpowiedzi w naszych artykułach o każdej porze. Mogę się mylić i nie jestem lekarką: w nagłym przypadku najpierw wezwij pomoc.`,
    found: "Nasze artykuły na ten temat są po angielsku:",
    nothing:
      "Nie znalazłam nic na ten temat w naszych artykułach i nie chcę zgadywać. Zapytaj położną lub lekarza.",
    noDose:
      "Nigdy nie podaję dawek: zależą od wagi, wieku i stanu zdrowia. Zapytaj w aptece lub lekarza.",
    doubt: "Jeśli coś Cię niepokoi, zapytaj położną lub lekarza.",
  },
  cs: {
    welcome: name =>
      `Dobrý den, ${name}, jsem Irra, virtuální asistentka. Hledám odpověď v našich článcích v kteroukoli hodinu. Mohu se mýlit a nejsem lékařka: v naléhavém případě nejdřív volejte pomoc.`,
    found: "Naše články na toto téma jsou v angličtině:",
    nothing:
      "V našich článcích jsem o tom nic nenašla a nechci hádat. Zeptejte se porodní asistentky nebo lékaře.",
    noDose:
      "Dávky nikdy neuvádím: závisejí na váze, věku a zdraví. Zeptejte se v lékárně nebo lékaře.",
    doubt: "Pokud vás něco trápí, zeptejte se porodní asistentky nebo lékaře.",
  },
  hu: {
    welcome: name =>
      `Szia, ${name}! Irra vagyok, virtuális asszisztens. Bármikor megkeresem a kérdésedet a cikkeinkben. Tévedhetek, és nem vagyok orvos: vészhelyzetben először hívj segítséget.`,
    found: "A témáról szóló cikkeink angol nyelvűek:",
    nothing:
      "Erről nem találtam semmit a cikkeinkben, és nem szeretnék találgatni. Kérdezz meg egy szülésznőt vagy az orvosodat.",
    noDose:
      "Adagolást soha nem adok meg: a testsúlytól, az életkortól és az egészségi állapottól függ. Kérdezd meg a gyógyszerészt vagy az orvosodat.",
    doubt: "Ha valami aggaszt, kérdezz meg egy szülésznőt vagy az orvosodat.",
  },
  ro: {
    welcome: name =>
      `Bună, ${name}! Sunt Irra, o asistentă virtuală. Caut răspunsul în articolele noastre, la orice oră. Pot greși și nu sunt medic: în caz de urgență, cheamă mai întâi ajutor.`,
    found: "Articolele noastre despre acest subiect sunt în engleză:",
    nothing:
      "Nu am găsit nimic despre asta în articolele noastre și prefer să nu ghicesc. Întreabă o moașă sau medicul tău.",
    noDose:
      "Nu indic niciodată doze: depind de greutate, vârstă și sănătate. Întreabă la farmacie sau pe medicul tău.",
    doubt: "Dacă ceva te îngrijorează, întreabă o moașă sau medicul tău.",
  },
}

/** In the language of a locale such as "fr-CA". */
export const phrasesIn = (locale: string): Phrases =>
  PHRASES[locale.split("-")[0] ?? ""] ?? PHRASES.en!
