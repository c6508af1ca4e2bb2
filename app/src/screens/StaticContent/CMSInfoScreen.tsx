/*
 * Shows a page that is fetched by its slug, below a cover that comes with the route. The cover and
 * its back button don't depend on the request, so they are there while a placeholder stands in for
 * the text.
 */
import { SafeAreaView } from "react-native-safe-area-context"

import { useStaticContent } from "@/api/content/staticContent"
import { Markdown } from "@/design/markdown/Markdown"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { CoverHeader } from "./CoverHeader"
import { CguPlaceholder } from "./placeholders"

/** An explanation from the content service, under a picture. */
const CMSInfoScreen = () => {
  const { slug, cover } = useScreenParams(COMMON_SCREEN_STACK.CMS_INFO_SCREEN)
  const { data: page } = useStaticContent(slug)
  // Both the title and the text are needed. A page with an empty or null field keeps the
  // placeholder, just like one that hasn't arrived.
  const isReady = !!page?.title && !!page.content
  return (
    <SafeAreaView style={{ flex: 1 }}>
      <Stack.Scroll grow showsVerticalScrollIndicator={false}>
        <CoverHeader cover={cover} backVariant="secondary" />
        <Stack padding={16} gap={16}>
          {isReady ? (
            <>
              <Text font="h1" role="heading">
                {page.title}
              </Text>
              <Markdown content={page.content} />
            </>
          ) : (
            <CguPlaceholder />
          )}
        </Stack>
      </Stack.Scroll>
    </SafeAreaView>
  )
}

export default CMSInfoScreen
