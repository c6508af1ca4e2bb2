/*
 * Ties the sizes of a `NavBar` to the shared header position, so that it shrinks as the active
 * page scrolls down.
 */
import { NavBar, type NavBarProps } from "../NavBar"
import type { ScrollSharedValues } from "./scrollSharedValues"

/** A size of the shown header, which folds to 0 or to a least size of its own. */
type FoldingSize = number | { min: number; max: number }
type FoldingStyles = { [Name in "marginTop" | "marginBottom" | "height" | "opacity"]?: FoldingSize }

export type AnimatedNavBarProps = NavBarProps & {
  scrollSharedValues: ScrollSharedValues
  animatedStyles?: FoldingStyles
}

const DEFAULT_STYLES: FoldingStyles = { marginBottom: 24, marginTop: 30 }

export const AnimatedNavBar = ({
  scrollSharedValues: { scrollY, fullHeight },
  animatedStyles = DEFAULT_STYLES,
  style,
  ...props
}: AnimatedNavBarProps) => {
  const foldingStyle = Object.fromEntries(
    Object.entries(animatedStyles).map(([name, size]) => {
      const { min, max } = typeof size === "number" ? { min: 0, max: size } : size
      // With `fullHeight` 40, a `marginTop` of 30 is 15 when `scrollY` is 20, and 0 when it is 0.
      return [name, scrollY.interpolate({ inputRange: [0, fullHeight], outputRange: [min, max] })]
    }),
  )
  // The folding sizes come last and win over the same names in `style`.
  return <NavBar {...props} style={[style, foldingStyle]} />
}
