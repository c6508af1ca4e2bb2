/*
 * Chooses the welcome pages and their pictures. `getSwiperData` picks the pages by the available
 * chat and gives each the translation keys of its texts; `getSwiperPicture` finds the picture in
 * the closest language that exists. Nothing is stored, so the same arguments give the same pages.
 */
import type { ChatTarget } from "@/api/chatAvailability"
import { UserLocale } from "@/domain/locale"

/** The pictures of the welcome pages contain text, and exist in these languages. */
const PICTURES = {
  home: {
    fr: require("@/resources/images/pre-onboarding-home_fr.webp"),
    en: require("@/resources/images/pre-onboarding-home_en.webp"),
    es: require("@/resources/images/pre-onboarding-home_es.webp"),
    it: require("@/resources/images/pre-onboarding-home_IT.webp"),
    de: require("@/resources/images/pre-onboarding-home_DE.webp"),
    nl: require("@/resources/images/pre-onboarding-home_NL.webp"),
    pl: require("@/resources/images/pre-onboarding-home_PL.webp"),
    hu: require("@/resources/images/pre-onboarding-home_HU.webp"),
    "pt-PT": require("@/resources/images/pre-onboarding-home_PT.webp"),
    sv: require("@/resources/images/pre-onboarding-home_SV.webp"),
    da: require("@/resources/images/pre-onboarding-home_DA.webp"),
    fi: require("@/resources/images/pre-onboarding-home_FI.webp"),
    no: require("@/resources/images/pre-onboarding-home_NO.webp"),
    cs: require("@/resources/images/pre-onboarding-home_CS.webp"),
    ro: require("@/resources/images/pre-onboarding-home_RO.webp"),
  },
  guide: {
    fr: require("@/resources/images/pre-onboarding-guide_fr.webp"),
    en: require("@/resources/images/pre-onboarding-guide_en.webp"),
    es: require("@/resources/images/pre-onboarding-guide_es.webp"),
    it: require("@/resources/images/pre-onboarding-guide_IT.webp"),
    de: require("@/resources/images/pre-onboarding-guide_DE.webp"),
    nl: require("@/resources/images/pre-onboarding-guide_NL.webp"),
    pl: require("@/resources/images/pre-onboarding-guide_PL.webp"),
    hu: require("@/resources/images/pre-onboarding-guide_HU.webp"),
    "pt-PT": require("@/resources/images/pre-onboarding-guide_PT.webp"),
    sv: require("@/resources/images/pre-onboarding-guide_SV.webp"),
    da: require("@/resources/images/pre-onboarding-guide_DA.webp"),
    fi: require("@/resources/images/pre-onboarding-guide_FI.webp"),
    no: require("@/resources/images/pre-onboarding-guide_NO.webp"),
    cs: require("@/resources/images/pre-onboarding-guide_CS.webp"),
    ro: require("@/resources/images/pre-onboarding-guide_RO.webp"),
  },
  tools: {
    fr: require("@/resources/images/pre-onboarding-tools_fr.webp"),
    en: require("@/resources/images/pre-onboarding-tools_en.webp"),
    es: require("@/resources/images/pre-onboarding-tools_es.webp"),
    it: require("@/resources/images/pre-onboarding-tools_IT.webp"),
    de: require("@/resources/images/pre-onboarding-tools_DE.webp"),
    nl: require("@/resources/images/pre-onboarding-tools_NL.webp"),
    pl: require("@/resources/images/pre-onboarding-tools_PL.webp"),
    hu: require("@/resources/images/pre-onboarding-tools_HU.webp"),
    "pt-PT": require("@/resources/images/pre-onboarding-tools_PT.webp"),
    sv: require("@/resources/images/pre-onboarding-tools_SV.webp"),
    da: require("@/resources/images/pre-onboarding-tools_DA.webp"),
    fi: require("@/resources/images/pre-onboarding-tools_FI.webp"),
    no: require("@/resources/images/pre-onboarding-tools_NO.webp"),
    cs: require("@/resources/images/pre-onboarding-tools_CS.webp"),
    ro: require("@/resources/images/pre-onboarding-tools_RO.webp"),
  },
  chat: {
    fr: require("@/resources/images/pre-onboarding-chat_fr.webp"),
    en: require("@/resources/images/pre-onboarding-chat_en.webp"),
    es: require("@/resources/images/pre-onboarding-chat_es.webp"),
  },
  irra: {
    en: require("@/resources/images/pre-onboarding-irra_en.webp"),
    es: require("@/resources/images/pre-onboarding-irra_es.webp"),
  },
} satisfies Record<string, Record<string, number> & { en: number }>

/**
 * Derived from the table, so a new kind of picture is accepted as soon as it's added there. The
 * `satisfies` clause demands an English picture of each kind, which the search below relies on as
 * its last resort.
 */
export type PictureKind = keyof typeof PICTURES

/**
 * "es-MX" gives "es"; a locale without a hyphen, such as "fr", comes back unchanged.
 */
const withoutRegion = (locale: UserLocale) => locale.split("-")[0]

/** Users in Austria get the English pictures. */
const getLanguages = (locale: UserLocale) =>
  locale === UserLocale.DE_AT ? ["en"] : [locale, withoutRegion(locale), "en"]

/**
 * Tries the full locale, then its language, then English, and takes the first that has a picture.
 * "es-MX" has no entry and gets "es". "fr-BE" gets "fr" for `home`, but English for `irra`, which
 * has no French. The full locale has to come first: "pt-PT" is a key of its own, and its bare "pt"
 * would find nothing and end in English.
 */
export const getSwiperPicture = (kind: PictureKind, locale: UserLocale) => {
  // The wider type allows a lookup by a language that this kind may lack, and makes the compiler
  // treat the result as possibly undefined.
  const pictures: Record<string, number | undefined> = PICTURES[kind]
  return getLanguages(locale)
    .map(language => pictures[language])
    .find(picture => picture !== undefined)
}

/**
 * Holds translation keys and not texts, so the caller has to translate them.
 */
interface SwiperPage {
  titleKey: string
  messageKey: string
  /**
   * The asset that `require` returned. `undefined` comes from the type of `find`; with an English
   * picture in each kind, the search does end in one.
   */
  image: number | undefined
}

/** The welcome pages, which depend on the available chat. */
export const getSwiperData = (
  chatTarget: ChatTarget,
  isDifferentFromParis: boolean,
  locale: UserLocale,
): SwiperPage[] => {
  // The number selects the texts and isn't the position: with the `ai` chat, page 5 is shown
  // fourth. For example, `page(2, "chat", "MESSAGE_TZ")` reads its message from
  // "LOGGED_OUT_HOME.SWIPER.PAGE_2.MESSAGE_TZ", while its title is the same in both variants.
  const page = (number: number, kind: PictureKind, message = "MESSAGE") => ({
    titleKey: `LOGGED_OUT_HOME.SWIPER.PAGE_${number}.TITLE`,
    messageKey: `LOGGED_OUT_HOME.SWIPER.PAGE_${number}.${message}`,
    image: getSwiperPicture(kind, locale),
  })
  // The array's order is the order of display. The default chat and `ai` give four pages, another
  // target three, as an empty spread leaves no gap. `isDifferentFromParis` matters for page 2
  // alone.
  return [
    page(1, "home"),
    ...(chatTarget === "default"
      ? [page(2, "chat", isDifferentFromParis ? "MESSAGE_TZ" : "MESSAGE")]
      : []),
    page(3, "guide"),
    page(4, "tools"),
    ...(chatTarget === "ai" ? [page(5, "irra")] : []),
  ]
}
