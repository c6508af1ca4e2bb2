import type { ReactElement } from "react"
import { StyleSheet } from "react-native"

import type { ContentCardData } from "@/api/content/contentCards"
import { ContentCard } from "@/content/cards/ContentCard"
import { ContentCardPlaceholder } from "@/content/cards/placeholders"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"

interface Results {
  data?: readonly ContentCardData[]
  isPending: boolean
  isError: boolean
  refetch: () => void
}

const PLACEHOLDERS = ["first", "second", "third"]

/** The rows of a list of content: cards, or what stands in for them. */
export const getResultRows = (
  { data = [], isPending, isError, refetch }: Results,
  pressOrigin?: string,
): ReactElement[] => {
  if (data.length)
    return data.map(card => (
      <ContentCard
        key={`${card.type}${card.id}`}
        {...card}
        pressOrigin={pressOrigin}
        style={styles.row}
      />
    ))
  if (isPending)
    return PLACEHOLDERS.map(key => <ContentCardPlaceholder key={key} style={styles.row} />)
  return [
    isError ? (
      <EmptyListExplorer
        key="error"
        titleType="ERROR"
        descriptionType="ERROR"
        onRetry={refetch}
        style={styles.empty}
      />
    ) : (
      <EmptyListExplorer
        key="empty"
        titleType="NO_RESULT"
        descriptionType="FROM_FILTER"
        showContact
        style={styles.empty}
      />
    ),
  ]
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 16, marginBottom: 8 },
  empty: { marginHorizontal: 24 },
})
