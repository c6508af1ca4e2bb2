/*
 * Puts a question above two thumb buttons and remembers the chosen one. `ContentEvaluation` holds
 * the answer and passes each button whether it is selected; the button looks up its icons, colour
 * and label in `THUMBS` and reports presses back.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { ContentColor } from "@/design/colors"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { reviewInApp } from "../reviewInApp"

type Answer = "like" | "dislike"

interface Thumb {
  icon: IconName
  selectedIcon: IconName
  selectedColor: ContentColor
  labelKey: string
}

/**
 * Typed by `Answer`, so a further answer won't compile until it has its entry here.
 */
const THUMBS: Record<Answer, Thumb> = {
  like: {
    icon: "thumb_up",
    selectedIcon: "thumb_up_fill",
    selectedColor: "accentPrimary",
    labelKey: "COMMON.YES",
  },
  dislike: {
    icon: "thumb_down",
    selectedIcon: "thumb_down_fill",
    selectedColor: "danger",
    labelKey: "COMMON.NO",
  },
}

interface EvaluationButtonProps {
  type: Answer
  selected: boolean
  onPress: () => void
}

const EvaluationButton = ({ type, selected, onPress }: EvaluationButtonProps) => {
  const { t } = useTranslation()
  // Selection changes both the icon, from outline to filled, and its colour; `aria-pressed` tells
  // a screen reader the same.
  const { icon, selectedIcon, selectedColor, labelKey } = THUMBS[type]
  return (
    <Pressable
      onPress={onPress}
      aria-label={t(labelKey)}
      aria-pressed={selected}
      grow
      height={48}
      align="center"
      justify="center"
      color="primary"
      radius="round"
    >
      <Icon
        name={selected ? selectedIcon : icon}
        color={selected ? selectedColor : "secondary"}
        accent="sea"
      />
    </Pressable>
  )
}

/** Asks whether a text was useful. A happy reader is asked for a rating in the store. */
export const ContentEvaluation = () => {
  const { t } = useTranslation()
  // Undefined until the first press, so neither thumb starts out selected. A later press on the
  // other thumb moves the choice, but nothing sets it back to undefined. The answer lives as long
  // as the component is mounted.
  const [answer, setAnswer] = useState<Answer>()
  // The thumb fills at once, as the rating request isn't awaited. Each press on it asks again,
  // even when it is already selected.
  const like = () => {
    setAnswer("like")
    void reviewInApp()
  }
  return (
    <Stack gap={16}>
      <Text font="h3">{t("COMMON.IS_ARTICLE_USEFUL")}</Text>
      <Stack.Row gap={32}>
        <EvaluationButton type="like" selected={answer === "like"} onPress={like} />
        <EvaluationButton
          type="dislike"
          selected={answer === "dislike"}
          onPress={() => setAnswer("dislike")}
        />
      </Stack.Row>
    </Stack>
  )
}
