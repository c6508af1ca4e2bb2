import { createContext, type PropsWithChildren, useContext } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

/** What lies over the bottom of the screen in front. */
export type BottomCover = "miniPlayer" | "tabBar" | "none"

const MINI_PLAYER_HEIGHT = 80

const GoBack = createContext<() => void>(() => {})
const Cover = createContext<BottomCover>("none")

/** How the navigator tells the components which frame their screen stands in. */
export const ScreenFrameProvider = ({
  goBack,
  bottomCover,
  children,
}: PropsWithChildren<{ goBack: () => void; bottomCover: BottomCover }>) => (
  <GoBack value={goBack}>
    <Cover value={bottomCover}>{children}</Cover>
  </GoBack>
)

export const useGoBack = () => useContext(GoBack)

/** The padding that keeps the end of a page clear of the player, the tab bar or the screen's edge. */
export const useMarginBottom = (extraHeight = 0) => {
  const cover = useContext(Cover)
  const { bottom } = useSafeAreaInsets()
  // The tab bar stands below the page and covers the inset itself.
  return extraHeight + { miniPlayer: MINI_PLAYER_HEIGHT, tabBar: 0, none: bottom }[cover]
}
