/*
 * Lists questions in rows of one known height, so that the place of a row can be computed from its
 * index instead of measured. The texts for an empty list are translated here and handed to
 * `FixedRowList`, as are the rows and the question to open at.
 */
import { useCallback } from "react"
import { useTranslation } from "react-i18next"
import { type ListRenderItem, StyleSheet } from "react-native"

import type { PregnancyQuestion } from "@/api/content/pregnancyQuestions"
import { FixedRowList } from "@/content/lists/FixedRowList"

import { ITEM_HEIGHT, PregnancyQuestionCard } from "./PregnancyQuestionCard"

interface QuestionListProps {
  questions: PregnancyQuestion[]
  /** The question that the list opens at. */
  initialId?: number
  onSelect: (question: PregnancyQuestion) => void
}

export const QuestionList = ({ questions, initialId, onSelect }: QuestionListProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PREGNANCY.NO_CONTENT" })
  // Changes only with `onSelect`, so a caller that passes a new function on each render makes the
  // list draw its rows again.
  const renderItem: ListRenderItem<PregnancyQuestion> = useCallback(
    ({ item }) => (
      <PregnancyQuestionCard.Memo
        title={item.title}
        output={item.output}
        onPress={() => onSelect(item)}
        style={styles.card}
      />
    ),
    [onSelect],
  )
  return (
    <FixedRowList
      testID="questionList"
      data={questions}
      renderItem={renderItem}
      rowHeight={ITEM_HEIGHT}
      initialId={initialId}
      empty={{ title: t("TITLE"), description: t("DESCRIPTION") }}
    />
  )
}

/**
 * The bottom margin is part of `ITEM_HEIGHT`; change it there as well.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 16 },
})
