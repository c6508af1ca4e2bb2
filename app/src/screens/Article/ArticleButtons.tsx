/*
 * Draws the row of buttons that floats over an article: the back button from the start, the share
 * and favourite buttons once the article is there. Both scroll-driven offsets come in as props, so
 * the row follows the caller's scroll position without holding any state. Sharing builds a link
 * from the slug and logs how the reader shared.
 */
import { useTranslation } from "react-i18next"
import { type Animated, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logShare } from "@/analytics/contentEvents"
import type { ArticleDetail } from "@/api/content/contentDetails"
import { FavoriteButton } from "@/content/FavoriteButton"
import { ShareButton } from "@/content/reading/ShareButton"
import { BackButton } from "@/design/bars/BackButton"
import { ContentType } from "@/domain/contentKinds"
import { DYNAMIC_LINKS, dynamicLinksOrigin } from "@/navigation/deepLinks"
import type { ShareAnswer } from "@/platform/device/shareSheet"

import { FadeIn } from "./FadeIn"

const SharePostButton = ({ post }: { post: ArticleDetail }) => {
  const { t } = useTranslation()
  const { id, slug, age_levels, categories } = post
  // Only the first age level and the first category are logged, and either is undefined when its
  // list is empty.
  const logShared = (method: ShareAnswer) =>
    void logShare({
      content_type: "post",
      item_id: id,
      item_slug: slug ?? "",
      item_age_level: age_levels[0]?.name,
      item_category: categories[0]?.slug,
      method,
    })
  return (
    <ShareButton
      options={{
        message: t("POST.SHARE.MSG"),
        url: `${dynamicLinksOrigin}${DYNAMIC_LINKS.SHARE_POST}?slug=${slug}`,
      }}
      onShared={logShared}
    />
  )
}

interface ArticleButtonsProps {
  /**
   * Undefined until the article has loaded, which leaves the back button alone in the row.
   */
  article?: ArticleDetail
  /**
   * Runs from 136 at the top of the page to 0 at offset 136, so the button rides up with the page
   * and then stays in the row.
   */
  favoriteY: Animated.AnimatedInterpolation<number>
  /**
   * Stays 0 up to offset 30 and reaches -40 at 110, before the favourite button arrives at 136.
   */
  shareX: Animated.AnimatedInterpolation<number>
}

/** Float over the page. The favourite button moves up from the cover into the row. */
export const ArticleButtons = ({ article, favoriteY, shareX }: ArticleButtonsProps) => {
  const { top } = useSafeAreaInsets()
  // With box-none, touches between the buttons go through to the page below.
  return (
    <View pointerEvents="box-none" style={[styles.row, { top: top + 16 }]}>
      <FadeIn delay={150}>
        <BackButton variant="secondary" />
      </FadeIn>
      {article && (
        <>
          <FadeIn delay={300} style={[styles.last, { transform: [{ translateX: shareX }] }]}>
            <SharePostButton post={article} />
          </FadeIn>
          <FadeIn delay={375} style={[styles.last, { transform: [{ translateY: favoriteY }] }]}>
            <FavoriteButton type={ContentType.article} contentId={article.id} />
          </FadeIn>
        </>
      )}
    </View>
  )
}

/**
 * Both right-hand buttons rest on the same spot, so only their transforms keep them apart.
 */
const styles = StyleSheet.create({
  row: { position: "absolute", left: 16, right: 16, height: 32, flexDirection: "row" },
  last: { position: "absolute", right: 0 },
})
