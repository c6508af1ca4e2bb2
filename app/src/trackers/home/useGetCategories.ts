/*
 * Looks up content categories by slug and turns them into tiles with a title, a picture and a
 * press handler that opens the filter screen. The result is memoized, so callers should pass the
 * same array of slugs between renders.
 */
import { useMemo } from "react"

import { useOrderedCategories } from "@/api/content/categories"
import type { ImageSource } from "@/design/Image"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

export type CategoryTile = { title: string; image: ImageSource; onPress: () => void }

/** Tiles that open the content of the categories with these slugs, in the same order. */
export const useGetCategories = (slugs: readonly string[]): CategoryTile[] => {
  const categories = useOrderedCategories()
  return useMemo(
    () =>
      slugs.flatMap(slug => {
        // Slugs without a category are skipped, so the list is empty until the categories are
        // there.
        const category = categories?.find(candidate => candidate.slug === slug)
        if (!category) return []
        return {
          title: category.shortName || category.name,
          image: category.exploreIllustration?.url,
          onPress: () =>
            navigate(COMMON_SCREEN_STACK.FILTER_SCREEN, { type: "category", filter: category }),
        }
      }),
    [slugs, categories],
  )
}
