/*
 * Draws one question of the landing page as a collapsible card, with the question as its header
 * and the answer as its content.
 */
import { StyleSheet } from "react-native"

import { Collapsable } from "@/design/Collapsible"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"

interface QuestionCardProps {
  /**
   * Used directly as a key into the styles below, so a new variant needs a style of the same name.
   * The border one draws an outline without a fill, the background one a fill without an outline.
   */
  variant: "border" | "background"
  question: string
  answer: string
}

/** A question that opens to its answer. */
export const QuestionCard = ({ variant, question, answer }: QuestionCardProps) => (
  <Collapsable
    style={[styles.card, styles[variant]]}
    contentContainerStyle={styles.answer}
    Header={
      <Text font="bodyLgBold" grow>
        {question}
      </Text>
    }
  >
    <Text>{answer}</Text>
  </Collapsable>
)

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: borderRadius.xl },
  border: { borderWidth: 1, borderColor: colorTokens.content.subtle },
  background: { backgroundColor: colorTokens.surface.primary },
  answer: { paddingTop: 12 },
})
