import type { ReactNode } from "react"

import type { RecommendationItem } from "@/api/content/contentFormatters"
import { Loaded, type Reading } from "@/design/Loaded"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"

import { ContentRecommendationList } from "./ContentRecommendationList"
import { HistoryPage, type PagePlace } from "./HistoryPager"
import { TextToSpeechButton } from "./TextToSpeechButton"

interface ReadingText {
  content?: string | null
  recommendations: readonly RecommendationItem[]
}

interface HistoryTextProps<Item extends ReadingText> extends PagePlace {
  /** Asks only while the page is in front. */
  query: Reading & { data?: Item | null }
  /** Stands there when nothing has been written for this page. */
  empty: ReactNode
  /** The user has the text read aloud. */
  onListen: (item: Item) => void
  children: (item: Item) => ReactNode
}

/** A page of the pager that holds one text, with what else there is to read below it. */
export const HistoryText = <Item extends ReadingText>({
  query,
  empty,
  onListen,
  children,
  ...place
}: HistoryTextProps<Item>) => {
  const { data: item } = query
  // Forty loaders that nobody sees would keep the device busy.
  if (!item && !place.activeTab)
    return place.isBeside ? <Loader size="lg" style={{ flex: 1 }} /> : <Stack />
  return (
    <HistoryPage
      {...place}
      voice={
        item?.content && (
          <TextToSpeechButton content={item.content} onPress={() => onListen(item)} />
        )
      }
    >
      <Loaded reading={query}>
        {item ? (
          <Stack gap={24} padding={16} paddingTop={0}>
            {children(item)}
            <ContentRecommendationList recommendations={item.recommendations} />
          </Stack>
        ) : (
          empty
        )}
      </Loaded>
    </HistoryPage>
  )
}
