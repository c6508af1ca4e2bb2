/*
 * Recommends content categories on a tracker's page until the user dismisses the card. The `type`
 * alone decides which categories are fetched, which texts are shown and under which key the
 * dismissal is stored.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import {
  type DismissibleContentCard,
  useDismiss,
  useHasDismissed,
} from "@/store/slices/dismissedContentCard"

import { useGetCategories } from "../useGetCategories"
import { ContentRecommendationUI } from "./ContentRecommendationUI"

/** The trackers that recommend content, with the key that stores when their card was dismissed. */
export const ContentRecommendationType = {
  MEAL: "meal",
  SLEEP: "sleep",
  DIAPER: "diaper",
  DIVERSIFICATION: "diversification",
  GROWTH: "growth",
} as const satisfies Record<string, DismissibleContentCard>
/**
 * The union of the values above, "meal" to "growth", under the same name as the object.
 */
export type ContentRecommendationType =
  (typeof ContentRecommendationType)[keyof typeof ContentRecommendationType]

/**
 * The `Record` makes a new type fail to compile until it has its slugs here.
 */
const CATEGORY_SLUGS: Record<ContentRecommendationType, string[]> = {
  meal: ["breastfeeding", "food"],
  sleep: ["sleep"],
  diaper: ["pediatric"],
  diversification: ["food"],
  growth: ["pediatric", "motorskills"],
}

type ContentRecommendationCardProps = {
  type: ContentRecommendationType
  style?: StyleProp<ViewStyle>
}

export const ContentRecommendationCard = ({ type, style }: ContentRecommendationCardProps) => {
  const { t } = useTranslation()
  const isDismissed = useHasDismissed(type)
  const dismiss = useDismiss(type)
  const categories = useGetCategories(CATEGORY_SLUGS[type])
  // Comes after the hooks, which have to run in the same order at each render.
  if (isDismissed) return null
  // "meal" leads to the keys under `JOURNALING.CONTENT_RECOMMENDATION.MEAL`.
  const texts = `JOURNALING.CONTENT_RECOMMENDATION.${type.toUpperCase()}`
  return (
    <ContentRecommendationUI
      title={t(`${texts}.TITLE`)}
      description={t(`${texts}.DESCRIPTION`)}
      categories={categories}
      onPress={dismiss}
      style={style}
    />
  )
}
