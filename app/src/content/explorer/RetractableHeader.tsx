/*
 * Draws a header that lies over a scrolling list and slides up by the height of its first row when
 * the user scrolls down. A listener on `scrollY` has `isRetracting` compare each offset with the
 * one before, and a new verdict starts a timing of `progress` between 0 (shown) and 1 (gone). The
 * slide of the whole header and the fading and shrinking of its nav bar are interpolated from that
 * one value, so they stay in step. The first row has to be measured before there is a distance to
 * slide.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, Easing, type LayoutChangeEvent, StyleSheet, type TextInput } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { SearchBar } from "@/design/inputs/SearchBar"
import { LinearGradient } from "@/design/LinearGradient"
import { Stack } from "@/design/Stack"
import { borderRadius, colorTokens } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

import { isRetracting, type ScrollPlace } from "./retraction"
import { type ExploreTabId, TabBarExplorer, useIsTabBarHidden } from "./TabBarExplorer"

const BACKGROUND = [
  { offset: "0%", stopColor: colorTokens.accent.mandarin.tertiary, stopOpacity: "1" },
  { offset: "100%", stopColor: colorTokens.surface.secondary, stopOpacity: "1" },
]

export interface NavBarExplorerProps {
  title: string
  showBackButton?: boolean
  onBackPress?: () => void
  RightComponent?: ReactNode
  rightWidth?: number
}

export type SearchBarExplorerProps = Parameters<typeof SearchBar>[0]

export interface RetractableHeaderHandle {
  /** Takes the focus from the search field. */
  blur: () => void
}

interface RetractableHeaderProps {
  scrollY: Animated.Value
  /** Heights of the list under the header: how much of it shows, and all of it. */
  listSize: { current: { visible: number; content: number } }
  navBar: NavBarExplorerProps
  searchBar?: SearchBarExplorerProps
  selectedTabId: ExploreTabId
  onTabPress: (id: ExploreTabId) => void
  hideOnSingleTab?: boolean
  onLayout: (event: LayoutChangeEvent) => void
  onNavBarLayout: (event: LayoutChangeEvent) => void
  ref?: Ref<RetractableHeaderHandle>
}

/** Floats over a list. Its first row leaves on a quick way down and returns on the way up. */
export const RetractableHeader = ({
  scrollY,
  listSize,
  navBar: { showBackButton = false, ...navBar },
  searchBar,
  selectedTabId,
  onTabPress,
  hideOnSingleTab,
  onLayout,
  onNavBarLayout,
  ref,
}: RetractableHeaderProps) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const [navBarHeight, setNavBarHeight] = useState(0)
  const progress = useAnimatedValue(0)
  const input = useRef<TextInput>(null)
  /** Without its first row nothing would be left of it, not even the way back. */
  const isOneRow = useIsTabBarHidden(hideOnSingleTab) && !searchBar

  // Kept in state so that it stays the same function from render to render; a new one each time
  // would run the effect below again and lose its `last` and `isHidden`.
  const [retract] = useState(() => (toValue: 0 | 1) => {
    Animated.timing(progress, {
      toValue,
      duration: 400,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    }).start()
  })

  useEffect(() => {
    if (isOneRow) return
    // These two live as long as the listener and stay out of React state, so a scroll event alone
    // causes no render.
    let last: ScrollPlace
    let isHidden = false
    const listener = scrollY.addListener(({ value }) => {
      // Read at each event, as the sizes can change without a render. With 600 visible of 2000,
      // offsets from 0 to 1400 are places, while -20 and 1430 become undefined, so that the bounce
      // back from an end isn't taken for a turn.
      const { visible, content } = listSize.current
      const next = value < 0 || value + visible > content ? undefined : value
      // At the top of a list the whole header stands there, however it was reached.
      const shouldHide = value <= 0 ? false : isRetracting(last, next)
      // Set before the early return, as the next event is compared with this one even when nothing
      // moves. A slow scroll from 100 to 103 to 106 therefore never adds up to a jump.
      last = next
      // From 100 to 110 the header leaves; from 110 to 125 the verdict is the same, and the
      // running animation isn't started anew.
      if (shouldHide === undefined || shouldHide === isHidden) return
      isHidden = shouldHide
      retract(isHidden ? 1 : 0)
    })
    return () => scrollY.removeListener(listener)
  }, [scrollY, listSize, retract, isOneRow])

  // The field is looked up at the time of the call, so without a search bar `blur` does nothing.
  useImperativeHandle(ref, () => ({ blur: () => input.current?.blur() }))

  // With a first row 56 high, `during(0, -56)` stands at -28 when `progress` is 0.5.
  const during = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] })

  return (
    <Animated.View
      onLayout={onLayout}
      style={[styles.header, { transform: [{ translateY: during(0, -navBarHeight) }] }]}
    >
      <LinearGradient config={BACKGROUND} style={StyleSheet.absoluteFill} />
      <Stack gap={16} paddingTop={top + 12} paddingHorizontal={16} paddingBottom={16}>
        <Animated.View
          onLayout={event => {
            const { height } = event.nativeEvent.layout
            // A height of 0 would leave no distance to slide, so the last real one is kept;
            // `onNavBarLayout` still hears of it.
            if (height > 0) setNavBarHeight(height)
            onNavBarLayout(event)
          }}
          style={{ opacity: during(1, 0), transform: [{ scale: during(1, 0.9) }] }}
        >
          <NavBar {...navBar} noIcon={!showBackButton} />
        </Animated.View>
        {searchBar && (
          <SearchBar placeholder={t("EXPLORER.SEARCH_PLACEHOLDER")} {...searchBar} ref={input} />
        )}
        <TabBarExplorer
          selectedTabId={selectedTabId}
          onTabPress={onTabPress}
          hideOnSingleTab={hideOnSingleTab}
        />
      </Stack>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  header: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    overflow: "hidden",
    borderBottomLeftRadius: borderRadius.xl,
    borderBottomRightRadius: borderRadius.xl,
  },
})
