import type { TFunction } from "i18next"

import type { Persona } from "@/api/content/personas"
import type { Kid } from "@/domain/user"
import { GENDER } from "@/domain/user"

import type { RecommendationSummary } from "./recommendations"

export const parseRecommendationCardTitle = (
  { name, longName }: Pick<Persona, "name" | "longName">,
  child: Pick<Kid, "firstName" | "sex"> | undefined,
  t: TFunction,
) => {
  if (!longName) return name
  if (!/{{(name|her)}}/.test(longName)) return longName
  if (!child?.firstName) return name
  const possessive = t(`COMMON.POSSESSIVE.${child.sex === GENDER.F ? "HER" : "HIS"}`)
  return longName.replace("{{name}}", () => child.firstName).replace("{{her}}", () => possessive)
}

export interface RecommendationParams {
  title: string
  subtitle: string
  /** The address of a picture; can be empty. */
  cover: string
  /** Undefined for the pregnancy. */
  childId?: number
}

/** The title and look of a family member's recommendations. */
export const getRecommendationParams = (
  { persona, childId, count }: RecommendationSummary,
  children: readonly Kid[],
  t: TFunction,
): RecommendationParams => {
  const child = children.find(({ id }) => id === childId)
  return {
    title: parseRecommendationCardTitle(persona, child, t),
    subtitle: t("EXPLORER.RECOMMENDATION.SUMMARY.SUBTITLE", { count }),
    cover: child?.image || persona.exploreCover?.url || "",
    childId,
  }
}

/**
 * The recommendations that a notification opens: those for the pregnancy, or else for the youngest
 * child.
 */
export const pickRecommendation = (summaries: readonly RecommendationSummary[]) =>
  summaries.find(({ persona }) => persona.pregnancy) ??
  [...summaries].sort(
    (one, other) => (one.persona.monthNumber ?? 0) - (other.persona.monthNumber ?? 0),
  )[0]
