/*
 * Shows a loader until the summaries have loaded, then picks one and replaces this screen with its
 * recommendations, using the same params as a tap on a card. Without a summary it falls back to
 * the Explore tab.
 */
import { useTranslation } from "react-i18next"

import { inTabs, toRoute } from "@/navigation/destinations"
import { replace } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, TAB_NAMES } from "@/navigation/routes"
import { useRedirection } from "@/navigation/useRedirection"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { getRecommendationParams, pickRecommendation } from "./recommendationRoute"
import { useRecommendationsSummary } from "./useRecommendations"

/**
 * Opened by links and notifications. Replaces itself with the recommendations of one family member.
 */
const RecommendationRedirectionScreen = () => {
  const { t } = useTranslation()
  const children = useSelectCurrentChildren()
  const { data, isLoading } = useRecommendationsSummary()

  // Uses `replace` rather than `navigate`, so that going back does not return to this loader and
  // redirect again.
  useRedirection(!isLoading, () => {
    const summary = pickRecommendation(data)
    if (summary)
      replace(
        COMMON_SCREEN_STACK.RECOMMENDATION_SCREEN,
        getRecommendationParams(summary, children, t),
      )
    else replace(...toRoute(inTabs(TAB_NAMES.EXPLORE)))
  })

  return <LoaderWithStatusComponent />
}

export default RecommendationRedirectionScreen
