/*
 * Shows filter tags as chips in a bottom sheet, under a heading for each group. The selection
 * belongs to the caller: a chip press is reported through `onFilterPress` at once, and the new
 * `selectedFilters` come back as props. The confirming button therefore has nothing to submit and
 * just closes the sheet, like the close icon. What is selected in any group also decides which
 * chips can be pressed in the others.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { Button } from "../Button"
import { Chip } from "../bars/ScrollableTabBar/Chip"
import { IconButton } from "../IconButton"
import { BottomSheet } from "../overlays/BottomSheet"
import { Stack } from "../Stack"
import { Text } from "../Text"
import { DEVICE_CONSTANTS } from "../tokens"

export interface FilterTag {
  /**
   * Has to be unique within its group, where it is both the React key and the key of the
   * selection.
   */
  id: number
  name: string
  /** For pregnancies; all others are for children. */
  pregnancy?: boolean
}

export interface FilterTagGroup {
  category: string
  tags: FilterTag[]
}

/** By group, then by the tag's id. */
export type SelectedFilters = Record<string, Record<number, boolean> | undefined>

export interface FilterProps {
  filterTagList: FilterTagGroup[]
  /**
   * A missing group or a missing id counts as not selected.
   */
  selectedFilters: SelectedFilters
  /**
   * Called for selected and unselected tags alike, so the caller has to work out which way to
   * switch.
   */
  onFilterPress: (category: string, tag: FilterTag) => void
  /**
   * Clearing doesn't call `onClose`, so the sheet stays open unless the caller closes it.
   */
  onClearFilterPress: () => void
  /** The title of each group. */
  categoryLabelsMap: Record<string, string>
}

interface FiltersModalProps extends FilterProps {
  isVisible: boolean
  onClose: () => void
}

/** Chooses what a list shows, at once. Filters for pregnancies and for children exclude each other. */
export const FiltersModal = ({
  isVisible,
  onClose,
  filterTagList,
  selectedFilters,
  onFilterPress,
  onClearFilterPress,
  categoryLabelsMap,
}: FiltersModalProps) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  // Affects just the order of the chips: the kind that fits the user comes first in each group,
  // and the other kind stays available below.
  const isPregnant = !!useSelectCurrentPregnancy().id
  const isSelected = (category: string, { id }: FilterTag) => !!selectedFilters[category]?.[id]
  // Collected over all groups, because one selected tag locks the other kind everywhere and not
  // just in its own group.
  const selectedTags = filterTagList.flatMap(({ category, tags }) =>
    tags.filter(tag => isSelected(category, tag)),
  )

  // A chip is disabled as soon as a tag of the other kind is selected. With one pregnancy tag
  // chosen, tags for children are locked until it is deselected, while the chosen chip itself can
  // still be pressed. The double negation makes a missing `pregnancy` equal to `false`. An empty
  // list renders nothing, so it leaves no gap in the group.
  const renderChips = (category: string, tags: FilterTag[]) =>
    tags.length > 0 && (
      <Stack.Row wrap gap={12}>
        {tags.map(tag => (
          <Chip
            key={tag.id}
            label={tag.name}
            isSelected={isSelected(category, tag)}
            disabled={selectedTags.some(({ pregnancy }) => !!pregnancy !== !!tag.pregnancy)}
            onPress={() => onFilterPress(category, tag)}
          />
        ))}
      </Stack.Row>
    )

  // The height is capped so that long lists scroll between the close icon and the buttons: a
  // window of 800 with a top inset of 44 leaves 800 - 44 - 80 = 676. The icon sits 44 above the
  // content and needs its `zIndex` to stay on top.
  return (
    <BottomSheet isVisible={isVisible} onClose={onClose} backgroundColor="secondary">
      <Stack maxHeight={DEVICE_CONSTANTS.WINDOW_HEIGHT - top - 80}>
        <Stack.Absolute top={-44} right={12} style={{ zIndex: 1 }}>
          <IconButton
            name="close"
            variant="ghost"
            aria-label={t("COMMON.CLOSE")}
            onPress={onClose}
          />
        </Stack.Absolute>
        <Stack.Scroll bounces={false} contentContainerStyle={{ padding: 16, gap: 32 }}>
          {filterTagList.map(({ category, tags }) => {
            const ofPregnancy = tags.filter(({ pregnancy }) => pregnancy)
            const ofChildren = tags.filter(({ pregnancy }) => !pregnancy)
            return (
              <Stack key={category} gap={24}>
                <Text font="h2" role="heading">
                  {t("SEARCH.FILTER", { type: categoryLabelsMap[category] })}
                </Text>
                {renderChips(category, isPregnant ? ofPregnancy : ofChildren)}
                {renderChips(category, isPregnant ? ofChildren : ofPregnancy)}
              </Stack>
            )
          })}
        </Stack.Scroll>
        <Stack height={1} color="subtle" />
        <Stack.Row gap={8} padding={16}>
          <Button
            grow
            size="lg"
            variant="ghost"
            label={t("SEARCH.UNSELECT_BUTTON")}
            onPress={onClearFilterPress}
          />
          <Button grow size="lg" label={t("SEARCH.VALIDATE_BUTTON")} onPress={onClose} />
        </Stack.Row>
      </Stack>
    </BottomSheet>
  )
}
