/*
 * Shows a card that leads from a general search to the screen of pregnancy questions. `Frame`
 * draws the card and opens that screen; `CanISection` decides what goes inside. A pregnant user
 * sees the questions found and can read an answer in a bottom sheet without leaving the search.
 * Other users see just the invitation, and their search text goes along to the next screen.
 */
import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import type { PregnancyQuestion } from "@/api/content/pregnancyQuestions"
import { useLocalizedPregnancyQuestionExpertPicture } from "@/content/features/proGuides"
import { Avatar } from "@/design/Avatar"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { inTools, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"

import { PregnancyQuestionBottomSheet } from "./PregnancyQuestionBottomSheet"
import { PregnancyQuestionCard } from "./PregnancyQuestionCard"

interface FrameProps {
  /**
   * A translation key under `EXPLORER.CAN_I`, not the text itself.
   */
  callToAction: string
  /** The initial text in the search field of the questions' own screen. */
  search?: string
  children?: ReactNode
}

const Frame = ({ callToAction, search, children }: FrameProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER.CAN_I" })
  const picture = useLocalizedPregnancyQuestionExpertPicture()
  // Shared by the card and its button, so both lead to the same place. An empty or undefined
  // search leaves the key out of the parameters altogether, rather than passing an empty value.
  const open = () =>
    navigate(...toRoute(inTools(JOURNALING_STACK.FAQ_PREGNANCY, search ? { search } : {})))
  return (
    <Card
      accentScope="sea"
      color="accentSecondary"
      gap={8}
      padding={16}
      style={{ marginHorizontal: 16 }}
      onPress={open}
      // Screen readers and the keyboard reach the button.
      accessible={false}
      tabIndex={-1}
      accessibilityRole="none"
    >
      <Stack.Row align="center" gap={12} paddingBottom={8}>
        <Avatar size="md" picture={picture} color="accentPrimary" />
        <Stack grow gap={4}>
          <Text font="h3">{t("TITLE")}</Text>
          <Text font="bodySm">{t("SUBTITLE")}</Text>
        </Stack>
      </Stack.Row>
      {children}
      <Button variant="ghost" label={t(callToAction)} onPress={open} />
    </Card>
  )
}

/**
 * The pregnancy questions among the results of a general search. The other sections are told
 * whether there are any.
 */
export const CanISection = ({
  questions,
  search,
}: {
  questions: PregnancyQuestion[]
  search: string
}) => {
  // The question whose answer is open. Null closes the sheet, which then renders nothing.
  const [selected, setSelected] = useState<PregnancyQuestion | null>(null)
  const isPregnant = useCheckIfPregnant()
  // Comes after the hooks, which must run in the same order whether or not the user is pregnant.
  // `questions` is ignored here, even when it has entries.
  if (!isPregnant) return <Frame callToAction="CTA_DISCOVER" search={search} />
  // No `search` is passed on this path, so the button opens the questions' screen without a search
  // text.
  return (
    <Frame callToAction="CTA">
      {questions.map(question => (
        <PregnancyQuestionCard
          key={question.id}
          title={question.title}
          formattedTitle={question.formattedTitle}
          output={question.output}
          onPress={() => setSelected(question)}
        />
      ))}
      <PregnancyQuestionBottomSheet selectedContent={selected} onClose={() => setSelected(null)} />
    </Frame>
  )
}
