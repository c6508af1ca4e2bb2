/*
 * Draws the recipe title, the search field and the back button, and folds them together as the
 * list scrolls. All the moving styles are interpolated from the one scrollY value, so they stay in
 * step. The screen passes HEIGHT_VARIATION to the tab bar, and it has to equal the sum of what the
 * styles below give up.
 */
import type { ComponentProps } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet, View } from "react-native"

import { BackButton } from "@/design/bars/BackButton"
import { NavBar } from "@/design/bars/NavBar"
import type { ScrollSharedValues } from "@/design/bars/ScrollableTabBar/scrollSharedValues"
import { SearchBarFilter } from "@/design/inputs/SearchBarFilter"
import { MoreInfo } from "@/design/MoreInfo"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

/** The height that folds away: the title with its margin, and the margins of the search field. */
export const HEIGHT_VARIATION = 24 + 38 + 12 + 16

const openInfo = () => openTool(JOURNALING_STACK.RECIPE_INFO_SCREEN)

interface RecipesHeaderProps {
  search: ComponentProps<typeof SearchBarFilter>
  scrollSharedValues: ScrollSharedValues
}

/** Folds until the back button stands beside the search field. */
export const RecipesHeader = ({ search, scrollSharedValues }: RecipesHeaderProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES" })
  const { scrollY, fullHeight } = scrollSharedValues
  // The folded value belongs to 0 and the shown one to fullHeight, so halfway the title is 19
  // high, between 0 and 38. The 90 of HEIGHT_VARIATION is 24 + 38 from the title, 24 - 12 from the
  // top margin of the search field and 16 from its bottom margin: change them together.
  const fold = (folded: number, shown: number) =>
    scrollY.interpolate({ inputRange: [0, fullHeight], outputRange: [folded, shown] })
  return (
    <View>
      <Animated.View
        style={[styles.title, { marginTop: fold(0, 24), height: fold(0, 38), opacity: fold(0, 1) }]}
      >
        <NavBar
          noIcon
          title={t("TITLE")}
          RightComponent={<MoreInfo aria-label={t("INFO.NAME")} onPress={openInfo} />}
        />
      </Animated.View>
      <Animated.View
        style={{
          marginTop: fold(12, 24),
          marginBottom: fold(0, 16),
          marginLeft: fold(56, 16),
          marginRight: 16,
        }}
      >
        <SearchBarFilter {...search} />
      </Animated.View>
      <Animated.View style={[styles.back, { top: fold(20, 24) }]}>
        <BackButton />
      </Animated.View>
    </View>
  )
}

/**
 * The hidden overflow clips the title while its height shrinks. The back button is positioned
 * absolutely and adds no height; the left padding here and the folded margin of 56 keep room for
 * it.
 */
const styles = StyleSheet.create({
  title: { paddingLeft: 48, paddingRight: 16, overflow: "hidden" },
  back: { position: "absolute", left: 10 },
})
