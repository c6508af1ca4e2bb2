import { Animated, type ScrollViewProps, StyleSheet } from "react-native"
import { useMarginBottom } from "@/design/ScreenFrame"
import { type ScrollSharedValues, useScrollHandler } from "./scrollSharedValues"

export type TabScrollViewProps = ScrollViewProps & {
  /** This page is the active one. */
  activeTab: boolean
  scrollSharedValues: ScrollSharedValues
}

/** The scrolling body of a page that folds the shared header. */
const TabScrollView = ({
  activeTab,
  scrollSharedValues,
  contentContainerStyle,
  ...props
}: TabScrollViewProps) => (
  <Animated.ScrollView
    onScroll={useScrollHandler(activeTab, scrollSharedValues)}
    scrollEventThrottle={16}
    style={styles.page}
    bounces={false}
    overScrollMode="never"
    contentContainerStyle={[
      styles.content,
      { paddingBottom: useMarginBottom() + 16 },
      contentContainerStyle,
    ]}
    {...props}
  />
)

const styles = StyleSheet.create({ page: { height: "100%" }, content: { flexGrow: 1 } })

export default TabScrollView
