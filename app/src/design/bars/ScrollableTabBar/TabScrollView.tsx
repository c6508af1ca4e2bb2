import { Animated, type ScrollViewProps, StyleSheet } from "react-native"
import { useMarginBottom } from "@/design/ScreenFrame"
import { type ScrollSharedValues, useScrollHandler } from "./scrollSharedValues"

export type TabScrollViewProps = ScrollViewProps & {
  /** This page is the active one. */
  activeTab: boolean
  scrollSharedValues: ScrollSharedValues
}

/** What a page needs to fold the shared header as it scrolls. */
export const useTabPage = ({
  activeTab,
  scrollSharedValues,
  contentContainerStyle,
}: Pick<TabScrollViewProps, "activeTab" | "scrollSharedValues" | "contentContainerStyle">) => ({
  onScroll: useScrollHandler(activeTab, scrollSharedValues),
  scrollEventThrottle: 16,
  style: styles.page,
  bounces: false,
  overScrollMode: "never" as const,
  contentContainerStyle: [
    styles.content,
    { paddingBottom: useMarginBottom() + 16 },
    contentContainerStyle,
  ],
})

/** The scrolling body of a page that folds the shared header. */
const TabScrollView = ({
  activeTab,
  scrollSharedValues,
  contentContainerStyle,
  ...props
}: TabScrollViewProps) => (
  <Animated.ScrollView
    {...useTabPage({ activeTab, scrollSharedValues, contentContainerStyle })}
    {...props}
  />
)

const styles = StyleSheet.create({ page: { height: "100%" }, content: { flexGrow: 1 } })

export default TabScrollView
