import { useAppSelector } from "@/store/hooks"
import { selectActiveTrack } from "@/store/slices/audioPlayer"

import { COMMON_SCREEN_STACK, HOME_STACK, TAB_NAMES } from "./routes"

const ROOT_TABS: string[] = Object.values(TAB_NAMES)

/** Screens that show the small audio player, besides the tabs. */
const READERS: string[] = [
  COMMON_SCREEN_STACK.MASTERCLASS_SCREEN,
  COMMON_SCREEN_STACK.POST_DETAIL_SCREEN,
  COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN,
  COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN,
  COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN,
  HOME_STACK.PREGNANCY_PROGRESSION_SCREEN,
  HOME_STACK.CHILD_PROGRESSION_SCREEN,
  HOME_STACK.WEEKLY_ACTIVITIES_SCREEN,
  HOME_STACK.WEEKLY_ACTIVITIES_HISTORY_SCREEN,
  HOME_STACK.FERTI_TIP_SCREEN,
  HOME_STACK.FERTI_TIP_HISTORY_SCREEN,
]

/** What covers the bottom of the screen in front: the tab bar, the audio player. */
export const useBottomCovers = () => {
  const route = useAppSelector(({ routes }) => routes.currentRoute ?? TAB_NAMES.HOME)
  const hasTrack = useAppSelector(state => state.auth.isLogged && !!selectActiveTrack(state))
  const hasTabBar = ROOT_TABS.includes(route)
  return { hasTabBar, hasMiniPlayer: hasTrack && (hasTabBar || READERS.includes(route)) }
}
