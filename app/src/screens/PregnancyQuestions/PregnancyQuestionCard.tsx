/*
 * Draws a question as a card of fixed height with its verdict, plus a memoised form for lists and
 * a loading form. All share `FRAME`, and `ITEM_HEIGHT` tells the list how much room a row takes.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"

import { TextHighlight } from "@/content/cards/TextHighlight"
import { Card, type CardProps } from "@/design/Card"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { getTextScale } from "@/platform/device/textSize"

import { isVerdict, Verdict } from "./Verdict"

/**
 * Grows with the text scale but never goes below 75: a scale of 1.2 gives 90, and 0.8 still gives
 * 75. It is computed once, when the module loads.
 */
const CARD_HEIGHT = Math.round(75 * Math.max(1, getTextScale()))
/**
 * The gap below a card in a list. It must equal the `marginBottom` of the cards in `QuestionList`,
 * or the rows drift away from their computed offsets.
 */
const SPACE = 16
/** The height of a row. Fixed, so that the list can open at any question. */
export const ITEM_HEIGHT = CARD_HEIGHT + SPACE

const FRAME: CardProps = {
  direction: "row",
  align: "center",
  gap: 12,
  height: CARD_HEIGHT,
  paddingHorizontal: 16,
  radius: "lg",
}

const SeeDetails = () => {
  const { t } = useTranslation()
  return (
    <Text font="bodySm" color="secondary" decorationLine="underline">
      {t("FAQ_PREGNANCY.SEE_DETAILS")}
    </Text>
  )
}

type PregnancyQuestionCardProps = CardProps & {
  title: string
  /** The title, with the searched words between two "**". */
  formattedTitle?: string
  output: string
}

/** A question with the verdict of its answer. */
export const PregnancyQuestionCard = ({
  title,
  formattedTitle = title,
  output,
  ...props
}: PregnancyQuestionCardProps) => {
  const { t } = useTranslation()
  // An unknown output gives an empty text, which `filter(Boolean)` drops, so the label is then the
  // title alone.
  const verdict = isVerdict(output) ? t(`FAQ_PREGNANCY.VERDICT.${output}`) : ""
  // `props` comes last, so a caller can replace the label or parts of the frame. A different
  // `height` would no longer match `ITEM_HEIGHT`.
  return (
    <Card {...FRAME} aria-label={[title, verdict].filter(Boolean).join(" ")} {...props}>
      <Stack grow gap={4}>
        <TextHighlight
          font="bodyMdBold"
          numberOfLines={2}
          accent="sea"
          highlightColor="accentPrimary"
        >
          {formattedTitle}
        </TextHighlight>
        <SeeDetails />
      </Stack>
      <Verdict output={output} />
    </Card>
  )
}

PregnancyQuestionCard.Memo = memo(PregnancyQuestionCard)

// Has the same frame as a real card, so nothing jumps when the questions arrive.
PregnancyQuestionCard.Loading = () => (
  <Card {...FRAME}>
    <Stack grow gap={4}>
      <PlaceholderLine height={15} width="60%" />
      <SeeDetails />
    </Stack>
    <PlaceholderLine height={40} width={40} />
  </Card>
)
