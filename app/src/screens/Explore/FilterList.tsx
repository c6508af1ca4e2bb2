/*
 * Lays out tiles in two columns. `TileGrid` only draws what it is given; `FilterList` turns themes
 * or ages into tiles and adds a button that shows or hides the ones not selected.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { FilterCard, type FilterCardProps } from "@/trackers/home/FilterCard"

const GAP = 8
/**
 * The 32 is the grid's padding of 16 on both sides. On a screen 390 wide, a card gets (390 - 32 -
 * 8) / 2 = 175, so two cards and the gap fill the row exactly.
 */
const CARD_WIDTH = (DEVICE_CONSTANTS.SCREEN_WIDTH - 32 - GAP) / 2

type Tile = Pick<FilterCardProps, "title" | "image"> & { key: string; onPress: () => void }

interface TileGridProps {
  variant: FilterCardProps["variant"]
  tiles: Tile[]
}

/** Tiles two by two. */
export const TileGrid = ({ variant, tiles }: TileGridProps) => (
  <Stack.Row wrap gap={GAP} paddingHorizontal={16}>
    {tiles.map(({ key, ...tile }) => (
      <FilterCard key={key} {...tile} variant={variant} width={CARD_WIDTH} />
    ))}
  </Stack.Row>
)

/** A theme or an age of the library, as the explore tab offers it. */
export interface FilterRecord {
  id: number
  name: string
  /**
   * Preferred as the title of the tile; when empty or missing, `name` is used.
   */
  shortName?: string | null
  slug?: string
  exploreIllustration?: { url?: string | null }
  /** Shown before the user asks for more. */
  selected?: boolean
}

interface FilterListProps {
  type: "category" | "ageLevel"
  data: readonly FilterRecord[]
  /** Hides all but the selected ones until they are asked for. */
  withMore?: boolean
  onFilterPress: (type: "category" | "ageLevel", filter: FilterRecord) => void
}

export const FilterList = ({ type, data, withMore = true, onFilterPress }: FilterListProps) => {
  const { t } = useTranslation()
  const [isExpanded, setIsExpanded] = useState(false)
  // Of a selected and an unselected filter, the first shows at once and the second after a press
  // on the button. With `withMore` false both show from the start. If none is selected, the grid
  // starts empty above the button.
  const shown = data.filter(({ selected }) => selected || isExpanded || !withMore)
  return (
    <Stack gap={8} marginBottom={16}>
      <TileGrid
        variant={type}
        tiles={shown.map(filter => ({
          key: String(filter.id),
          title: filter.shortName || filter.name,
          image: filter.exploreIllustration?.url,
          onPress: () => onFilterPress(type, filter),
        }))}
      />
      {withMore && data.some(({ selected }) => !selected) && (
        <Button
          variant="ghost"
          label={t(isExpanded ? "COMMON.SEE.LESS" : "COMMON.SEE.MORE")}
          aria-expanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        />
      )}
    </Stack>
  )
}
