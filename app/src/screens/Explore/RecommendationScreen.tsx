/*
 * Shows the full recommendations for one child or the pregnancy under a large cover header with
 * tabs. The route params supply the header's texts and picture, while `childId` decides what is
 * loaded. The chosen tab filters the loaded items locally before they become rows of the list. One
 * animated scroll offset, fed by the list, drives the elastic header, the fading title and the
 * sticky bar, so all three must receive the same `scrollY`.
 */
import { useState } from "react"
import { Animated, StyleSheet } from "react-native"

import { logExplorerFilter } from "@/analytics/contentEvents"
import { type ExploreTabId, TabBarExplorer } from "@/content/explorer/TabBarExplorer"
import { ElasticHeader } from "@/design/bars/ScrollingHeader/ElasticHeader"
import { StickyNavBarComponent } from "@/design/bars/ScrollingHeader/StickyNavBarComponent"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRouteName, useScreenParams } from "@/navigation/useScreenParams"

import { getContentTypes } from "./collections"
import { ExplorerList } from "./ExplorerList"
import { getResultRows } from "./results"
import { useFullRecommendations } from "./useRecommendations"

/**
 * Sets the scroll distances as well as the height. The header text has faded out at 0.4 × 256 =
 * 102.4, before the range of 128 to 256 given to the sticky bar begins.
 */
const HEADER_HEIGHT = 256

/** All that is recommended for one child, or for the pregnancy. */
const RecommendationScreen = () => {
  // Used just for analytics, to tell on which screen a filter was chosen.
  const screen = useRouteName()
  // The title falls back to an empty string, and the picture is left out when `cover` is missing
  // or empty.
  const {
    title = "",
    subtitle,
    cover,
    childId,
  } = useScreenParams(COMMON_SCREEN_STACK.RECOMMENDATION_SCREEN)
  const [tab, setTab] = useState<ExploreTabId>("all")
  const { scrollY, scrollHandler } = useScrollHandler()
  // `childId` is undefined for the pregnancy. The rest of the query's state is kept in `search`
  // and later joined with the filtered items, so that the rows are built from both.
  const { data, ...search } = useFullRecommendations(childId)
  const types = getContentTypes(tab)
  // Changing tab does not change the arguments of the query. `read`, for example, keeps articles,
  // guides and folders. Even `all` is a filter: kinds that belong to no tab, such as daily tips,
  // are dropped.
  const shown = data.filter(({ type }) => types.includes(type))

  // Hidden before the bar above shows the same title.
  const opacity = scrollY.interpolate({
    inputRange: [-HEADER_HEIGHT, 0, 0.4 * HEADER_HEIGHT],
    outputRange: [0.5, 1, 0],
    extrapolate: "clamp",
  })

  // Passed to the list as its header, so it scrolls along with the rows, whereas the sticky bar
  // stays outside the list.
  const header = (
    <Stack gap={16} marginBottom={16}>
      <ElasticHeader
        height={HEADER_HEIGHT}
        scrollOffset={scrollY}
        style={styles.header}
        backgroundComponent={
          <>
            {cover ? <Image source={cover} style={StyleSheet.absoluteFill} /> : null}
            {/* Keeps the back button readable over a light picture. */}
            <Stack color="overlay" style={StyleSheet.absoluteFill} />
          </>
        }
      >
        <Animated.View style={{ gap: 8, opacity }}>
          <Text font="h1" color="primaryInverse" numberOfLines={2} role="heading">
            {title}
          </Text>
          <Text color="primaryInverse" numberOfLines={2}>
            {subtitle}
          </Text>
        </Animated.View>
      </ElasticHeader>
      <TabBarExplorer
        selectedTabId={tab}
        onTabPress={format => {
          // The tab lives in local state, so it starts at `all` whenever the screen is mounted.
          setTab(format)
          void logExplorerFilter({ format, screen })
        }}
        hideOnSingleTab
        style={{ paddingHorizontal: 16 }}
      />
    </Stack>
  )
  return (
    <Stack grow>
      <StickyNavBarComponent
        title={title}
        icons={{
          left: { name: "arrow_back_ios_new", color: "primaryInverse", secondaryColor: "primary" },
        }}
        animatedScrollY={scrollY}
        outputRange={[HEADER_HEIGHT / 2, HEADER_HEIGHT]}
      />
      <ExplorerList
        frame={{ onScroll: scrollHandler }}
        ListHeaderComponent={header}
        sections={[{ key: "recommended", data: getResultRows({ ...search, data: shown }) }]}
      />
    </Stack>
  )
}

export default RecommendationScreen

const styles = StyleSheet.create({
  header: { justifyContent: "flex-end", padding: 16 },
})
