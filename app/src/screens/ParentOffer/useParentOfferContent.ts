/*
 * Loads the content card for each of the three timeline steps in the user's locale, and reports
 * references that the server doesn't know.
 */
import { useEffect } from "react"

import { useGetContentCard } from "@/api/content/useGetContentCard"
import { getErrorStatus } from "@/api/http/errors"
import { captureException } from "@/platform/vendors/crashReporting"
import { useLocale } from "@/store/localeHooks"

import { type ContentReference, getTimelineContent } from "./timelineContent"

const useContent = ({ type, slug }: ContentReference) => {
  const { card, error } = useGetContentCard(slug, type)

  // Reports only a 404, which points to a wrong slug in the timeline; other errors pass without a
  // report from here. As an effect it runs when the error or the reference changes, not at each
  // render.
  useEffect(() => {
    if (getErrorStatus(error) === 404)
      captureException(
        new Error(`Content not found for Parent Offer timeline: ${type} - '${slug}'`),
      )
  }, [error, type, slug])

  return card
}

/** The texts of each step; undefined while they load or if they are missing. */
export const useParentOfferContent = () => {
  // Each step has its own hook call, in a fixed order. A change of locale alters the references
  // but not the number of hooks.
  const timeline = getTimelineContent(useLocale().locale)
  return {
    step1: useContent(timeline[1]),
    step2: useContent(timeline[2]),
    step3: useContent(timeline[3]),
  }
}
