/*
 * Fills `ProGuideCard` with the accent, texts and picture of each of three catalogues. The texts
 * come from the catalogue's own translation keys, and the pregnancy card also picks its picture by
 * language.
 */
import { useTranslation } from "react-i18next"

import type { UserLocale } from "@/domain/locale"
import { useLocale } from "@/store/localeHooks"

import { ProGuideCard, type ProGuideCardProps } from "./ProGuideCard"

/**
 * All optional, as each card brings its own values. The caller's props are spread last and win,
 * which is how `onPress` and `variant` get in and how a title could be replaced.
 */
type CatalogCardProps = Partial<ProGuideCardProps>

export const RecipeProGuideCard = (props: CatalogCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES" })
  return (
    <ProGuideCard
      accent="lilac"
      title={t("TITLE")}
      name={t("INFO.NAME")}
      description={t("FEAT_RECO_DESC")}
      picture={require("@/resources/images/recipe-author.webp")}
      {...props}
    />
  )
}

export const FaqPurchaseProGuideCard = (props: CatalogCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PURCHASE" })
  return (
    <ProGuideCard
      accent="mandarin"
      title={t("TITLE")}
      name={t("EXPERT_DETAILS.NAME")}
      description={t("FEAT_RECO_DESC")}
      picture={require("@/resources/images/faq-purchase.webp")}
      {...props}
    />
  )
}

/**
 * Each path is written out in full because the bundler has to find the pictures at build time; a
 * path put together from the locale wouldn't work.
 */
const EXPERTS = {
  fr: require("@/resources/images/can-i_fr.webp"),
  es: require("@/resources/images/can-i_es.webp"),
  other: require("@/resources/images/can-i_en_US.webp"),
}

/** Another expert answers the pregnancy questions in French, in Spanish, and in all other languages. */
export const getPregnancyQuestionExpertPicture = (locale: UserLocale): number => {
  // Only the language counts, not the region: "fr-CA" gives "fr" and its own picture, while
  // "pt-BR" gives "pt" and falls to `other`.
  const [language] = locale.split("-")
  return language === "fr" || language === "es" ? EXPERTS[language] : EXPERTS.other
}

/**
 * For components; it follows the locale in the store, while the function above takes any locale
 * and needs no hook.
 */
export const useLocalizedPregnancyQuestionExpertPicture = () =>
  getPregnancyQuestionExpertPicture(useLocale().locale)

export const PregnancyQuestionProGuideCard = (props: CatalogCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PREGNANCY" })
  return (
    <ProGuideCard
      accent="sea"
      title={t("TITLE")}
      name={t("EXPERT.NAME")}
      description={t("FEAT_RECO_DESC")}
      picture={useLocalizedPregnancyQuestionExpertPicture()}
      {...props}
    />
  )
}
