import {
  type ContentCardData,
  formatArticle,
  formatFolder,
  formatGuide,
  formatMasterclass,
} from "@/api/content/contentCards"
import type { WeeklyTipDetail } from "@/api/content/contentFormatters"
import type { DailyTipDetail } from "@/api/content/dailyTips"
import { useGetContent } from "@/api/content/useGetContent"
import { Loader } from "@/design/Loader"
import { ContentType } from "@/domain/contentKinds"
import { useRouteName } from "@/navigation/useScreenParams"

import { ContentCardSmall } from "./ContentCard"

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

interface ChatContentCardProps {
  /** A slug, or an id that can come as a text. */
  contentId: string | number
  contentType: keyof typeof FORMATTERS
}

/** An item that a chat message only names. */
export const ChatContentCard = ({ contentId, contentType }: ChatContentCardProps) => {
  const pressOrigin = useRouteName()
  const item = useGetContent(contentId, contentType)?.data
  if (!item) return <Loader size="lg" style={{ height: 128 }} />
  // The query of a kind answers a record of that kind.
  const format = FORMATTERS[contentType] as (record: typeof item) => ContentCardData
  return <ContentCardSmall {...format(item)} pressOrigin={pressOrigin} />
}
