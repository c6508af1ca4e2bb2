/*
 * Shows four faces for how a food was liked, either as a question or as a fixed answer. The caller
 * holds the chosen score, and a press only reports the new one. With onFeelingChange the faces
 * form a radio group; without it they are disabled and have no radio role.
 */
import { useTranslation } from "react-i18next"

import type { FoodScore } from "@/api/tastings"
import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { FoodTag } from "./FoodTag"

/** From the worst to the best. */
export const SCORE_FACES: Record<FoodScore, IconName> = {
  disliked: "custom:RateEmojiBad",
  neutral: "custom:RateEmojiNeutralAlt",
  liked: "custom:RateEmojiGood",
  loved: "custom:RateEmojiGreat",
}

/**
 * Text keys keep the order in which they are written, so the faces run from disliked to loved. The
 * cast is needed because Object.keys returns plain strings.
 */
const SCORES = Object.keys(SCORE_FACES) as FoodScore[]

interface FeelingCardProps {
  selectedFeeling?: FoodScore | null
  /** Dims all faces while none is chosen. */
  withUnselectedOpacity?: boolean
  isIntroduced?: boolean
  /**
   * Has an effect only together with isIntroduced, as it picks which tag is shown.
   */
  isAllergic?: boolean
  /** Without it the answer can't be changed. */
  onFeelingChange?: (score: FoodScore) => void
}

/** Asks how the child liked a food, with four faces. */
export const FeelingCard = ({
  selectedFeeling,
  withUnselectedOpacity = false,
  isIntroduced = false,
  isAllergic = false,
  onFeelingChange,
}: FeelingCardProps) => {
  // The faces' labels come from the score in capitals, so liked reads the key LIKED under this
  // prefix.
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.FEELING_CARD" })
  // With liked chosen, the other three are dimmed to 0.25. With nothing chosen, null or undefined,
  // withUnselectedOpacity decides for all four.
  const isDimmed = (score: FoodScore) =>
    selectedFeeling ? score !== selectedFeeling : withUnselectedOpacity
  return (
    <Card gap={16} padding={16}>
      <Stack.Row align="center" gap={8}>
        <Text font="bodyMdBold" grow>
          {t("TITLE")}
        </Text>
        {isIntroduced && <FoodTag type={isAllergic ? "allergic" : "introduced"} />}
      </Stack.Row>
      <Stack.Row justify="space-between" role={onFeelingChange && "radiogroup"}>
        {SCORES.map(score => (
          <Pressable
            key={score}
            disabled={!onFeelingChange}
            onPress={() => onFeelingChange?.(score)}
            role={onFeelingChange && "radio"}
            aria-checked={score === selectedFeeling}
            align="center"
            gap={4}
            hitSlop={8}
            style={{ flex: 1, opacity: isDimmed(score) ? 0.25 : 1 }}
          >
            <Icon name={SCORE_FACES[score]} size={40} />
            <Text font="bodySm" align="center">
              {t(score.toUpperCase())}
            </Text>
          </Pressable>
        ))}
      </Stack.Row>
    </Card>
  )
}
