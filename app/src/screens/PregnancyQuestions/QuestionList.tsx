import { useCallback } from "react"
import { useTranslation } from "react-i18next"
import { FlatList, type ListRenderItem, StyleSheet } from "react-native"

import type { PregnancyQuestion } from "@/api/content/pregnancyQuestions"
import { NoContent } from "@/content/NoContent"
import { useMarginBottom } from "@/design/ScreenFrame"

import { ITEM_HEIGHT, PregnancyQuestionCard } from "./PregnancyQuestionCard"

interface QuestionListProps {
  questions: PregnancyQuestion[]
  /** The question that the list opens at. */
  initialId?: number
  onSelect: (question: PregnancyQuestion) => void
}

const getItemLayout = (_data: unknown, index: number) => ({
  length: ITEM_HEIGHT,
  offset: ITEM_HEIGHT * index,
  index,
})

export const QuestionList = ({ questions, initialId, onSelect }: QuestionListProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PREGNANCY.NO_CONTENT" })
  const marginBottom = useMarginBottom(24)
  const initialIndex = questions.findIndex(({ id }) => id === initialId)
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
    <FlatList
      testID="questionList"
      data={questions}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderItem}
      getItemLayout={getItemLayout}
      initialScrollIndex={initialIndex > 0 ? initialIndex : undefined}
      ListEmptyComponent={
        <NoContent
          iconName="custom:health_pro_shrug"
          title={t("TITLE")}
          description={t("DESCRIPTION")}
          style={styles.empty}
        />
      }
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={{ paddingBottom: marginBottom }}
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  card: { marginHorizontal: 16, marginBottom: 16 },
  empty: { marginTop: 64, marginHorizontal: 24 },
})
