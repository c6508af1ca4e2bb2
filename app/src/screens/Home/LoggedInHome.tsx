/*
 * Lays out the home as a scrolling column. It gathers the safe area, the route's parameter and two
 * remote settings, has getHomeSlots turn them into an ordered list, and hands that to InOrder,
 * which adds the slots one after the other.
 */
import { useNavigation } from "@react-navigation/native"
import { useCallback, useMemo } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { TAB_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { useAutoRedirectFamilyInvite } from "../Family/useAutoRedirectFamilyInvite"
import { getHomeSlots } from "./getHomeSlots"
import { InOrder } from "./InOrder"

/**
 * Clears the route's request to open a wrap once the story closes. Without a request it does
 * nothing, so closing a story opened by hand leaves the parameters alone. Index 0 counts as a
 * request, hence the comparison with undefined.
 */
const useResetAutoWrapOpenParam = (autoOpenWrapAtIndex?: number) => {
  const navigation = useNavigation()
  return useCallback(() => {
    if (autoOpenWrapAtIndex !== undefined) navigation.setParams({ autoOpenWrapAtIndex: undefined })
  }, [navigation, autoOpenWrapAtIndex])
}

export const LoggedInHome = () => {
  useAutoRedirectFamilyInvite()
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(24)
  const { autoOpenWrapAtIndex } = useScreenParams(TAB_NAMES.HOME)
  const onStoryClose = useResetAutoWrapOpenParam(autoOpenWrapAtIndex)
  const hasStories = remoteConfig().getValue("enableHomeStories").asBoolean()
  const therapyPosition = remoteConfig().getValue("therapyPosition").asString()

  // Keeps the same elements as long as no input changes, which lets React pass over the sections
  // when this screen or InOrder renders again.
  const slots = useMemo(
    () =>
      getHomeSlots({
        topInset: top,
        hasStories,
        therapyPosition,
        autoOpenWrapAtIndex,
        onStoryClose,
      }),
    [top, hasStories, therapyPosition, autoOpenWrapAtIndex, onStoryClose],
  )

  return (
    <Stack.Scroll
      testID="homeScroll"
      bounces={false}
      overScrollMode="never"
      grow
      paddingBottom={paddingBottom}
    >
      <InOrder>{slots}</InOrder>
    </Stack.Scroll>
  )
}
