/*
 * Loads a guide by its slug and shows it page by page under a nav bar. GuideScreen reads the route
 * params, runs the query and records the view; it renders Guide only once there is content and a
 * known theme, and otherwise hands the query to UnreadScreen. Guide keeps the page number and the
 * visibility of the author sheet. The renderer reports page changes through setPage, and the title
 * in the nav bar follows.
 */
import { useMemo, useState } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { type GuideDetail, useGuideDetailQuery } from "@/api/content/contentDetails"
import { FavoriteButton } from "@/content/FavoriteButton"
import { PaginatedGuideRenderer } from "@/content/guide/PaginatedGuideRenderer"
import { getPageTitle, splitPages } from "@/content/guide/pages"
import { type GuideTheme, guideTheme, isGuideTheme } from "@/content/thumbnails/accents"
import { useRecordView } from "@/content/useRecordView"
import { NavBar } from "@/design/bars/NavBar"
import { Stack } from "@/design/Stack"
import { ContentType } from "@/domain/contentKinds"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { UnreadScreen } from "../shared/UnreadScreen"
import { AuthorModal } from "./AuthorModal"
import { GuideMenu } from "./GuideMenu"

export interface GuideParams {
  slug: string
  /** A guide that the caller has loaded. Only its slug is used. */
  guide: { slug: string }
  /** Where the reader came from, for analytics. */
  originInfo: string
}

const Guide = ({ guide, theme }: { guide: GuideDetail; theme: GuideTheme }) => {
  const { top, bottom } = useSafeAreaInsets()
  const [page, setPage] = useState(0)
  const [isInformationOpen, setIsInformationOpen] = useState(false)
  // Turning a page renders Guide again, but the content is split anew only when it changes. These
  // pages serve the titles alone, as the renderer gets the whole content; the page number it
  // reports must count the same pages.
  const pages = useMemo(() => splitPages(guide.guideContent), [guide.guideContent])
  return (
    <Stack grow color={guideTheme[theme].background} paddingTop={top + 24} paddingBottom={bottom}>
      <NavBar
        title={getPageTitle(pages[page]) ?? guide.title}
        textColor={`guide.${theme}`}
        containerStyle={{ alignItems: "flex-start" }}
        // The menu opens over the pages.
        style={{ marginHorizontal: 24, zIndex: 1 }}
        RightComponent={
          <Stack gap={12} alignSelf="flex-start">
            <FavoriteButton type={ContentType.guide} contentId={guide.id} logItem={guide} />
            <GuideMenu guide={guide} openInformation={() => setIsInformationOpen(true)} />
          </Stack>
        }
      />
      <PaginatedGuideRenderer
        slug={guide.slug}
        theme={theme}
        guideContent={guide.guideContent}
        recommendations={guide.recommendations}
        featureRecommendations={guide.featureRecommendations}
        onPageChange={setPage}
        footerStyle={{ paddingHorizontal: 24 }}
      />
      <AuthorModal
        title={guide.title}
        authors={guide.authors}
        fromAuthors={guide.fromAuthors}
        updatedAt={guide.updatedAt}
        isVisible={isInformationOpen}
        onClose={() => setIsInformationOpen(false)}
      />
    </Stack>
  )
}

const GuideScreen = () => {
  const { slug, guide: known, originInfo } = useScreenParams(COMMON_SCREEN_STACK.GUIDE_SLIDER)
  // The link that GuideMenu shares carries a slug, while another caller may pass a guide it has
  // loaded. The slug wins when both are there.
  const reading = useGuideDetailQuery(slug ?? known?.slug)
  const { data: guide } = reading
  // Hooks can't be called conditionally, so this one also runs while guide is still undefined.
  useRecordView("guide", guide, originInfo)
  // The theme check narrows the type too, which Guide relies on when it looks up its background in
  // guideTheme.
  return guide?.guideContent && isGuideTheme(guide.theme) ? (
    <Guide guide={guide} theme={guide.theme} />
  ) : (
    <UnreadScreen reading={reading} />
  )
}

export default GuideScreen
