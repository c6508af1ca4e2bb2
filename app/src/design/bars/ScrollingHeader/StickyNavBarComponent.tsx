/*
 * Draws a bar over the top of a scrolling page that turns from clear to nearly opaque as the page
 * moves. The scroll offset is mapped once to a progress from 0 to 1, and the bar's background, the
 * discs behind the buttons, the icon colours and the title's shift all derive from it. Only the
 * choice of the status bar needs a render, so that alone goes through React state. The bar
 * measures its own height, and the scroll range depends on that measurement.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Icon, type IconProps } from "@/design/Icon/Icon"
import { hitSlop } from "@/design/IconButton"
import { Pressable } from "@/design/Pressable"
import { useGoBack } from "@/design/ScreenFrame"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { LightStatusBar } from "../LightStatusBar"

type BarIcon = Omit<IconProps, "onPress"> & { onPress?: () => void }
type Progress = Animated.AnimatedInterpolation<number>

type StickyNavBarComponentProps = {
  title: string
  icons: { left?: BarIcon; right?: BarIcon }
  animatedScrollY?: Animated.Value
  /** The scroll offsets between which the bar turns from clear to opaque. */
  outputRange?: [number, number]
}

const { surface, primitives } = colorTokens
/**
 * White with an alpha suffix rather than "transparent", which is transparent black and would tint
 * the fade to white with grey.
 */
const CLEAR = `${primitives.white}${primitives.opacity[0]}`
/**
 * One shared value for pages that pass none: a new one for each render would make the effect below
 * subscribe again each time.
 */
const NO_SCROLL = new Animated.Value(0)

/** Whether the page has scrolled beyond a limit. */
const useIsBeyond = (scrollY: Animated.Value, limit: number) => {
  const [isBeyond, setIsBeyond] = useState(false)
  // Scroll events arrive often, but the state changes only when the limit is crossed. Until the
  // first event after mounting it stays false, whatever the offset is.
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setIsBeyond(value > limit))
    return () => scrollY.removeListener(listener)
  }, [scrollY, limit])
  return isBeyond
}

const BarButton = ({ icon, progress }: { icon?: BarIcon; progress: Progress }) => {
  const { t } = useTranslation()
  const goBack = useGoBack()
  // An empty box of the same size keeps the title centred when one side has no icon.
  if (!icon) return <View style={styles.button} />
  const { onPress, accessibilityLabel, ...iconProps } = icon
  const backgroundColor = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [surface.subtleInverse, CLEAR],
  })
  return (
    <Animated.View style={[styles.button, { backgroundColor }]}>
      <Pressable
        feedback="opacity"
        hitSlop={hitSlop.small}
        accessibilityLabel={accessibilityLabel ?? (onPress ? undefined : t("COMMON.BACK"))}
        onPress={onPress ?? goBack}
        style={styles.press}
      >
        <Icon {...iconProps} colorInterpolationFraction={progress} />
      </Pressable>
    </Animated.View>
  )
}

/** Clear over a picture at the top of the page, a white bar with the title below it. */
export const StickyNavBarComponent = ({
  title,
  icons,
  animatedScrollY = NO_SCROLL,
  outputRange = [0, 128],
}: StickyNavBarComponentProps) => {
  const { top } = useSafeAreaInsets()
  const [height, setHeight] = useState(0)
  // Moves the range up by the bar's height, so that the offsets refer to its lower edge: [300,
  // 400] with a height of 100 becomes 200 to 300. Before the first layout the height is 0 and the
  // range is not shifted.
  const [start, end] = outputRange.map(offset => offset - height)
  // With a height of 100 the title rises by 25 points and fades in between 225 and 325, a little
  // after the background.
  const titleDelay = height / 4
  const isOpaque = useIsBeyond(animatedScrollY, (start + end) / 2)

  const during = (from: number, to: number) =>
    animatedScrollY.interpolate({
      inputRange: [from, to],
      outputRange: [0, 1],
      extrapolate: "clamp",
    })
  const progress = during(start, end)
  const backgroundColor = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [CLEAR, `${surface.primary}${primitives.opacity[85]}`],
  })
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [titleDelay, 0] })

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.bar, { paddingTop: top + 8, backgroundColor }]}
    >
      {icons.left?.color === "primaryInverse" && !isOpaque && <LightStatusBar />}
      <BarButton icon={icons.left} progress={progress} />
      <Animated.View
        style={[
          styles.title,
          { opacity: during(start + titleDelay, end + titleDelay), transform: [{ translateY }] },
        ]}
      >
        <Text font="h3" align="center" numberOfLines={1} role="heading">
          {title}
        </Text>
      </Animated.View>
      <BarButton
        icon={icons.right && { ...icons.right, color: "primaryInverse", secondaryColor: "primary" }}
        progress={progress}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 8,
  },
  button: { width: 32, height: 32, borderRadius: 16 },
  press: { flex: 1, alignItems: "center", justifyContent: "center" },
  title: { flex: 1 },
})
