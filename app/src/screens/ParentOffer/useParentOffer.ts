/*
 * Connects the rules in parentOfferRules to the store: the hooks read pregnancy, children and
 * locale and compute the result anew at each render.
 */
import { useLocale } from "@/store/localeHooks"
import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"

import {
  getParentOfferAccess,
  getParentOfferStep,
  getProgression,
  isInLastTrimester,
} from "./parentOfferRules"

/**
 * Looks at the pregnancy alone, so a newborn gives access to the offer but doesn't make this true.
 */
export const useFutureChildCardVisibility = () =>
  isInLastTrimester(useSelectCurrentPregnancy(), useLocale().locale)

/** Whether this family is shown what the app offers after the birth. */
export const useParentOfferAccess = () =>
  getParentOfferAccess(useSelectCurrentPregnancy(), useSelectCurrentChildren(), useLocale().locale)

export const useParentOfferStep = () => getParentOfferStep(useParentOfferAccess())

/**
 * The access supplies the family's data, but hasAccess itself plays no part in the progress.
 */
export const useProgression = () => getProgression(useParentOfferAccess(), useLocale().locale)
