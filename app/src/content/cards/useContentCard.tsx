import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import type { ContentCardData } from "@/api/content/contentCards"

import { FavoriteButton } from "../FavoriteButton"
import { useGoToContent } from "../openContent"
import { useIsSeen } from "../seen"
import { getAccentByArticle, getAccentByTheme } from "../thumbnails/accents"
import { getNameInfo } from "./AuthorList"
import { getTagFromContentType } from "./CardTags"

export type ContentCardProps = ContentCardData & {
  /** Where a press came from, for the reader's analytics. */
  pressOrigin?: string
  /** The card doesn't load the user's views for itself; it still shows those that are known. */
  hideSeenState?: boolean
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** What the cards of all sizes have in common. */
export const useContentCard = ({
  type,
  id,
  slug = "",
  url,
  title,
  categories,
  theme,
  authors = [],
  readingTime,
  logInfo,
  pressOrigin,
  hideSeenState,
  disabled,
}: ContentCardProps) => {
  const { t } = useTranslation()
  const accent = useMemo(
    () => (categories ? getAccentByArticle({ categories }) : getAccentByTheme({ theme })),
    [categories, theme],
  )
  const isRead = useIsSeen({ type, id }, !hideSeenState)
  const goToContent = useGoToContent({ type, id, slug, url, logInfo, pressOrigin })
  const logItem = useMemo(() => ({ ...logInfo, slug }), [logInfo, slug])

  const label = [
    title,
    t(getTagFromContentType(type).labelKey),
    readingTime || "",
    getNameInfo(authors),
    isRead ? t("GLOBAL.SEEN") : "",
  ]
  return {
    accent,
    isRead,
    /** For the part of the card that opens the item. */
    press: {
      onPress: disabled ? undefined : goToContent,
      "aria-label": label.filter(Boolean).join(", "),
    },
    favoriteButton: <FavoriteButton contentId={id} type={type} logItem={logItem} />,
  }
}
