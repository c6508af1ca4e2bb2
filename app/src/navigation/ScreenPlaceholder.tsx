/*
 * Gives screens that are loading, broken or not built a common frame with safe area, padding and,
 * where it leads somewhere, a back bar.
 */
import { useRoute } from "@react-navigation/native"
import type { PropsWithChildren } from "react"
import { SafeAreaView } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { Stack } from "@/design/Stack"
import { useAppSelector } from "@/store/hooks"

import { canGoBack, goBack, replace } from "./navigate"
import { NAVIGATOR_NAMES, TAB_NAMES } from "./routes"

const TABS: string[] = Object.values(TAB_NAMES)

/**
 * Without history, the tabs replace the current screen, so a placeholder opened first is no dead
 * end.
 */
const leave = () => {
  if (canGoBack()) goBack()
  else replace(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR)
}

/** Shown while a screen isn't there yet. It always has a back button. */
export const ScreenPlaceholder = ({ children, testID }: PropsWithChildren<{ testID?: string }>) => {
  const { name } = useRoute()
  const isLogged = useAppSelector(({ auth }) => auth.isLogged)
  // Signed-in users get the bar even without history, since `leave` can fall back to the tabs.
  // Signed-out users have no tabs, so they need a screen to go back to.
  const hasWayBack = !TABS.includes(name) && (isLogged || canGoBack())
  return (
    <SafeAreaView style={{ flex: 1 }} testID={testID}>
      <Stack grow paddingHorizontal={16} paddingTop={16}>
        {hasWayBack && <NavBar onBackPress={leave} />}
        {children}
      </Stack>
    </SafeAreaView>
  )
}
