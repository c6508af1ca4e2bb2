import type { ReactNode } from "react"
import { Animated } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { useMarginBottom } from "@/design/ScreenFrame"

import { CONTENT_TBA_BAR_HEIGHT, ContentTabBar } from "./ContentTabBar"

interface ReadingPageProps {
  title: string
  /** Stands over the text: the button that reads it aloud. */
  voice?: ReactNode
  children: ReactNode
}

/** One text on a screen of its own, with the main tabs within reach. */
export const ReadingPage = ({ title, voice, children }: ReadingPageProps) => {
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(CONTENT_TBA_BAR_HEIGHT + 24)
  const { scrollY, scrollHandler } = useScrollHandler()
  return (
    <>
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, paddingTop: top + 24, paddingBottom }}
      >
        <NavBar title={title} style={{ marginHorizontal: 16 }} />
        {children}
      </Animated.ScrollView>
      {voice}
      <ContentTabBar animatedScrollY={scrollY} />
    </>
  )
}
