import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { Fade } from "@/design/Fade"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"
import { separateBox } from "@/platform/media/separateBox"
import { Path, Svg } from "@/platform/media/svg"

import { CORNER_RADIUS, HANDLE_HEIGHT } from "./splitSizes"
import type { Split } from "./useSplit"

const STRIP_HEIGHT = HANDLE_HEIGHT + CORNER_RADIUS
/** In points. Below this height of the lower page its handle disappears with it. */
const CLOSING_HEIGHT = 8

/** A little darker than the two pages, so that it parts them without splitting the screen. */
const GROOVE = colorTokens.accent.neutral.tertiary
const corner = `M0 0v${CORNER_RADIUS}h${CORNER_RADIUS}a${CORNER_RADIUS} ${CORNER_RADIUS} 0 0 1-${CORNER_RADIUS}-${CORNER_RADIUS}z`

/** Rounds the lower corners of the page above the strip. */
const Corner = ({ isRight }: { isRight?: boolean }) => (
  <Svg width={CORNER_RADIUS} height={CORNER_RADIUS} style={isRight && styles.mirrored}>
    <Path d={corner} fill={GROOVE} />
  </Svg>
)

/** Browsers send the keys. */
const moveByKey =
  ({ openTo, closeBottom }: Split) =>
  (event: { key: string; preventDefault: () => void }) => {
    if (!["ArrowUp", "ArrowDown", "Enter", " "].includes(event.key)) return
    event.preventDefault()
    if (event.key === "ArrowUp") openTo("100%")
    else closeBottom()
  }

const Handle = ({ split, isHidden }: { split: Split; isHidden: boolean }) => {
  const { t } = useTranslation()
  const translateY = split.bottomHeight.interpolate({
    inputRange: [0, CLOSING_HEIGHT],
    outputRange: [STRIP_HEIGHT, 0],
    extrapolate: "clamp",
  })
  return (
    <Animated.View
      {...split.panHandlers}
      testID="splitHandle"
      accessible
      role="button"
      aria-hidden={isHidden}
      tabIndex={isHidden ? -1 : 0}
      aria-label={t("TOOLS.COMPONENTS.SPLIT_CALENDAR.OPEN")}
      onAccessibilityTap={split.closeBottom}
      {...{ onKeyDown: moveByKey(split) }}
      style={[styles.strip, { transform: [{ translateY }] }]}
    >
      <View style={styles.corners}>
        <Corner />
        <Corner isRight />
      </View>
      <View style={styles.handle}>
        <View style={styles.bar} />
      </View>
    </Animated.View>
  )
}

interface SplitPageProps {
  split: Split
  top: ReactNode
  /** Rendered at full height. Only the part that fits the page is visible. */
  bottom: ReactNode
}

/**
 * Two pages, of which the lower one slides over the upper one. Neither is laid out again while the
 * handle moves.
 */
export const SplitPage = ({ split, top, bottom }: SplitPageProps) => {
  const { t } = useTranslation()
  const insets = useSafeAreaInsets()
  const { height, bottomHeight, restingHeight, isClosed, closeBottom } = split
  const isCovered = restingHeight === height
  return (
    <View style={styles.container}>
      <View
        style={StyleSheet.absoluteFill}
        aria-hidden={isCovered}
        importantForAccessibility={isCovered ? "no-hide-descendants" : "auto"}
      >
        {top}
      </View>
      <Animated.View
        style={[
          styles.rising,
          { height, transform: [{ translateY: Animated.subtract(height, bottomHeight) }] },
        ]}
      >
        {/* A page that is out of sight can't be reached by the keyboard either. */}
        <Stack grow display={isClosed ? "none" : "flex"}>
          <Handle split={split} isHidden={isCovered} />
          <Stack grow color="secondary" overflow="hidden" style={!isCovered && styles.roundedTop}>
            {bottom}
          </Stack>
        </Stack>
      </Animated.View>
      <Fade isVisible={isCovered} style={[styles.openTop, { top: insets.top + 8 }]}>
        <Button
          label={t("TOOLS.COMPONENTS.SPLIT_CALENDAR.OPEN")}
          leftIcon={{ name: "arrow_downward" }}
          onPress={closeBottom}
        />
      </Fade>
    </View>
  )
}

const styles = StyleSheet.create({
  // Keeps focus from scrolling to what lies below the screen, which merely hiding it wouldn't.
  container: { flex: 1, ...separateBox, backgroundColor: colorTokens.surface.secondary },
  rising: { position: "absolute", left: 0, right: 0, top: 0, backgroundColor: GROOVE },
  roundedTop: { borderTopLeftRadius: CORNER_RADIUS, borderTopRightRadius: CORNER_RADIUS },
  strip: { position: "absolute", left: 0, right: 0, top: -STRIP_HEIGHT, height: STRIP_HEIGHT },
  corners: { flexDirection: "row", justifyContent: "space-between", height: CORNER_RADIUS },
  mirrored: { transform: [{ scaleX: -1 }] },
  handle: {
    height: HANDLE_HEIGHT,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: GROOVE,
  },
  bar: {
    width: 80,
    height: 4,
    borderRadius: 2,
    backgroundColor: colorTokens.surface.primaryInverse,
  },
  openTop: { position: "absolute", alignSelf: "center" },
})
