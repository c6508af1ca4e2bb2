/*
 * Shows one article, found by its slug, with a cover, a header and buttons that move as the page
 * scrolls. The query's result chooses between the text, its placeholders and an error with a
 * retry, while the parts that need a whole article wait until it is there. A single scroll value
 * feeds everything that moves: the scroll view writes it, getMotion derives the offsets for the
 * cover, the header and the buttons, and the tab bar reads it directly.
 */
import { useState } from "react"
import { Animated } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logListenToContent } from "@/analytics/contentEvents"
import { type ArticleDetail, useArticleDetailQuery } from "@/api/content/contentDetails"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { FeatureRecommendationsSection } from "@/content/features/FeatureRecommendationsSection"
import { ContentEvaluation } from "@/content/reading/ContentEvaluation"
import { ContentRecommendationList } from "@/content/reading/ContentRecommendationList"
import { CONTENT_TBA_BAR_HEIGHT, ContentTabBar } from "@/content/reading/ContentTabBar"
import { ForegroundHeader } from "@/content/reading/ForegroundHeader"
import { IrraBanner } from "@/content/reading/IrraBanner"
import { ItemVoice } from "@/content/reading/ItemVoice"
import { getAccentByArticle } from "@/content/thumbnails/accents"
import { useRecordView } from "@/content/useRecordView"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { getReadState } from "@/design/Loaded"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ArticleButtons } from "./ArticleButtons"
import { ContentHeader } from "./ContentHeader"
import { Cover } from "./Cover"

import { getMotion } from "./motion"
import { PostDetailContent } from "./PostDetailContent"

export interface ArticleParams {
  slug: string
  /** An article that the caller has loaded. Only its slug is used. */
  post: { slug: string }
  /** Where the reader came from, for analytics. */
  originInfo: string
}

/**
 * Runs when the reader presses the voice player. The promise is dropped on purpose with void, so
 * playing doesn't wait for the log.
 */
const logListening = ({ id, slug, age_levels, categories }: ArticleDetail) =>
  void logListenToContent({
    content_type: "post",
    item_id: id,
    item_age_level: age_levels[0]?.name,
    item_category: categories[0]?.slug,
    slug,
  })

/**
 * Also rendered without an article: the header then gets isLoading and the body gets no content,
 * so both draw placeholder lines. Of several authors, only the first of each list is shown.
 */
const ArticleText = ({ article }: { article?: ArticleDetail }) => (
  <>
    <ContentHeader
      isLoading={!article}
      title={article?.title}
      author={article?.authors[0]}
      fromAuthor={article?.fromAuthors[0]}
      lastUpdate={article?.updatedAt}
    />
    <PostDetailContent content={article?.content} />
  </>
)

/** The section below the article's text. */
const ArticleEnd = ({ article }: { article: ArticleDetail }) => (
  <>
    <ContentEvaluation />
    <FeatureRecommendationsSection featureRecommendations={article.featureRecommendations ?? []} />
    <ContentRecommendationList recommendations={article.recommendations} />
  </>
)

const ArticleDetailsScreen = () => {
  const { slug, post, originInfo } = useScreenParams(COMMON_SCREEN_STACK.POST_DETAIL_SCREEN)
  // The slug parameter comes first, and the one inside post is used only when slug is null or
  // undefined.
  const reading = useArticleDetailQuery(slug ?? post?.slug)
  const { data: article } = reading
  // Called on every render, also while the article is undefined, because a hook can't stand behind
  // a condition.
  useRecordView("article", article, originInfo)

  const { top } = useSafeAreaInsets()
  // Asks for the tab bar's height plus 16, so that the end of the page can scroll clear of the bar
  // that lies over it.
  const marginBottom = useMarginBottom(CONTENT_TBA_BAR_HEIGHT + 16)
  const { scrollY, scrollHandler } = useScrollHandler()
  // The initializer runs on the first render only, so the same interpolations serve every later
  // render. They stay tied to the scrollY of that first render, so useScrollHandler has to keep
  // returning the same value.
  const [motion] = useState(() => getMotion(scrollY))

  // The article is tested before the loading state, so one that is already here stays visible
  // during a refetch. The header, buttons, voice player and tab bar are siblings of the scroll
  // view, which keeps them in place while the text moves beneath them.
  return (
    <Stack grow accentScope={article ? getAccentByArticle(article) : "neutral"}>
      <Animated.ScrollView
        testID="article"
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, paddingTop: top, paddingBottom: marginBottom }}
      >
        <Cover file={article?.cover} doodleSeed={article?.id} translateY={motion.coverY} />
        <Stack padding={16} gap={24} style={{ flexGrow: 1 }}>
          {article || getReadState(reading) === "loading" ? (
            <ArticleText article={article} />
          ) : (
            <EmptyListExplorer
              titleType="ERROR"
              descriptionType="ERROR"
              onRetry={reading.refetch}
            />
          )}
          {article && <ArticleEnd article={article} />}
          <IrraBanner style={{ marginVertical: 16 }} />
        </Stack>
      </Animated.ScrollView>
      <ForegroundHeader title={article?.title} progress={motion.header} />
      <ArticleButtons article={article} favoriteY={motion.favoriteY} shareX={motion.shareX} />
      {article && (
        <ItemVoice
          item={{ ...article, author: article.authors[0] }}
          artwork={article.thumbnail}
          onPress={() => logListening(article)}
        />
      )}
      <ContentTabBar animatedScrollY={scrollY} />
    </Stack>
  )
}

export default ArticleDetailsScreen
