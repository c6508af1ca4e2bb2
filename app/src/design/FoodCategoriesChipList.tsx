/*
 * Shows food categories as chips with one selected. The caller owns the selection: taps and
 * corrections go out through `onSelectCategory` and come back as `selectedCategoryId`. In between,
 * the optional category id is turned into an item id and back, because the chips need a number for
 * every item.
 */
import { useEffect, useMemo } from "react"
import { useTranslation } from "react-i18next"
import { ChipList, type ChipListProps } from "./ChipList"

type FoodCategory = { id: number; name: string }

type FoodCategoriesChipListProps = Pick<
  ChipListProps<{ id: number; label: string }>,
  "style" | "contentContainerStyle" | "isLoading" | "testID"
> & {
  categories: FoodCategory[]
  /** Undefined for all categories. */
  selectedCategoryId?: number
  withAllCategory?: boolean
  onSelectCategory: (categoryId?: number) => void
}

/**
 * No category may have this id, since it stands for having chosen none.
 */
const ALL = -1

const toCategoryId = (itemId: number) => (itemId === ALL ? undefined : itemId)

export const FoodCategoriesChipList = ({
  categories,
  selectedCategoryId,
  withAllCategory = true,
  onSelectCategory,
  ...listProps
}: FoodCategoriesChipListProps) => {
  const { t } = useTranslation()
  const items = useMemo(() => {
    const all = { id: ALL, label: t("FOOD_DIVERSIFICATION.CATEGORIES.ALL") }
    const own = categories.map(({ id, name }) => ({ id, label: name }))
    return withAllCategory ? [all, ...own] : own
  }, [categories, withAllCategory, t])
  const selectedItemId = selectedCategoryId ?? ALL

  // A search can narrow the categories down to others than the chosen one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler is no reason to select
  useEffect(() => {
    // With categories 3 and 5, no chip for all, and 7 or nothing selected, 3 gets chosen; with the
    // chip for all in front, `undefined` is reported instead. An empty list leaves the selection
    // alone.
    if (!items.length || items.some(({ id }) => id === selectedItemId)) return
    onSelectCategory(toCategoryId(items[0].id))
  }, [items, selectedItemId])

  if (!categories.length) return null
  return (
    <ChipList
      {...listProps}
      data={items}
      selectedItemId={selectedItemId}
      onSelectedChange={({ id }) => onSelectCategory(toCategoryId(id))}
    />
  )
}
