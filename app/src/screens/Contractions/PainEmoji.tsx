/*
 * Turns a pain label into its face icon and accent colour.
 */
import { Icon } from "@/design/Icon/Icon"

import type { PainLabel } from "./contractionData"

/**
 * Needs an entry for each PainLabel, since the label indexes it directly.
 */
const LOOKS = {
  good: { name: "custom:RateEmojiGood", accent: "sea" },
  neutral: { name: "custom:RateEmojiNeutral", accent: "mandarin" },
  bad: { name: "custom:RateEmojiBad", accent: "danger" },
} as const

export const PainEmoji = ({ label, size }: { label: PainLabel; size: number }) => (
  <Icon {...LOOKS[label]} color="accentPrimaryHeavyContrast" size={size} />
)
