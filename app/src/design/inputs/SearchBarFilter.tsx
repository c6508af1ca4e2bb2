/*
 * Puts a search field beside a filter button with a count, and opens the filter sheet from it. The
 * one state kept here is whether the sheet is open. Search props pass through to `SearchBar` and
 * filter props to `FiltersModal`, so the text and the selection stay with the caller.
 */
import { type ComponentProps, useState } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { IconButton } from "../IconButton"
import { Stack } from "../Stack"
import { Text } from "../Text"
import { type FilterProps, FiltersModal } from "./FiltersModal"
import { SearchBar } from "./SearchBar"

/**
 * The highest count written out in the small badge: 9 shows as "9" and 10 as "9+".
 */
const MOST_SHOWN = 9

interface FilterButtonProps {
  /**
   * Zero or no count hides the badge.
   */
  selectedFilterCount?: number
  /** What the filters are about, for screen readers. */
  label: string
  onPress: () => void
}

/**
 * The badge is hidden from screen readers because the button's label already ends with the count,
 * and in full: 12 shows as "9+" but is read as 12. It also lets touches through, so a press on it
 * still reaches the button.
 */
const FilterButton = ({ selectedFilterCount = 0, label, onPress }: FilterButtonProps) => (
  <Stack>
    <IconButton
      testID="filterButton"
      name="filter_list"
      variant="ghost"
      size="lm"
      aria-label={selectedFilterCount ? `${label}, ${selectedFilterCount}` : label}
      onPress={onPress}
    />
    {selectedFilterCount > 0 && (
      <Stack.Absolute
        top={0}
        right={0}
        width={20}
        height={20}
        radius="round"
        color="accentSecondary"
        accent="mandarin"
        align="center"
        justify="center"
        pointerEvents="none"
        aria-hidden
      >
        <Text font="bodyXs">
          {selectedFilterCount > MOST_SHOWN ? `${MOST_SHOWN}+` : selectedFilterCount}
        </Text>
      </Stack.Absolute>
    )}
  </Stack>
)

type SearchBarFilterProps = Omit<ComponentProps<typeof SearchBar>, "style"> & {
  /**
   * Shown as given; it isn't counted from `filterProps`, so the caller must keep the two in step.
   */
  selectedFilterCount?: number
  filterProps: FilterProps
  /**
   * Applies to the whole row, which is why the search field's own `style` is left out.
   */
  style?: StyleProp<ViewStyle>
}

/** A search field, and beside it the button that opens the filters. */
export const SearchBarFilter = ({
  selectedFilterCount,
  filterProps,
  style,
  ...search
}: SearchBarFilterProps) => {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  // The titles of all groups in one text: "Articles" and "Recipes" become "Articles, Recipes" in
  // the button's label.
  const subjects = Object.values(filterProps.categoryLabelsMap).join(", ")
  // The default placeholder stands before `search`, so the caller can replace it.
  return (
    <Stack.Row align="center" gap={8} style={style}>
      <Stack grow>
        <SearchBar placeholder={t("SEARCH.SEARCH_PLACEHOLDER")} {...search} />
      </Stack>
      <FilterButton
        selectedFilterCount={selectedFilterCount}
        label={t("SEARCH.FILTER", { type: subjects })}
        onPress={() => setIsOpen(true)}
      />
      <FiltersModal {...filterProps} isVisible={isOpen} onClose={() => setIsOpen(false)} />
    </Stack.Row>
  )
}
