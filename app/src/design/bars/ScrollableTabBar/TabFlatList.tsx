import { Animated, type FlatList, type FlatListProps } from "react-native"
import type { ScrollSharedValues } from "./scrollSharedValues"
import { useTabPage } from "./TabScrollView"

/** Its own type would have the items animated, too. */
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
