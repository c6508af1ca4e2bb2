/*
 * Draws one section of the personalization: a title, a percentage with its bar, and a question at
 * the halfway point. The parent owns the status, and the rest follows from it: the status sets a
 * target, `useDisplayedProgress` counts towards it, and an active section that has reached its
 * target shows the question. An answer only calls `onAnswerPress`; the section moves on when the
 * parent passes another status.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Fade } from "@/design/Fade"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { useDisplayedProgress } from "./progress"

/**
 * A section goes through these in order: it counts to 50 and asks, counts to 100, then shows the
 * check mark.
 */
export type SectionStatus = "active" | "completing" | "completed"

const DOTS = ["1", "2", "3", "4"]

/**
 * Decoration between the bar and the question, so it is hidden from screen readers.
 */
const VerticalDots = () => (
  <Stack align="center" gap={4} aria-hidden>
    {DOTS.map(dot => (
      <Stack key={dot} width={4} height={4} radius="round" color="accentSecondary" />
    ))}
  </Stack>
)

const QuestionBox = ({
  question,
  onAnswerPress,
}: {
  question: string
  /**
   * Called for "no" and "yes" alike; which of them was pressed isn't passed on.
   */
  onAnswerPress: () => void
}) => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON" })
  return (
    <Stack color="primary" radius="lg" padding={16} gap={16}>
      <Text font="bodyLgBold" align="center">
        {question}
      </Text>
      <Stack.Row gap={8}>
        {["NO", "YES"].map(answer => (
          <Stack key={answer} grow>
            <Button
              variant="subtle"
              size="lg"
              alignSelf="stretch"
              label={t(answer)}
              onPress={onAnswerPress}
            />
          </Stack>
        ))}
      </Stack.Row>
    </Stack>
  )
}

interface ProgressSectionProps {
  /** The name of its texts. */
  section: string
  status: SectionStatus
  onAnswerPress: () => void
}

export const PersonalizationProgressSection = ({
  section,
  status,
  onAnswerPress,
}: ProgressSectionProps) => {
  const { t } = useTranslation()
  // For section "A" and "QUESTION", the text is `ON_BOARDING.PERSONALIZATION.SECTIONS.A.QUESTION`.
  const getText = (key: string) => t(`ON_BOARDING.PERSONALIZATION.SECTIONS.${section}.${key}`)
  // "completing" and "completed" share the target 100, so a change between them doesn't interrupt
  // a bar that is a frame late.
  const target = status === "active" ? 50 : 100
  const progress = useDisplayedProgress(target)
  const isCompleted = status === "completed"
  // The question waits for the count to reach 50. Without the check of the status, it would come
  // back when the count reaches 100.
  const hasQuestion = status === "active" && progress === target

  return (
    <Stack gap={12} accentScope="lilac">
      <Stack.Row justify="space-between" align="center" gap={8}>
        <Text font="bodyLgBold" grow>
          {getText(isCompleted ? "COMPLETED_TITLE" : "ANALYZING_TITLE")}
        </Text>
        {isCompleted ? (
          <Icon name="check_circle_fill" size={24} color="accentPrimary" />
        ) : (
          <Text font="bodyLgBold" color="accentPrimary" tabularNums>
            {`${progress}%`}
          </Text>
        )}
      </Stack.Row>
      <Stack height={8} radius="round" overflow="hidden" color="accentTertiary">
        <Stack height={8} radius="round" width={`${progress}%`} color="accentPrimary" />
      </Stack>
      {isCompleted && <Stack height={1} color="subtle" />}
      <Fade isVisible={hasQuestion} duration={180}>
        <Stack gap={8}>
          <VerticalDots />
          <QuestionBox question={getText("QUESTION")} onAnswerPress={onAnswerPress} />
        </Stack>
      </Fade>
    </Stack>
  )
}
