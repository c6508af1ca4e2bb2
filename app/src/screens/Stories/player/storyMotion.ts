import type { ViewStyle } from "react-native"
import { Extrapolation, interpolate } from "react-native-reanimated"

import { borderRadius, DEVICE_CONSTANTS } from "@/design/tokens"

const { WINDOW_WIDTH: WIDTH, IS_IOS } = DEVICE_CONSTANTS

/** In degrees. At 90 a page disappears on iOS, but Android draws it wrongly. */
const ANGLE = IS_IOS ? 90 : 81

type Transform = Extract<NonNullable<ViewStyle["transform"]>, readonly unknown[]>[number]
interface Anchor {
  x: number
  y: number
}

/** Rotates around a point, given in shares of the size, as transforms rotate around the centre. */
export const withAndroidTransformOrigin = (
  transform: readonly Transform[],
  anchorPoint: Anchor = { x: 0.5, y: 0.5 },
  size: { width?: number; height?: number } = {},
) => {
  "worklet"
  let moved = [...transform]
  if (anchorPoint.x !== 0.5 && size.width) {
    const translateX = size.width * (anchorPoint.x - 0.5)
    moved = [{ translateX }, ...moved, { translateX: -translateX }]
  }
  if (anchorPoint.y !== 0.5 && size.height) {
    const translateY = size.height * (anchorPoint.y - 0.5)
    moved = [{ translateY }, ...moved, { translateY: -translateY }]
  }
  return moved
}

/** Rotates neighbouring stories like two faces of a cube. */
export const getTurnedPage = (offsetX: number, index: number) => {
  "worklet"
  const range = [(index - 1) * WIDTH, (index + 1) * WIDTH]
  const turn = interpolate(offsetX, range, [ANGLE, -ANGLE], Extrapolation.CLAMP)
  const transform = withAndroidTransformOrigin(
    [{ perspective: 1.5 * WIDTH }, { rotateY: `${turn}deg` }],
    { x: turn > 0 ? 0 : 1, y: 0.5 },
    { width: WIDTH },
  )
  return { opacity: 1, transform: [{ translateX: index * WIDTH - offsetX }, ...transform] }
}

/** Fades between two stories instead, for users who prefer reduced motion. */
export const getFadedPage = (offsetX: number, index: number) => {
  "worklet"
  const opacity = interpolate(offsetX / WIDTH, [index - 1, index], [0, 1], Extrapolation.CLAMP)
  return { opacity, transform: [] }
}

/** A dragged story follows the finger more and more slowly, and shrinks a little. */
export const getDraggedPage = (offsetY: number) => {
  "worklet"
  const distance = Math.abs(offsetY)
  const scale = Math.max(0.95, 1 - distance / 1000)
  return {
    transform: [{ translateY: Math.sign(offsetY) * Math.sqrt(distance) * 5 }, { scale }],
    borderRadius: interpolate(scale, [0.95, 1], [borderRadius.xl, 0], Extrapolation.CLAMP),
  }
}

/** In points per second. A faster finger turns the page even after a short way. */
const FLICK = 500

interface Drag {
  translationX: number
  velocityX: number
  /** Shorter movements are taps. */
  tapDistance: number
}

/** By how many stories a released drag moves: -1, 0 or 1. */
export const getPageStep = ({ translationX, velocityX, tapDistance }: Drag) => {
  "worklet"
  const isFlick = Math.abs(velocityX) > FLICK && velocityX * translationX > 0
  const isTurned = Math.abs(translationX) > (isFlick ? tapDistance : WIDTH / 2)
  return isTurned ? -Math.sign(translationX) : 0
}
