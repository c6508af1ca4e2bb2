/*
 * Maps a tool, or a thing tracked by it, to a small tile with a pictogram and a translated name.
 * `ToolSuggestion` looks up the tile and reports presses, and `ToolSuggestionUI` draws it. An
 * instance without a tile of its own falls back to the one of its tool, and an unknown tool shows
 * nothing.
 */
import type { ComponentProps } from "react"
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"

/** A tool, or one of the things it tracks. */
export interface ToolInstance {
  /**
   * The first part of a key in `TILES`, such as "child-growth".
   */
  type: string
  /**
   * Joined to the type with a hyphen: "weight" makes "child-growth-weight".
   */
  subType?: string
}

/**
 * The name is a translation key, since the table is built once, outside any component that could
 * translate it.
 */
type Tile = readonly [pictogram: PictogramName, nameKey: string]

const WIDGETS = "TOOLS.HOME.WIDGETS"

/** The tiles, by tool or by tool and tracked thing. */
const TILES: Record<string, Tile | undefined> = {
  "child-feed": ["BabyBottle", `${WIDGETS}.MEAL.TITLE`],
  "child-sleep": ["Bed", `${WIDGETS}.SLEEP.TITLE`],
  "child-diaper": ["Diaper", `${WIDGETS}.DIAPER.TITLE`],
  "child-growth": ["Graph", `${WIDGETS}.GROWTH.TITLE`],
  "child-growth-weight": ["Graph", `${WIDGETS}.GROWTH.NAV.WEIGHT`],
  "child-growth-height": ["Graph", `${WIDGETS}.GROWTH.NAV.HEIGHT`],
  "child-growth-cranial": ["Graph", `${WIDGETS}.GROWTH.NAV.CRANIAL`],
  "child-diversification": ["Food", `${WIDGETS}.FOOD_DIVERSIFICATION.TITLE`],
  "child-calendar": ["Calendar", "CHILD_CALENDAR.NAME_SHORT"],
  "child-calendar-appointments": ["Calendar", "CHILD_CALENDAR.FEATURES.APPOINTMENTS"],
  "child-calendar-symptoms": ["Target", "CHILD_CALENDAR.FEATURES.SYMPTOMS"],
  "user-calendar": ["Calendar", "PREGNANCY_CALENDAR.NAME_SHORT"],
  "user-calendar-appointments": ["Calendar", "PREGNANCY_CALENDAR.FEATURES.APPOINTMENTS"],
  "user-calendar-symptoms": ["Target", "PREGNANCY_CALENDAR.FEATURES.SYMPTOMS"],
  "user-fertility": ["Calendar", `${WIDGETS}.FERTILITY.TITLE`],
  "user-fertility-cycle": ["Calendar", `${WIDGETS}.FERTILITY.FEATURES.CYCLE`],
  "user-fertility-symptoms": ["Target", `${WIDGETS}.FERTILITY.FEATURES.SYMPTOMS`],
  "user-fertility-onboarding": ["Calendar", `${WIDGETS}.FERTILITY.FEATURES.CYCLE`],
  "user-belly-images": ["Belly", "BELLY.NAME"],
  "user-contraction": ["Lightning", `${WIDGETS}.CONTRACTION.TITLE`],
  "user-weight": ["Graph", `${WIDGETS}.MY_WEIGHT.TITLE`],
}

/**
 * `accent` is left out because the tile defines its own and passes it on as `accentScope`.
 */
type CardProps = Omit<ComponentProps<typeof Card>, "children" | "accent">

type ToolSuggestionUIProps = CardProps & {
  pictogram: PictogramName
  name: string
  accent?: AccentName
}

/**
 * Used for the height as well, so the tile is square. Longer names shrink to stay on one line.
 */
const WIDTH = 64

/** A small tile with a pictogram and a name. */
export const ToolSuggestionUI = ({ pictogram, name, accent, ...props }: ToolSuggestionUIProps) => (
  <Card
    width={WIDTH}
    height={WIDTH}
    radius="md"
    borderWidth={2}
    borderColor="primaryInverse"
    accentScope={accent}
    aria-label={name}
    {...props}
  >
    <Stack grow color="accentTertiary" align="center" justify="center">
      <Pictogram name={pictogram} />
    </Stack>
    <Stack paddingVertical={4} paddingHorizontal={2}>
      <Text font="bodyXsBold" align="center" numberOfLines={1} adjustsFontSizeToFit>
        {name}
      </Text>
    </Stack>
  </Card>
)

// Exposed on the component, so that a layout can reckon with the width without measuring a tile.
ToolSuggestionUI.width = WIDTH

type ToolSuggestionProps = CardProps & {
  instance: ToolInstance
  accent?: AccentName
  /**
   * Gets the instance that the tile really stands for, which may lack the `subType` that was
   * passed in.
   */
  onToolPress: (instance: ToolInstance) => void
}

/** A tile that offers a tool. The caller decides what a press opens. */
export const ToolSuggestion = ({ instance, onToolPress, ...props }: ToolSuggestionProps) => {
  const { t } = useTranslation()
  const { type, subType } = instance
  // Kept apart from the fallback, because the press handler needs to know which of the two was
  // found.
  const own = subType ? TILES[`${type}-${subType}`] : undefined
  // For "child-sleep" with an unlisted `subType`, this takes the tile of "child-sleep", and a
  // press then reports the type alone.
  const tile = own ?? TILES[type]
  // A type missing from the table is skipped, so a list may contain tools that have no tile here.
  if (!tile) return null
  const [pictogram, nameKey] = tile
  return (
    <ToolSuggestionUI
      {...props}
      pictogram={pictogram}
      name={t(nameKey)}
      onPress={() => onToolPress(own ? { type, subType } : { type })}
    />
  )
}

// Makes a key for lists: "child-sleep" alone gives "child-sleep-default". It isn't a key of
// `TILES`, and it keeps an unlisted `subType`, so two instances that share a fallback tile still
// differ.
ToolSuggestion.makeKey = ({ type, subType = "default" }: ToolInstance) => `${type}-${subType}`
