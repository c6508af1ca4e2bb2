/*
 * Shows a guide within a session in one of two ways. With structured content, a slug and a known
 * theme it is rendered as themed pages under a title that follows the page in front. If one of
 * these is absent, the guide's files appear as full-width images to swipe through. Both ways carry
 * the close button at the same height.
 */
import { useMemo, useState } from "react"
import { FlatList, ScrollView } from "react-native"

import type { TherapyContent } from "@/api/therapyRecords"
import { PaginatedGuideRenderer } from "@/content/guide/PaginatedGuideRenderer"
import { getPageTitle, splitPages } from "@/content/guide/pages"
import { guideTheme, isGuideTheme } from "@/content/thumbnails/accents"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import type { PageProps } from "./ArticleContent"
import { CloseButton } from "./CloseButton"

/**
 * Shared by the page and its image, so that each file fills exactly one step of the paging list.
 */
const WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH
type GuideFile = NonNullable<TherapyContent["files"]>[number]

/**
 * Prefers the large format and falls back to the file's own url. The image is contained, not
 * cropped, so that nothing of a guide page is cut off.
 */
const ContainedGuidePage = ({ url, formats }: GuideFile) => (
  <ScrollView
    maximumZoomScale={3}
    minimumZoomScale={1}
    style={{ width: WIDTH }}
    contentContainerStyle={{ flexGrow: 1 }}
  >
    <Image source={formats?.large ?? url} contentFit="contain" style={{ flex: 1, width: WIDTH }} />
  </ScrollView>
)

type GuideContentProps = PageProps &
  Pick<TherapyContent, "guideContent" | "files" | "theme" | "slug" | "title">

export const GuideContent = ({
  top,
  onBackPress,
  guideContent,
  files,
  theme,
  slug,
  title,
}: GuideContentProps) => {
  // Set by the renderer as pages turn and used here only for the title. Like the memo below, it
  // stands before the early return, since hooks must run in the same order on each render.
  const [page, setPage] = useState(0)
  // Split here only to find titles; the renderer gets the whole content. Its page numbers have to
  // match the order of this split, or the heading would belong to another page.
  const pages = useMemo(() => splitPages(guideContent), [guideContent])
  // Turns null into undefined, so the check below has one kind of absence to deal with.
  const known = theme ?? undefined
  // Past this point the compiler knows all three values, which the theme lookup and the renderer
  // rely on.
  if (!guideContent || !slug || !isGuideTheme(known))
    return (
      <>
        <FlatList
          horizontal
          pagingEnabled
          data={files ?? []}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <ContainedGuidePage {...item} />}
          showsHorizontalScrollIndicator={false}
        />
        <CloseButton top={top + 16} onPress={onBackPress} />
      </>
    )
  // The title falls back from the page's own to the guide's and then to nothing, while the minimum
  // height holds its place. The wide right padding keeps long titles clear of the close button.
  return (
    <Stack grow paddingTop={top + 16} color={guideTheme[known].background}>
      <Stack minHeight={48} paddingLeft={24} paddingRight={72} justify="center">
        <Text font="h1" color={`guide.${known}`} role="heading">
          {getPageTitle(pages[page]) ?? title ?? ""}
        </Text>
      </Stack>
      <PaginatedGuideRenderer
        guideContent={guideContent}
        slug={slug}
        theme={known}
        disableVirtualization
        onPageChange={setPage}
        footerStyle={{ marginHorizontal: 24 }}
      />
      <CloseButton top={top + 16} onPress={onBackPress} />
    </Stack>
  )
}
