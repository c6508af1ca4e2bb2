/*
 * Shows a text page that is fetched by its slug, with a navigation bar and, if known, the day of
 * its last change. Until the page has both a title and a text, placeholders take its place.
 */
import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"

import { useStaticContent } from "@/api/content/staticContent"
import { NavBar } from "@/design/bars/NavBar"
import { Markdown } from "@/design/markdown/Markdown"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { CguPlaceholder, NavBarPlaceholder } from "./placeholders"

const StaticContentsScreen = () => {
  const { t } = useTranslation()
  const { slug } = useScreenParams(COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN)
  const { data: page } = useStaticContent(slug)

  // This also holds for a page that is missing or has no text, so the state can last. The
  // placeholder bar therefore has a working back button. Past this point the title and content are
  // known to be filled.
  if (!page?.title || !page.content) {
    return (
      <SafeAreaView style={{ flex: 1, padding: 16, gap: 16 }}>
        <NavBarPlaceholder />
        <CguPlaceholder />
      </SafeAreaView>
    )
  }
  return (
    <Stack.Scroll grow>
      <SafeAreaView style={{ padding: 16, gap: 16 }}>
        <NavBar title={page.title} />
        {page.lastUpdate && (
          <Text color="secondary">
            {t("SETTINGS.CGU_CGV.CGU.NAV_TITLE", {
              date: localDate(page.lastUpdate).format("DD/MM/YYYY"),
            })}
          </Text>
        )}
        <Markdown content={page.content} />
      </SafeAreaView>
    </Stack.Scroll>
  )
}

export default StaticContentsScreen
