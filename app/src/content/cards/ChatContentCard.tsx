import { useTranslation } from "react-i18next"

import { type ReadableContentType, useGetContentCard } from "@/api/content/useGetContentCard"
import { Loader } from "@/design/Loader"
import { Text } from "@/design/Text"
import { useRouteName } from "@/navigation/useScreenParams"

import { ContentCardSmall } from "./ContentCard"

interface ChatContentCardProps {
  /** A slug, or an id that can come as a text. */
  contentId: string | number
  contentType: ReadableContentType
}

/** An item that a chat message only names. */
export const ChatContentCard = ({ contentId, contentType }: ChatContentCardProps) => {
  const pressOrigin = useRouteName()
  const { t } = useTranslation()
  const { card, error } = useGetContentCard(contentId, contentType)
  if (card) return <ContentCardSmall {...card} pressOrigin={pressOrigin} />
  return error ? (
    <Text color="secondary" style={{ padding: 8 }}>
      {t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR")}
    </Text>
  ) : (
    <Loader size="lg" style={{ height: 128 }} />
  )
}
