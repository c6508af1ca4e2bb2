import { ContentType } from "@/domain/contentKinds"

import {
  type ContentCardData,
  formatArticle,
  formatFolder,
  formatGuide,
  formatMasterclass,
} from "./contentCards"
import type { DocumentId } from "./contentDetails"
import type { WeeklyTipDetail } from "./contentFormatters"
import type { DailyTipDetail } from "./dailyTips"
import { useGetContent } from "./useGetContent"

const formatDailyTip = ({ id, title }: DailyTipDetail): ContentCardData => ({
  type: ContentType.dailyTip,
  id,
  title,
})

const formatWeeklyTip = ({ id, title, weeklyTipType }: WeeklyTipDetail): ContentCardData => ({
  type: ContentType.weeklyTip,
  id,
  title,
  thumbnail: { image: weeklyTipType?.illustration?.url ?? undefined, type: weeklyTipType?.label },
})

const FORMATTERS = {
  [ContentType.article]: formatArticle,
  [ContentType.guide]: formatGuide,
  [ContentType.masterclass]: formatMasterclass,
  [ContentType.folder]: formatFolder,
  [ContentType.dailyTip]: formatDailyTip,
  [ContentType.weeklyTip]: formatWeeklyTip,
}

/** The kinds that can be read by their slug or id alone. */
export type ReadableContentType = keyof typeof FORMATTERS

/** The card of an item of which only the kind and the slug or id are known. */
export const useGetContentCard = (identifier: DocumentId, type: ReadableContentType) => {
  const { data, error } = useGetContent(identifier, type) ?? {}
  // The query of a kind answers a record of that kind.
  const format = FORMATTERS[type] as (record: NonNullable<typeof data>) => ContentCardData
  return { card: data && format(data), error }
}
