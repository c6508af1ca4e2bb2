/*
 * Shows a guide as a horizontal list of pages as wide as the window, with a page number and two
 * buttons below. `useGuidePages` turns the text and the recommendations into one flat list of
 * pages, and `Page` picks the layout for each kind. Swipes and buttons share one path: a button
 * only scrolls the list, and `handleScroll` works out the index from the offset and reports it.
 * Thus `index` says where the list is, while `lastTurn` remembers where it was sent.
 */
import { type PropsWithChildren, useEffect, useMemo, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native"

import { type ContentCardData, formatRecommendations } from "@/api/content/contentCards"
import type { RecommendationItem } from "@/api/content/contentFormatters"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { WordMark } from "@/design/WordMark"
import { ContentType } from "@/domain/contentKinds"
import { clamp } from "@/domain/numbers"
import { useSelectCurrentTherapies } from "@/store/slices/user"

import { ContentCard } from "../cards/ContentCard"
import { type FeatureBlock, FeatureCard, hasFeature } from "../features/featureBlocks"
import { type GuideTheme, getAccentByTheme } from "../thumbnails/accents"
import { GuideRenderer } from "./GuideRenderer"
import { splitPages } from "./pages"

/** In ms, how long a page takes to turn. */
const TURN_TIME = 500

interface Guide {
  /** Markdown with its page marks. */
  guideContent?: string
  recommendations?: readonly RecommendationItem[]
  featureRecommendations?: readonly FeatureBlock[]
}

/**
 * `type` tells the kinds apart and fixes what `data` holds, so `Page` needs no casts.
 */
type GuidePage =
  | { type: "content"; data: string }
  | { type: "recommendations"; data: ContentCardData[] }
  | { type: "featureRecommendations"; data: FeatureBlock[] }

/** The pages of the text, then what else to read, then what else to do. */
const useGuidePages = ({ guideContent, recommendations, featureRecommendations }: Guide) => {
  const followed = useSelectCurrentTherapies()
  // Depends on the single fields, not on the object that holds them, which the caller's rest
  // pattern makes anew at each render.
  return useMemo(() => {
    const pages: GuidePage[] = splitPages(guideContent).map(data => ({ type: "content", data }))
    // Folders are dropped before counting, so recommendations made up of folders alone add no
    // page.
    const cards = formatRecommendations(recommendations ?? []).filter(
      card => card.type !== ContentType.folder,
    )
    const features = (featureRecommendations ?? []).filter(block => hasFeature(block, followed))
    // An empty list gets no page. Three pages of text with some cards and no features make four
    // pages.
    if (cards.length) pages.push({ type: "recommendations", data: cards })
    if (features.length) pages.push({ type: "featureRecommendations", data: features })
    return pages
  }, [guideContent, recommendations, featureRecommendations, followed])
}

/**
 * Scrolls by itself, as a list of cards can be higher than the page.
 */
const ListPage = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Stack.Scroll grow paddingTop={24} paddingHorizontal={16} paddingBottom={24} gap={16}>
    <Text font="h4" role="heading">
      {title}
    </Text>
    <Stack gap={8}>{children}</Stack>
  </Stack.Scroll>
)

interface PageProps {
  page: GuidePage
  theme: GuideTheme
  width: number
}

const Page = ({ page, theme, width }: PageProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON" })
  if (page.type === "content")
    return <GuideRenderer content={page.data} themeType={theme} width={width} />
  if (page.type === "recommendations")
    return (
      <ListPage title={t("RECOMMENDATION_TITLE")}>
        {page.data.map(card => (
          <ContentCard key={`${card.type}_${card.id}`} {...card} />
        ))}
      </ListPage>
    )
  // Only feature blocks are left here. They take their accent from the guide's theme.
  return (
    <ListPage title={t("FEATURE_RECOMMENDATION_TITLE")}>
      {page.data.map(block => (
        <FeatureCard key={block.id} block={block} accent={getAccentByTheme({ theme })} />
      ))}
    </ListPage>
  )
}

interface TurnsProps {
  index: number
  count: number
  turn: (by: 1 | -1) => void
}

/** The page number between two buttons, for users who can't swipe. */
const Turns = ({ index, count, turn }: TurnsProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON" })
  return (
    <Stack.Row align="center" gap={8}>
      <IconButton
        name="chevron_left"
        variant="ghost"
        aria-label={t("BACK")}
        disabled={index === 0}
        disableDebounce
        onPress={() => turn(-1)}
      />
      <Text tabularNums aria-live="polite">{`${index + 1} / ${count}`}</Text>
      <IconButton
        name="chevron_right"
        variant="ghost"
        aria-label={t("NEXT")}
        disabled={index === count - 1}
        disableDebounce
        onPress={() => turn(1)}
      />
    </Stack.Row>
  )
}

interface PaginatedGuideRendererProps extends Guide {
  slug?: string
  theme: GuideTheme
  /** Hears of the first page, too, and whenever the number of pages changes. */
  onPageChange?: (index: number, count: number) => void
  /** Draws all pages at once. */
  disableVirtualization?: boolean
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  footerStyle?: StyleProp<ViewStyle>
}

/** A guide page by page, turned with a swipe. */
export const PaginatedGuideRenderer = ({
  slug,
  theme,
  onPageChange,
  disableVirtualization = false,
  style,
  contentContainerStyle,
  footerStyle,
  ...guide
}: PaginatedGuideRendererProps) => {
  const pages = useGuidePages(guide)
  const count = pages.length
  const list = useRef<FlatList<GuidePage>>(null)
  const { width } = useWindowDimensions()
  const [index, setIndex] = useState(0)
  /** Where the last press led, and when. */
  const lastTurn = useRef({ to: 0, at: 0 })
  /** In browsers a page is only as high as its text unless it is told. */
  const [height, setHeight] = useState<number>()
  // Holds the latest callback so that the effect below can leave it out of its dependencies;
  // otherwise a parent that passes a new function at each render would send the index back to 0
  // each time.
  const handleChange = useRef(onPageChange)
  handleChange.current = onPageChange

  // Runs after mounting and when the number of pages changes, for instance when recommendations
  // arrive later.
  useEffect(() => {
    setIndex(0)
    handleChange.current?.(0, count)
  }, [count])

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Rounds to the nearest page, so the index changes halfway through a swipe: at a width of 390,
    // an offset of 190 is still page 0 and 200 is page 1.
    const next = Math.round(nativeEvent.contentOffset.x / width)
    // Scroll events come many times per page, and the end of the momentum reports once more; only
    // a new page gets through to the parent.
    if (next === index) return
    setIndex(next)
    onPageChange?.(next, count)
  }

  const turn = (by: 1 | -1) => {
    const at = Date.now()
    // While the pages still move, a press counts from where they are going.
    const from = at - lastTurn.current.at < TURN_TIME ? lastTurn.current.to : index
    // Two quick presses on page 2 lead to 3 and then 4, even if `index` is still 2. Clamping keeps
    // a press made near the end of a turn from leading beyond the last page.
    const to = clamp(from + by, { min: 0, max: count - 1 })
    // Stores the clamped page, so that the next quick press starts from a page that exists.
    lastTurn.current = { to, at }
    list.current?.scrollToOffset({ offset: to * width, animated: true })
  }

  // Pages stay transparent until the list has been measured, and those out of view are hidden from
  // screen readers. `extraData` names all that `renderItem` reads besides the item; without it the
  // list wouldn't redraw its rows when only the index or a size changes. `windowSize` counts in
  // screens: 3 keeps one page on either side, and 2 * count + 1 reaches every page from any other.
  return (
    <View style={{ flex: 1 }}>
      <FlatList
        ref={list}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        horizontal
        pagingEnabled
        data={pages}
        keyExtractor={(_, at) => `${slug}-${at}`}
        renderItem={({ item, index: at }) => (
          <View aria-hidden={at !== index} style={{ width, height, opacity: height ? 1 : 0 }}>
            <Page page={item} theme={theme} width={width} />
          </View>
        )}
        getItemLayout={(_, at) => ({ length: width, offset: width * at, index: at })}
        initialNumToRender={disableVirtualization ? count : 1}
        maxToRenderPerBatch={disableVirtualization ? count : 1}
        windowSize={disableVirtualization ? 2 * count + 1 : 3}
        extraData={`${index} ${width} ${height}`}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        onMomentumScrollEnd={handleScroll}
        style={[{ flex: 1 }, style]}
        contentContainerStyle={contentContainerStyle}
      />
      <Stack.Row align="center" justify="space-between" paddingVertical={8} style={footerStyle}>
        <WordMark width={48} />
        <Turns index={index} count={count} turn={turn} />
      </Stack.Row>
    </View>
  )
}
