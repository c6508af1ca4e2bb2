import { type ReadableContentType, useGetContentCard } from "@/api/content/useGetContentCard"
import { Loader } from "@/design/Loader"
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
  const { card } = useGetContentCard(contentId, contentType)
  return card ? (
    <ContentCardSmall {...card} pressOrigin={pressOrigin} />
  ) : (
    <Loader size="lg" style={{ height: 128 }} />
  )
}
