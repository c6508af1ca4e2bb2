import { useState } from "react"

import { useDebouncedCallback } from "@/platform/device/clock"

/** In ms, from the last letter to the search. */
const DEFAULT_SEARCH_QUERY_DEBOUNCE = 300
/** In ms, from the last letter to the note for analytics. */
const DEFAULT_LOG_SEARCH_QUERY_DEBOUNCE = 5000

interface SearchOptions {
  initialValue?: string
  logFn?: (text: string) => void
}

/** The text of a search field, and the one that is searched for once the user pauses. */
export const useSearch = ({ initialValue = "", logFn }: SearchOptions = {}) => {
  const [displayedText, setDisplayedText] = useState(initialValue)
  const [query, setQuery] = useState(initialValue)
  const search = useDebouncedCallback(setQuery, DEFAULT_SEARCH_QUERY_DEBOUNCE)
  const log = useDebouncedCallback((text: string) => {
    if (text) logFn?.(text)
  }, DEFAULT_LOG_SEARCH_QUERY_DEBOUNCE)

  return {
    query,
    hasQuery: query !== "",
    displayedText,
    canClear: displayedText !== "",
    isDebouncingQuery: query !== displayedText,
    handleChangeText: (text: string) => {
      setDisplayedText(text)
      search(text)
      log(text)
    },
  }
}
