/*
 * Shows a panel that slides in from the bottom edge and can be dragged. `BottomSheet` creates the
 * motion and gives it to `Sheet`, which reports its height to it, attaches its drag handlers and
 * follows its offset. The modal's own animation is off, since the offset does the moving. The
 * modal's requests to close and the screen reader's gesture all go through `closeWithAnimation`
 * instead of calling `onClose` directly.
 */
import type { PropsWithChildren } from "react"
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { parseThemeColor, type SurfaceColor, useAccentColor } from "../colors"
import { borderRadius, DEVICE_CONSTANTS } from "../tokens"
import { Modal, type ModalProps } from "./Modal"
import { OVERDRAG } from "./sheetRules"
import { useSheetMotion } from "./useSheetMotion"

type SheetLook = {
  handleColor?: SurfaceColor
  backgroundColor?: SurfaceColor
  /** Colour of the strip that shows while the sheet is lifted. */
  overDragColor?: SurfaceColor
  showHandle?: boolean
  /**
   * Pads the bottom by the height of the safe area. Turned off, the padding is 0.
   */
  withSafeInsets?: boolean
  /**
   * Applied after the sheet's own styles but before its bottom padding and background, which it
   * therefore can't change. A `transform` in it would replace the one that moves the sheet.
   */
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  /**
   * Called after the sheet has passed its new height to the motion, and again whenever the layout
   * changes.
   */
  onLayout?: (event: LayoutChangeEvent) => void
}

export type BottomSheetProps = PropsWithChildren<SheetLook> &
  Pick<ModalProps, "isVisible" | "accentScope" | "testID"> & {
    /** Called once the sheet has slid away; the owner then hides it. */
    onClose?: () => void
    /**
     * A fraction in spite of its name: the default is 1 / 3, not 33.
     */
    closeThresholdPercentage?: number
    /** Refuses to close and calls `onPreventedClose` instead. */
    preventClose?: boolean
    onPreventedClose?: () => void
  }

/**
 * `motion` is made by the owner, outside the `Sheet`, and so outlives it when its key changes.
 */
type SheetProps = PropsWithChildren<SheetLook> & { motion: ReturnType<typeof useSheetMotion> }

/** A component of its own, as it uses the safe areas and the accent of the modal's window. */
const Sheet = ({
  motion,
  handleColor = "subtle",
  backgroundColor = "primary",
  overDragColor = backgroundColor,
  showHandle = true,
  withSafeInsets = true,
  style,
  contentContainerStyle,
  onLayout,
  children,
}: SheetProps) => {
  const { bottom } = useSafeAreaInsets()
  const accent = useAccentColor()
  // Resolves a colour name among the surface colours, with the accent that is valid inside the
  // modal.
  const fill = (color: SurfaceColor) => ({
    backgroundColor: parseThemeColor({ color, accent, group: "surface" }),
  })

  return (
    <Animated.View
      {...motion.panHandlers}
      onAccessibilityEscape={motion.closeWithAnimation}
      onLayout={event => {
        motion.measure(event.nativeEvent.layout.height)
        onLayout?.(event)
      }}
      style={[
        styles.sheet,
        { transform: [{ translateY: motion.offset }] },
        style,
        { paddingBottom: withSafeInsets ? bottom : 0 },
        fill(backgroundColor),
      ]}
    >
      {showHandle && <View style={[styles.handle, fill(handleColor)]} />}
      <View style={contentContainerStyle}>{children}</View>
      <View style={[styles.overdrag, fill(overDragColor)]} />
    </Animated.View>
  )
}

/**
 * The key of the `Sheet` changes with `isVisible`, so each opening mounts a new one: state within
 * the children starts afresh, and the layout is measured again. Props that aren't named here are
 * the look and pass straight through.
 */
export const BottomSheet = ({
  isVisible,
  accentScope = "lilac",
  testID,
  onClose,
  closeThresholdPercentage = 1 / 3,
  preventClose = false,
  onPreventedClose,
  ...look
}: BottomSheetProps) => {
  const motion = useSheetMotion({
    isVisible,
    onClose,
    closeThresholdPercentage,
    preventClose,
    onPreventedClose,
  })
  return (
    <Modal
      isVisible={isVisible}
      withBackdrop
      animationType="none"
      accentScope={accentScope}
      testID={testID}
      onClose={motion.closeWithAnimation}
    >
      <Sheet key={String(isVisible)} motion={motion} {...look} />
    </Modal>
  )
}

/**
 * The `overdrag` strip hangs just below the sheet, as tall as it is far down. It is out of sight
 * at rest and covers the gap when the sheet is pulled above its place.
 */
const styles = StyleSheet.create({
  sheet: {
    position: "absolute",
    bottom: 0,
    left: 0,
    right: 0,
    maxHeight: DEVICE_CONSTANTS.WINDOW_HEIGHT,
    borderTopLeftRadius: borderRadius.xl,
    borderTopRightRadius: borderRadius.xl,
    // In a browser a drag that selects texts would end at once.
    userSelect: "none",
  },
  handle: {
    alignSelf: "center",
    width: 48,
    height: 4,
    marginVertical: 24,
    borderRadius: borderRadius.round,
  },
  overdrag: { position: "absolute", bottom: -OVERDRAG, left: 0, right: 0, height: OVERDRAG },
})
