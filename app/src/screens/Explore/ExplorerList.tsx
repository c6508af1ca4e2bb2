/*
 * Shows sections of ready-made elements in one animated list. The elements are the rows
 * themselves, and their `key` becomes the list's key, so rows without one would all share the text
 * "null". A `frame` ties the list to the header above it through a ref, scroll props and top
 * padding; without it the list stands alone.
 */
import type { ReactElement } from "react"
import { Animated, type SectionListProps, StyleSheet } from "react-native"

import type { ExplorerListProps as FrameProps } from "@/content/explorer/ContentTabsExplorer"
import { SectionHeaderExplorer } from "@/content/explorer/SectionHeaderExplorer"
import { useMarginBottom } from "@/design/ScreenFrame"

export interface ExplorerSection {
  key: string
  /**
   * Without a title the section has no heading at all, and its subtitle isn't shown either.
   */
  title?: string
  subtitle?: string
  /** The rows, each with a key of its own. */
  data: ReactElement[]
}

interface ExplorerListProps
  extends Pick<
    SectionListProps<ReactElement, ExplorerSection>,
    "ListEmptyComponent" | "ListHeaderComponent"
  > {
  sections: ExplorerSection[]
  /**
   * The values that the header above the list follows; a floating header also needs its heights.
   */
  frame?: Partial<FrameProps>
  /**
   * Called when the end comes within half the visible length of the list.
   */
  onEndReached?: () => void
}

const SPACE = 16

/** Sections of very different content, one below the other. */
export const ExplorerList = ({ sections, frame, onEndReached, ...props }: ExplorerListProps) => {
  const marginBottom = useMarginBottom(24)
  // `scrollY` is taken out only to keep it from reaching the list as a prop. What remains in
  // `scrolling` is spread after `props` and wins over it.
  const { listRef, scrollY: _, heights, ...scrolling } = frame ?? {}
  return (
    <Animated.SectionList
      {...props}
      {...scrolling}
      ref={listRef}
      testID="explorerList"
      sections={sections}
      keyExtractor={(row: ReactElement) => String(row.key)}
      renderItem={({ item }: { item: ReactElement }) => item}
      renderSectionHeader={({ section: { title, subtitle } }) =>
        title ? (
          <SectionHeaderExplorer
            title={title}
            subtitles={subtitle}
            withPadding
            style={styles.heading}
          />
        ) : null
      }
      stickySectionHeadersEnabled={false}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={{
        flexGrow: 1,
        paddingTop: heights?.container,
        paddingBottom: marginBottom,
      }}
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  heading: { marginTop: SPACE, marginBottom: SPACE },
})
