/*
 * Lists the pregnancy questions, with a search field, a category filter and a sheet for the chosen
 * answer. Two queries feed the list: `info` brings all questions and the categories, `search` the
 * matches for the debounced text. `chooseQuestions` prefers the matches when there are some
 * results to use, then applies the category to either source. A failed search replaces the list
 * with an error and a retry, while a running one dims the earlier results under a veil.
 */
import { useCallback, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logSearchFaqPregnancy, logSelectFaqPregnancyContent } from "@/analytics/contentEvents"
import {
  type PregnancyQuestion,
  usePregnancyQuestionsInfo,
  usePregnancyQuestionsSearch,
} from "@/api/content/pregnancyQuestions"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { useSearch } from "@/content/explorer/useSearch"
import { NavBar } from "@/design/bars/NavBar"
import { SearchBarFilter } from "@/design/inputs/SearchBarFilter"
import { getReadState, Loaded } from "@/design/Loaded"
import { Loader } from "@/design/Loader"
import { MoreInfo } from "@/design/MoreInfo"
import { Stack } from "@/design/Stack"
import { inHome, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { PregnancyQuestionBottomSheet } from "./PregnancyQuestionBottomSheet"
import { PregnancyQuestionCard } from "./PregnancyQuestionCard"
import { QuestionList } from "./QuestionList"
import { chooseQuestions } from "./questions"

/**
 * The id of the only filter group. The tag list, the selected filters and the labels all use it as
 * their key, so the three must agree.
 */
const CATEGORIES = "categories"
/**
 * Stable React keys for ten loading cards, from "placeholder 0" to "placeholder 9".
 */
const PLACEHOLDERS = Array.from({ length: 10 }, (_, place) => `placeholder ${place}`)

/** Dims the previous results while the next ones load. */
const Veil = () => (
  <Stack color="secondary" align="center" paddingTop={64} style={styles.veil}>
    <Loader size="lg" />
  </Stack>
)

const Placeholders = () => (
  <Stack gap={16} paddingHorizontal={16} aria-busy>
    {PLACEHOLDERS.map(key => (
      <PregnancyQuestionCard.Loading key={key} />
    ))}
  </Stack>
)

/** What is safe during pregnancy: questions, each with its verdict. */
const FaqPregnancyScreen = () => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  // `search` fills the field at the start, and `questionId` tells the list where to open. The id
  // can be a string or a number, hence the `Number` around it further down.
  const params = useScreenParams(JOURNALING_STACK.FAQ_PREGNANCY)
  const info = usePregnancyQuestionsInfo()
  // The id of the chosen category. Undefined means no filter, so tests compare with undefined and
  // an id of 0 would still work.
  const [category, setCategory] = useState<number>()
  const [selected, setSelected] = useState<PregnancyQuestion | null>(null)
  const { query, displayedText, canClear, isDebouncingQuery, handleChangeText } = useSearch({
    initialValue: params.search,
    logFn: search => void logSearchFaqPregnancy({ search }),
  })
  // Clearing the field shows all questions at once.
  const text = canClear ? query : ""
  const search = usePregnancyQuestionsSearch(text)
  const searchState = getReadState(search)
  // Covers the search alone. Trouble with `info` is left to `Loaded` below.
  const hasFailed = searchState === "failed" || searchState === "offline"
  // React Query reports success while it shows placeholder data for a new text, so the read state
  // alone would take the earlier results for the final ones.
  const isSearching = searchState === "loading" || search.isPlaceholderData

  // Kept stable because `QuestionList` builds its `renderItem` from it. The empty dependency list
  // holds as long as the function uses nothing but its argument, the state setter and imports.
  const select = useCallback((question: PregnancyQuestion) => {
    const { title, output } = question
    setSelected(question)
    // A title for the log, which hides the filter's `category` id within this function.
    const category = question.category?.title ?? "unknown"
    void logSelectFaqPregnancyContent({ title, category, output })
  }, [])

  const renderAnswers = () => {
    // Comes first, so an error wins over any results still held from an earlier text.
    if (hasFailed)
      return (
        <EmptyListExplorer
          titleType="ERROR"
          descriptionType="ERROR"
          onRetry={search.refetch}
          style={styles.failure}
        />
      )
    // Without a text this is undefined, whatever the query still holds, and the list falls back to
    // all questions.
    const found = text ? search.data : undefined
    const list = (
      <QuestionList
        // Scrolls a new list to its top.
        key={found ? text : ""}
        questions={chooseQuestions({ all: info.data?.questions, found, category })}
        initialId={Number(params.questionId)}
        onSelect={select}
      />
    )
    // Results don't need the full list, so they show even while `info` loads or after it has
    // failed. An empty array counts as found too, and leads to the list's own text for no content.
    if (found) return list
    return getReadState(info) === "loading" ? (
      <Placeholders />
    ) : (
      <Loaded reading={info}>{list}</Loaded>
    )
  }

  // The veil covers the answers from the first debounced keystroke until the new results arrive. A
  // failure lifts it, so that the retry can be reached, unless another text is being typed.
  return (
    <Stack grow gap={16} paddingTop={top + 24}>
      <NavBar
        title={t("FAQ_PREGNANCY.TITLE")}
        containerStyle={{ marginHorizontal: 16 }}
        RightComponent={
          <MoreInfo
            aria-label={t("FAQ_PREGNANCY.EXPERT.NAME")}
            onPress={() => navigate(...toRoute(inHome(HOME_STACK.EXPERT_INFO)))}
          />
        }
      />
      <SearchBarFilter
        value={displayedText}
        onChangeText={handleChangeText}
        showClear={canClear}
        selectedFilterCount={category === undefined ? 0 : 1}
        filterProps={{
          filterTagList: [
            {
              category: CATEGORIES,
              tags: (info.data?.categories ?? []).map(({ id, title: name }) => ({ id, name })),
            },
          ],
          selectedFilters: { [CATEGORIES]: category === undefined ? {} : { [category]: true } },
          // Pressing the chosen category again clears it, and pressing another replaces it: with 3
          // chosen, 3 gives undefined and 5 gives 5. At most one is ever selected.
          onFilterPress: (_group, { id }) => setCategory(id === category ? undefined : id),
          onClearFilterPress: () => setCategory(undefined),
          categoryLabelsMap: { [CATEGORIES]: t("SEARCH.CATEGORY") },
        }}
        style={{ marginHorizontal: 16 }}
      />
      <Stack grow>
        {renderAnswers()}
        {canClear && (isDebouncingQuery || (isSearching && !hasFailed)) && <Veil />}
      </Stack>
      <PregnancyQuestionBottomSheet selectedContent={selected} onClose={() => setSelected(null)} />
    </Stack>
  )
}

export default FaqPregnancyScreen

const styles = StyleSheet.create({
  failure: { padding: 24 },
  veil: { ...StyleSheet.absoluteFill, opacity: 0.5 },
})
