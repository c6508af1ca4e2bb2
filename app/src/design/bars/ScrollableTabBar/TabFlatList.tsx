import { Animated, type FlatList, type FlatListProps } from "react-native"
import type { ScrollSharedValues } from "./scrollSharedValues"
import { useTabPage } from "./TabScrollView"

/** Typed as a plain list: Animated's own type asks for animated items. */
const AnimatedFlatList = Animated.FlatList as unknown as typeof FlatList

type TabFlatListProps<Item> = FlatListProps<Item> & {
  /** This page is the active one. */
  activeTab: boolean
  scrollSharedValues: ScrollSharedValues
}

/** A long list as a page that folds the shared header. */
const TabFlatList = <Item,>({
  activeTab,
  scrollSharedValues,
  contentContainerStyle,
  ...props
}: TabFlatListProps<Item>) => (
  <AnimatedFlatList
    {...useTabPage({ activeTab, scrollSharedValues, contentContainerStyle })}
    {...props}
  />
)

export default TabFlatList
