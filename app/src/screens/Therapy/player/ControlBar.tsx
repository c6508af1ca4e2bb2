/*
 * Draws the bar below a session's pages, with the session and chapter labels, the previous and
 * next arrows and one main action. The workflow mixes contents with the pages between them, and
 * the kind of the current page decides what the action says. The bar keeps no place of its own:
 * presses go to the owner, which passes a new index back.
 */
import { useTranslation } from "react-i18next"

import { Button, type ButtonProps } from "@/design/Button"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"
import { useTextScale } from "@/platform/device/textSize"

import { type SessionRhythm, useRhythm } from "../useRhythm"
import { isContent, type SessionContentPage } from "./pages"

/** What the main button of a page says, and how it looks. */
const describeAction = (
  page: SessionContentPage,
  isLast: boolean,
): { label: string } & Pick<ButtonProps, "variant" | "disabled"> => {
  // A page between contents has nothing to complete, so its action only leads on, or ends the
  // session on the last page.
  if (!isContent(page)) return { label: isLast ? "END" : "NEXT", variant: "accent" }
  // A finished content keeps its button but disables it; the arrows remain as the way on. Being
  // last changes nothing here: an open content at the end still says SET_DONE.
  return {
    label: page.done ? "DONE" : "SET_DONE",
    variant: page.isTraining ? "accent" : "primary",
    disabled: page.done,
  }
}

interface ControlBarProps extends SessionRhythm {
  sessionNumber: number
  chapterTitle: string
  /** Without the pages between the contents. */
  totalContent: number
  /**
   * Holds both kinds of page, so its length can exceed the total of contents shown in the title.
   */
  workflow: readonly SessionContentPage[]
  /**
   * Must be a valid place in the workflow, because the page found there is read without a check.
   */
  currentIndex: number
  onCTAPress: () => void
  isCTALoading: boolean
  onPreviousPress: () => void
  onNextPress: () => void
}

/** Where she is in the session, and the way on. */
export const ControlBar = ({
  sessionNumber,
  chapterTitle,
  totalContent,
  workflow,
  currentIndex,
  onCTAPress,
  isCTALoading,
  onPreviousPress,
  onNextPress,
  daysBetweenSessions,
}: ControlBarProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.SESSION_CONTENT.CONTROL_BAR",
  })
  // A second translator, since the arrows take their spoken labels from the common keys, outside
  // the bar's own prefix.
  const { t: translate } = useTranslation("translation", { keyPrefix: "COMMON" })
  const rhythm = useRhythm(daysBetweenSessions)
  // With text enlarged beyond the limit the gaps shrink from 24 to 8, which leaves the button's
  // label more width.
  const hasRoom = useTextScale() <= NARROW_TEXT_SCALE
  const page = workflow[currentIndex]
  // With five pages this holds at index 4. It disables the next arrow but not the main button,
  // which is then the way to end the session.
  const isLast = currentIndex === workflow.length - 1
  // The label is taken out because it is still a translation key; the remaining look and state go
  // to the button as they are.
  const { label, ...action } = describeAction(page, isLast)
  return (
    <Stack gap={16}>
      <Stack>
        <Text font="bodySm" color="accentPrimary" align="center">
          {t("SESSION_NUMBER", { sessionNumber, ...rhythm })}
        </Text>
        <Text font="bodyMdBold" align="center">
          {t("TITLE", { chapterTitle, contentNumber: page.order, totalContent })}
        </Text>
      </Stack>
      <Stack.Row align="center" justify="center" gap={hasRoom ? 24 : 8}>
        <IconButton
          testID="previousContent"
          name="skip_previous_fill"
          variant="subtle"
          size="lm"
          aria-label={translate("BACK")}
          disabled={currentIndex === 0}
          onPress={onPreviousPress}
        />
        <Button
          testID="sessionAction"
          size="lg"
          {...action}
          label={t(label)}
          isLoading={isCTALoading}
          onPress={onCTAPress}
          style={{ minWidth: 136, flexShrink: 1 }}
        />
        <IconButton
          testID="nextContent"
          name="skip_next_fill"
          variant="subtle"
          size="lm"
          aria-label={translate("NEXT")}
          disabled={isLast}
          onPress={onNextPress}
        />
      </Stack.Row>
    </Stack>
  )
}
