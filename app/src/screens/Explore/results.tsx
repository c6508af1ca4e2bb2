/*
 * Turns the state of a content query into the elements of a list. Waiting comes first, then the
 * cards with at most one extra row for a next page or a failure, and the empty notice only when
 * nothing else is left. As plain elements with keys are returned, the caller decides which list
 * holds them.
 */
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
  /** For lists that load page by page. */
  isFetchingNextPage?: boolean
  fetchNextPage?: () => void
}

const PLACEHOLDERS = ["first", "second", "third"]

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <EmptyListExplorer
    titleType="ERROR"
    descriptionType="ERROR"
    onRetry={onRetry}
    style={styles.empty}
  />
)

/** The rows of a list of content: cards, or what stands in for them. */
export const getResultRows = (
  { data = [], isPending, isError, refetch, isFetchingNextPage, fetchNextPage = refetch }: Results,
  pressOrigin?: string,
): ReactElement[] => {
  // Checked before the data, so cards passed along with a pending state aren't drawn.
  if (isPending)
    return PLACEHOLDERS.map(key => <ContentCardPlaceholder key={key} style={styles.row} />)
  // The key joins type and id, as an id alone could occur in two types.
  const rows = data.map(card => (
    <ContentCard
      key={`${card.type}${card.id}`}
      {...card}
      pressOrigin={pressOrigin}
      style={styles.row}
    />
  ))
  // Loading wins over an error, so a retry replaces the failure row with a placeholder. The retry
  // asks for the next page if there are cards, otherwise for the whole list. Lists without pages
  // use refetch in both cases.
  if (isFetchingNextPage) rows.push(<ContentCardPlaceholder key="next" style={styles.row} />)
  else if (isError)
    rows.push(<Failure key="error" onRetry={data.length ? fetchNextPage : refetch} />)
  if (rows.length) return rows
  return [
    <EmptyListExplorer
      key="empty"
      titleType="NO_RESULT"
      descriptionType="FROM_FILTER"
      showContact
      style={styles.empty}
    />,
  ]
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 16, marginBottom: 8 },
  empty: { marginHorizontal: 24 },
})
