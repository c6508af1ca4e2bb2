import { createContext, type PropsWithChildren, useContext, useMemo } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

/** The room that the small player takes at the bottom. */
export const MINI_PLAYER_HEIGHT = 80

const GoBack = createContext<() => void>(() => {})
const Covers = createContext({ hasTabBar: false, hasMiniPlayer: false })

interface ScreenFrameProps {
  goBack: () => void
  /** What lies over the bottom of the screen in front. */
  hasTabBar: boolean
  hasMiniPlayer: boolean
}

/** Tells the components of a screen what lies over its bottom. */
export const ScreenFrameProvider = ({
  goBack,
  hasTabBar,
  hasMiniPlayer,
  children,
}: PropsWithChildren<ScreenFrameProps>) => {
  const covers = useMemo(() => ({ hasTabBar, hasMiniPlayer }), [hasTabBar, hasMiniPlayer])
  return (
    <GoBack value={goBack}>
      <Covers value={covers}>{children}</Covers>
    </GoBack>
  )
}

export const useGoBack = () => useContext(GoBack)

/** The padding that keeps the end of a page clear of the player and of the screen's edge. */
export const useMarginBottom = (extraHeight = 0) => {
  const { hasTabBar, hasMiniPlayer } = useContext(Covers)
  const { bottom } = useSafeAreaInsets()
  // The tab bar stands below the page and covers the inset itself.
  return extraHeight + (hasTabBar ? 0 : bottom) + (hasMiniPlayer ? MINI_PLAYER_HEIGHT : 0)
}
