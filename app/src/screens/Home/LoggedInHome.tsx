import { useNavigation } from "@react-navigation/native"
import { useCallback, useMemo } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Stack } from "@/design/Stack"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useFirstDraw } from "@/platform/AfterFirstDraw"
import { remoteConfig } from "@/store/remoteConfig"

import { useAutoRedirectFamilyInvite } from "../Family/useAutoRedirectFamilyInvite"
import { getHomeSlots } from "./getHomeSlots"

/** What a screen has room for at once. */
const FIRST_SLOTS = 2

interface HomeTabParams {
  /** Set when a wrap was asked for; taken back once its sheet is closed. */
  autoOpenWrapAtIndex?: number
}

const useResetAutoWrapOpenParam = (autoOpenWrapAtIndex?: number) => {
  const navigation = useNavigation()
  return useCallback(() => {
    if (autoOpenWrapAtIndex !== undefined) navigation.setParams({ autoOpenWrapAtIndex: undefined })
  }, [navigation, autoOpenWrapAtIndex])
}

export const LoggedInHome = () => {
  useAutoRedirectFamilyInvite()
  const isDrawn = useFirstDraw()
  const { top } = useSafeAreaInsets()
  const { autoOpenWrapAtIndex } = useScreenParams<HomeTabParams>()
  const onStoryClose = useResetAutoWrapOpenParam(autoOpenWrapAtIndex)
  const hasStories = remoteConfig().getValue("enableHomeStories").asBoolean()
  const therapyPosition = remoteConfig().getValue("therapyPosition").asString()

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
    <Stack.VirtualizedScroll
      testID="homeScroll"
      data={isDrawn ? slots : slots.slice(0, FIRST_SLOTS)}
      renderItem={({ item }) => item}
      keyExtractor={(_, position) => String(position)}
      initialNumToRender={3}
      maxToRenderPerBatch={1}
      removeClippedSubviews={false}
      bounces={false}
      overScrollMode="never"
      grow
      paddingBottom={24}
    />
  )
}
