/*
 * Builds the search page as an ordered list of sections from several independent sources. The
 * query and tab go to the hooks for content, guides, questions and filters, and each result
 * becomes a section if it has something to show. The order of the pushes is the order on screen.
 * Without a query the same component acts as a browsing page, with the post-birth section and
 * suggestions instead of search results.
 */
import { useTranslation } from "react-i18next"

import { useOrderedAgeLevels, useOrderedCategories } from "@/api/content/categories"
import { useSearchWithPreferredPersonas } from "@/api/content/explorerSearch"
import { useFederatedPregnancyQuestionsSearch } from "@/api/content/pregnancyQuestions"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import type { ExplorerListProps } from "@/content/explorer/ContentTabsExplorer"
import type { ExploreTabId } from "@/content/explorer/TabBarExplorer"

import { CanISection } from "../PregnancyQuestions/CanISection"
import { getCollections } from "./collections"
import { ExplorerList, type ExplorerSection } from "./ExplorerList"
import { filterCategories } from "./filters"
import { ProSubjectSection } from "./ProSubjectSection"
import { getResultRows } from "./results"
import { useFilterSections } from "./useFilterSections"
import { useGuides } from "./useGuides"
import { usePostBirthSection } from "./usePostBirthSection"

/**
 * Keys for the message shown when nothing is found, one per tab.
 */
const DESCRIPTIONS = { all: "ALL_CONTENT", read: "READ", listen: "LISTEN", watch: "WATCH" } as const

interface SearchTabProps {
  tab: ExploreTabId
  /** An empty text matches everything. */
  query: string
  /** For analytics. */
  screen?: string
  list: ExplorerListProps
}

/** The results of a search: themes, ages, experts' catalogues and content. */
export const SearchTab = ({ tab, query, screen, list }: SearchTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER.SECTIONS" })
  // The tab narrows the search itself through its indexes, so switching tab changes the arguments
  // of the query.
  const results = useSearchWithPreferredPersonas(query, { collections: getCollections(tab) })
  const guides = useGuides(query)
  // Hooks must run on each render, so outside the `all` tab this one gets an empty text instead of
  // being skipped; its section is then left out below.
  const questions = useFederatedPregnancyQuestionsSearch(tab === "all" ? query : "").data
  // Without a query, `filterCategories` returns everything with the first four marked as selected.
  // With one, it returns just the matches, without marks.
  const filterSections = useFilterSections({
    categories: filterCategories(query, useOrderedCategories()),
    ageLevels: filterCategories(query, useOrderedAgeLevels()),
    withMore: !query,
    screen,
  })

  const postBirthSection = usePostBirthSection()

  const sections: ExplorerSection[] = []
  if (!query) sections.push(...postBirthSection)
  // Questions need a typed query as well as the `all` tab, unlike the guides below, which can also
  // appear while browsing.
  if (tab === "all" && query && questions?.length)
    sections.push({
      key: "canI",
      title: t("CAN_I.TITLE"),
      data: [<CanISection key="canI" questions={questions} search={query} />],
    })
  sections.push(...filterSections)
  if (tab === "all" && guides.length)
    sections.push({
      key: "guide",
      title: t("GUIDES.TITLE", { count: guides.length }),
      data: [<ProSubjectSection key="guide" guides={guides} />],
    })
  const hasResults = !!results.data?.length
  // The section stays while results are pending or have failed, so that its rows can reflect that
  // state. Once a search ends with no items it is left out, which lets the list become empty and
  // show its message.
  if (hasResults || results.isPending || results.isError)
    sections.push({
      key: "search",
      title: t("SEARCH.TITLE"),
      subtitle: hasResults ? t("SEARCH.SUBTITLE", { count: results.count }) : undefined,
      data: getResultRows(results, query ? "searchResults" : "searchSuggestion"),
    })
  return (
    <ExplorerList
      sections={sections}
      frame={list}
      onEndReached={results.fetchNextPage}
      ListEmptyComponent={
        <EmptyListExplorer
          titleType="NO_RESULT"
          descriptionType={DESCRIPTIONS[tab]}
          showContact
          style={{ margin: 24 }}
        />
      }
    />
  )
}
