/*
 * Shows an article or a guide as a story slide that opens the full text by its slug, marked as
 * coming from the stories. The two share the tags, the first author and an accent chosen by the
 * target's type, but differ in their body. An article has a cover and a few lines of its text,
 * whereas a guide has its title on a drawn sheet of paper. Sizes are worked out once from the
 * window when the module loads, so they don't follow a later change of the window.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import type { ContentCardData } from "@/api/content/contentCards"
import { getTagFromContentType } from "@/content/cards/CardTags"
import { Image } from "@/design/Image"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { clamp } from "@/domain/numbers"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import { type ContentStory, TARGET_ACCENTS } from "../feed/storyItems"
import { toExcerpt } from "../kit/excerpt"
import { getScaledFont, IS_LOW_WINDOW } from "../kit/getScaledFont"
import { StoryContentAuthor } from "../kit/StoryContentAuthor"
import { type SlideActions, SlideTags, SlideTitle, StorySlide } from "../kit/StorySlide"
import { StoryTag, StoryTargetTag } from "../kit/StoryTag"

/** Tells whom a content is for, and its kind. */
export const ContentTags = ({ target, item }: ContentStory) => {
  // The first tag comes from the target and the second from the item's type, through the mapping
  // that CardTags provides.
  const { t } = useTranslation()
  return (
    <SlideTags>
      <StoryTargetTag target={target} />
      <StoryTag label={t(getTagFromContentType(item.type).labelKey)} />
    </SlideTags>
  )
}

const FirstAuthor = ({ item }: { item: ContentCardData }) => {
  // Without authors this is undefined and nothing is rendered; further authors aren't shown.
  const author = item.authors?.[0]
  return author ? <StoryContentAuthor author={author} /> : null
}

type ReadingSlideProps = SlideActions & { content: ContentStory }

/**
 * Used as a minimum height, so a long title can still stretch the cover.
 */
const COVER_HEIGHT = IS_LOW_WINDOW ? 256 : 336
/** As many as fit between the author and the button of a low window. */
const EXCERPT_LINES = clamp(Math.floor((DEVICE_CONSTANTS.WINDOW_HEIGHT - 447) / 27), {
  min: 2,
  max: 6,
})

export const ArticleStory = ({ content, ...actions }: ReadingSlideProps) => {
  const { t } = useTranslation()
  // The cover reaches up to the top edge, so it adds the inset to its own padding to keep the tags
  // clear of the status bar. An inset of 47 makes the padding 71.
  const { top } = useSafeAreaInsets()
  const { item, target } = content
  const { slug, thumbnail } = item
  // A thumbnail that isn't a string counts as no cover. Picture and shade are then both left out,
  // and the tags and title stand on the slide's own accent.
  const cover = typeof thumbnail === "string" ? thumbnail : undefined
  // The picture and its shade come before the tags and the title because later siblings are
  // painted on top. The excerpt is cut to EXCERPT_LINES: a window 568 high gives floor(121 / 27) =
  // 4 lines, and one 700 high gives 9, which is capped at 6.
  return (
    <StorySlide
      {...actions}
      accent={TARGET_ACCENTS[target.type]}
      isTopFilled
      label={t("HOME.STORIES.ARTICLE.CTA")}
      onOpen={() =>
        navigate(COMMON_SCREEN_STACK.POST_DETAIL_SCREEN, { slug, originInfo: "stories" })
      }
    >
      <View style={[styles.cover, { paddingTop: top + 24 }]}>
        {cover ? (
          <>
            <Image source={cover} contentFit="cover" style={StyleSheet.absoluteFill} aria-hidden />
            <View style={[StyleSheet.absoluteFill, styles.shade]} />
          </>
        ) : null}
        <ContentTags {...content} />
        <SlideTitle>{item.title}</SlideTitle>
      </View>
      <FirstAuthor item={item} />
      <Text
        font="bodyXl"
        color="primaryInverse"
        numberOfLines={EXCERPT_LINES}
        style={{ fontSize: getScaledFont("bodyXl") }}
      >
        {toExcerpt(item.content ?? "")}
      </Text>
    </StorySlide>
  )
}

/**
 * Shared by both sheets, so that they look like two pages of one size.
 */
const SHEET_SIZE = 0.9 * DEVICE_CONSTANTS.WINDOW_WIDTH

export const GuideStory = ({ content, ...actions }: ReadingSlideProps) => {
  const { t } = useTranslation()
  const { item, target } = content
  const { slug } = item
  // The lower sheet is positioned absolutely and takes no room, so the upper one sets the height
  // of the pair. The title lies inside the upper sheet's rotated view and tilts with it. A long
  // title shrinks to 0.8 of its size at the least and is cut after six lines.
  return (
    <StorySlide
      {...actions}
      accent={TARGET_ACCENTS[target.type]}
      label={t("HOME.STORIES.GUIDE.CTA")}
      onOpen={() => navigate(COMMON_SCREEN_STACK.GUIDE_SLIDER, { slug, originInfo: "stories" })}
    >
      <Stack gap={24}>
        <ContentTags {...content} />
        <FirstAuthor item={item} />
      </Stack>
      <Stack alignSelf="center">
        <Pictogram name="Sheet" size={SHEET_SIZE} style={styles.lowerSheet} />
        <View style={styles.upperSheet}>
          <Pictogram name="SheetWithPaperclip" size={SHEET_SIZE} />
          <View style={[StyleSheet.absoluteFill, styles.sheetTitle]}>
            <Text
              font="h2"
              align="center"
              role="heading"
              numberOfLines={6}
              adjustsFontSizeToFit
              minimumFontScale={0.8}
            >
              {item.title}
            </Text>
          </View>
        </View>
      </Stack>
    </StorySlide>
  )
}

/**
 * The cover's negative margin and equal padding of 16 belong together: the picture widens on both
 * sides while the text stays in line with the rest of the slide. In the two sheets the rotation
 * comes first, so the shifts that follow run along the tilted axes, and swapping them would move
 * the sheets elsewhere.
 */
const styles = StyleSheet.create({
  cover: {
    minHeight: COVER_HEIGHT,
    marginHorizontal: -16,
    paddingHorizontal: 16,
    paddingBottom: 24,
    gap: 24,
    justifyContent: "space-between",
    overflow: "hidden",
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
  },
  // Keeps white letters readable on any picture.
  shade: {
    backgroundColor: `${colorTokens.primitives.black}${colorTokens.primitives.opacity[50]}`,
  },
  lowerSheet: {
    position: "absolute",
    transform: [{ rotate: "-5deg" }, { translateY: 32 }, { translateX: 32 }],
  },
  upperSheet: { transform: [{ rotate: "5deg" }, { translateY: -32 }, { translateX: -24 }] },
  // Below the paperclip.
  sheetTitle: { justifyContent: "center", paddingHorizontal: 80, paddingTop: 56 },
})
