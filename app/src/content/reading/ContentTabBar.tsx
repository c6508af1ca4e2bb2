import { useEffect, useState } from "react"
import { type Animated, StyleSheet } from "react-native"

import { TabUI } from "@/design/bars/TabItems"
import { Fade } from "@/design/Fade"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { openTab } from "@/navigation/openTab"
import { TAB_NAMES } from "@/navigation/routes"

import { followScroll, START_OF_SCROLL } from "./scrollTurns"

/** The height that content leaves free for the bar at its end. */
export const CONTENT_TBA_BAR_HEIGHT = 72

interface ContentTabBarProps {
  /** The offset of the content below. */
  animatedScrollY: Animated.Value | Animated.AnimatedInterpolation<number>
}

/** The main tabs over a text: they come while the reader goes down and leave on the way up. */
export const ContentTabBar = ({ animatedScrollY }: ContentTabBarProps) => {
  const bottom = useMarginBottom(8)
  const [isVisible, setIsVisible] = useState(false)

  useEffect(() => {
    let scroll = START_OF_SCROLL
    const listener = animatedScrollY.addListener(({ value }) => {
      scroll = followScroll(scroll, value)
      setIsVisible(scroll.isDown)
    })
    return () => animatedScrollY.removeListener(listener)
  }, [animatedScrollY])

  return (
    <Fade isVisible={isVisible} style={[styles.place, { bottom }]}>
      <Stack.Row
        testID="contentTabBar"
        align="center"
        height={CONTENT_TBA_BAR_HEIGHT}
        paddingHorizontal={16}
        paddingVertical={8}
        color="primary"
        radius={56}
        overflow="hidden"
        style={styles.shadow}
      >
        {Object.values(TAB_NAMES).map(tab => (
          <TabUI key={tab} tabName={tab} onTabPress={openTab} isActive={false} unseenCount={0} />
        ))}
      </Stack.Row>
    </Fade>
  )
}

const styles = StyleSheet.create({
  place: { position: "absolute", alignSelf: "center", width: DEVICE_CONSTANTS.SCREEN_WIDTH - 32 },
  shadow: { boxShadow: "0 2px 12px rgba(7, 55, 53, 0.12)" },
})
