/*
 * Shows the answer to one question in a bottom sheet, with a button to close it. The parent owns
 * the selection: a question opens the sheet, and `onClose` has to set it back to null, as nothing
 * here closes the sheet by itself.
 */
import { useTranslation } from "react-i18next"

import type { PregnancyQuestion } from "@/api/content/pregnancyQuestions"
import { Button } from "@/design/Button"
import { Markdown } from "@/design/markdown/Markdown"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { Verdict } from "./Verdict"

interface PregnancyQuestionBottomSheetProps {
  selectedContent: Pick<PregnancyQuestion, "title" | "content" | "output"> | null
  onClose: () => void
}

/** The answer to a question, its verdict first. */
export const PregnancyQuestionBottomSheet = ({
  selectedContent,
  onClose,
}: PregnancyQuestionBottomSheetProps) => {
  const { t } = useTranslation()
  // Removes the sheet instead of hiding it, which is why `isVisible` is constant below. The hook
  // above must stay before this return, or the number of hooks would change with the selection.
  if (!selectedContent) return null
  const { title, content, output } = selectedContent
  // The content takes at most 70% of the window and scrolls beyond that: 560 of a height of 800.
  return (
    <BottomSheet isVisible onClose={onClose}>
      <Stack.Scroll
        style={{ maxHeight: DEVICE_CONSTANTS.WINDOW_HEIGHT * 0.7 }}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ gap: 16, padding: 16, paddingTop: 0 }}
      >
        <Stack align="center">
          <Verdict output={output} />
        </Stack>
        <Text font="h2" role="heading" align="center">
          {title}
        </Text>
        <Markdown.Memo content={content} />
        <Button size="lg" label={t("FAQ_PREGNANCY.MODAL.BUTTON")} onPress={onClose} />
      </Stack.Scroll>
    </BottomSheet>
  )
}
