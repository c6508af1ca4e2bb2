import { useEffect } from "react"
import { getOneBySlug, wrapCMSAuthenticatedQuery } from "@/api/content/collections"
import type { GuideDocument, PostDocument } from "@/api/content/contentDocuments"
import {
  formatGuidePayloadToGuide,
  formatPostPayloadToArticle,
} from "@/api/content/contentFormatters"
import { useAuthenticatedQuery } from "@/api/http/authenticatedQuery"
import { getErrorStatus } from "@/api/http/errors"
import { ContentType } from "@/domain/contentKinds"
import { captureException } from "@/platform/vendors/crashReporting"
import { useLocale } from "@/store/localeHooks"

import { type ContentReference, getTimelineContent } from "./timelineContent"

export interface OfferContent extends ContentReference {
  title: string
  picture?: string
  readingTime?: string
}

const readPost = wrapCMSAuthenticatedQuery(getOneBySlug<PostDocument>("post", { depth: 2 }))
const readGuide = wrapCMSAuthenticatedQuery(getOneBySlug<GuideDocument>("guide", { depth: 2 }))

const readContent = async (
  { type, slug }: ContentReference,
  context: { token?: string; signal?: AbortSignal },
): Promise<OfferContent> => {
  if (type === ContentType.article) {
    const article = formatPostPayloadToArticle(await readPost({ ...context, slug }))
    const { title, cover, readingTime } = article
    return { type, slug, title, picture: cover?.url || undefined, readingTime }
  }
  const guide = formatGuidePayloadToGuide(await readGuide({ ...context, slug }))
  return { type, slug, title: guide.title, picture: guide.cover, readingTime: guide.readingTime }
}

const useContent = (reference: ContentReference) => {
  const { type, slug } = reference
  const { data, error } = useAuthenticatedQuery({
    queryKey: ["parentOfferContent", type, slug],
    queryFn: ({ token, signal }) => readContent(reference, { token, signal }),
  })

  useEffect(() => {
    if (getErrorStatus(error) === 404)
      captureException(
        new Error(`Content not found for Parent Offer timeline: ${type} - '${slug}'`),
      )
  }, [error, type, slug])

  return data
}

/** What there is to read at each step; nothing while it loads or when it is missing. */
export const useParentOfferContent = () => {
  const timeline = getTimelineContent(useLocale().locale)
  return {
    step1: useContent(timeline[1]),
    step2: useContent(timeline[2]),
    step3: useContent(timeline[3]),
  }
}
