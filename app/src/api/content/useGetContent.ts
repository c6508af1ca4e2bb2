/*
 * Picks the detail query that fits a kind of content. The hooks for all readable kinds are called
 * on every render, since React needs the same hooks in the same order, but only the one of the
 * given kind is enabled.
 */
import { ContentType } from "@/domain/contentKinds"

import {
  type DocumentId,
  useArticleDetailQuery,
  useGuideDetailQuery,
  useMasterclassDetailQuery,
  useProgramDetailQuery,
} from "./contentDetails"
import { useDailyTipDetailQuery } from "./dailyTips"
import { useWeeklyTipDetail } from "./weeklyTips"

/** An item of any kind that can be read by its slug or id alone; nothing for the other kinds. */
export const useGetContent = (identifier: DocumentId, type: ContentType) => {
  const slug = String(identifier)
  // At most one kind matches, so the other queries stay idle.
  const only = (kind: ContentType) => ({ enabled: type === kind })
  const queries = {
    [ContentType.article]: useArticleDetailQuery(slug, only(ContentType.article)),
    [ContentType.guide]: useGuideDetailQuery(slug, only(ContentType.guide)),
    [ContentType.masterclass]: useMasterclassDetailQuery(identifier, only(ContentType.masterclass)),
    [ContentType.folder]: useProgramDetailQuery(identifier, only(ContentType.folder)),
    [ContentType.dailyTip]: useDailyTipDetailQuery(identifier, type === ContentType.dailyTip),
    [ContentType.weeklyTip]: useWeeklyTipDetail(identifier, type === ContentType.weeklyTip),
    [ContentType.video]: undefined,
    [ContentType.fertiTip]: undefined,
  }
  // Undefined for videos and ferti tips, so callers need a fallback before they destructure the
  // result.
  return queries[type]
}
