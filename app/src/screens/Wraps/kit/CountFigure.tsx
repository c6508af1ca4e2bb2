/*
 * Stacks three layers in the square that `FreeSquare` measures: the drawing, the figure in its
 * middle and the label near the lower right. Nothing is drawn until the size is known; the drawing
 * then gets the whole of it and the figure's text half, so they scale together. The figure and the
 * label have animated views of their own, so a slide can move them separately.
 */
import type { ReactNode } from "react"
import { StyleSheet, View, type ViewStyle } from "react-native"
import Animated, { type AnimatedStyle } from "react-native-reanimated"

import type { ContentColor } from "@/design/colors"
import { DEVICE_CONSTANTS, fontTokens } from "@/design/tokens"

import { FreeSquare } from "./FreeSquare"
import { SLIDE_MARGIN } from "./slideSizes"
import { TextScale } from "./TextScale"

interface CountFigureProps {
  /**
   * Text that is ready to show; no number is formatted here.
   */
  figure: string
  color?: ContentColor
  figureStyle?: AnimatedStyle<ViewStyle>
  /** Shown below the figure. */
  label: ReactNode
  labelStyle?: AnimatedStyle<ViewStyle>
  /** Renders the drawing behind the figure at the available size. */
  children: (size: number) => ReactNode
}

/**
 * The window's width less both slide margins. Free space that is lower or narrower makes the
 * square smaller.
 */
const LARGEST = DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * SLIDE_MARGIN

/** A number on a drawing that fills the rest of a slide. */
export const CountFigure = ({
  figure,
  color = "primaryInverse",
  figureStyle,
  label,
  labelStyle,
  children,
}: CountFigureProps) => (
  <FreeSquare largest={LARGEST}>
    {size => (
      <>
        <View aria-hidden style={StyleSheet.absoluteFill}>
          {children(size)}
        </View>
        <View style={[StyleSheet.absoluteFill, styles.centered]}>
          <Animated.View style={figureStyle}>
            <TextScale width={size / 2} color={color} style={styles.figure}>
              {figure}
            </TextScale>
          </Animated.View>
        </View>
        <Animated.View style={[styles.label, labelStyle]}>{label}</Animated.View>
      </>
    )}
  </FreeSquare>
)

/**
 * In a square of 300 points the label sits 42 from the bottom and 24 from the right.
 */
const styles = StyleSheet.create({
  centered: { alignItems: "center", justifyContent: "center" },
  figure: { fontFamily: fontTokens.displayBody.fontFamily },
  label: { position: "absolute", bottom: "14%", right: "8%" },
})
