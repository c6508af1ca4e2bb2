/*
 * Shows a folder's cover with buttons to share it and mark it as a favorite, then its summary and
 * how many guides and articles it holds. The counts are worked out from the content of the steps,
 * not read from the folder. Sharing builds a link from the folder's id and logs the method that
 * was used.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import { logShareFolder } from "@/analytics/contentEvents"
import type { FolderStep, ProgramDetail } from "@/api/content/contentDetails"
import { FavoriteButton } from "@/content/FavoriteButton"
import { IconBulletList } from "@/content/lists/IconBulletList"
import { IconTextList, type IconTextRow } from "@/content/lists/IconTextList"
import { ShareButton } from "@/content/reading/ShareButton"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Card } from "@/design/Card"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { CONTENT_TYPE_TO_RELATION_TO, ContentType } from "@/domain/contentKinds"
import { DYNAMIC_LINKS, dynamicLinksOrigin } from "@/navigation/deepLinks"

/**
 * Joins the content of the steps into one list and counts the entries of one kind. An article that
 * is in two steps counts twice.
 */
const countContent = (steps: readonly FolderStep[], kind: "article" | "guide") =>
  steps
    .flatMap(({ content }) => content)
    .filter(({ relationTo }) => relationTo === CONTENT_TYPE_TO_RELATION_TO[kind]).length

const useContentRows = (steps: readonly FolderStep[]): IconTextRow[] => {
  const { t } = useTranslation("translation", { keyPrefix: "FOLDER.SUMMARY" })
  // A count of 0 gives an empty text, which the filter drops. With 2 guides and no articles one
  // row is left, and with neither the list is empty. The rows are built again when the steps or
  // the language function change.
  return useMemo(() => {
    const guides = countContent(steps, ContentType.guide)
    const articles = countContent(steps, ContentType.article)
    return [
      { iconName: "newsmode" as const, text: guides ? t("GUIDE", { count: guides }) : "" },
      { iconName: "article" as const, text: articles ? t("POST", { count: articles }) : "" },
    ].filter(({ text }) => text)
  }, [steps, t])
}

/**
 * The buttons come after the image in the cover's stack, so they are drawn over it. The logged age
 * level and category are the first of their lists, or undefined when a list is empty, and a
 * missing title is logged as an empty text.
 */
const FolderButtons = ({ folder }: { folder: ProgramDetail }) => {
  const { t } = useTranslation()
  const { id, title, age_levels, categories } = folder
  return (
    <Stack.Row gap={12} style={styles.buttons}>
      <ShareButton
        options={{
          message: t("GLOBAL.SHARE.FOLDER"),
          url: `${dynamicLinksOrigin}${DYNAMIC_LINKS.FOLDER}?id=${id}`,
        }}
        onShared={method =>
          void logShareFolder({
            folder_id: id,
            folder_title: title ?? "",
            folder_age_level: age_levels[0]?.name,
            folder_category: categories[0]?.slug,
            method,
          })
        }
      />
      <FavoriteButton type={ContentType.folder} contentId={id} logItem={folder} />
    </Stack.Row>
  )
}

type SummaryTabProps = TabScrollViewProps & { folder: ProgramDetail }

/** What the folder is about and what it holds. */
export const SummaryTab = ({ folder, ...page }: SummaryTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOLDER.SUMMARY" })
  // This has to be the same steps that StepTab gets, or the counts here would differ from the
  // cards there.
  const rows = useContentRows(folder.program_steps)
  return (
    <TabScrollView {...page}>
      <Stack color="accentTertiary" aspectRatio={16 / 11}>
        <Image
          source={folder.cover?.url}
          contentFit="cover"
          transition={200}
          style={StyleSheet.absoluteFill}
        />
        <FolderButtons folder={folder} />
      </Stack>
      <Stack padding={16} gap={24}>
        <Stack gap={16}>
          <Text font="h2" role="heading">
            {t("TITLE")}
          </Text>
          <Card padding={16}>
            <IconBulletList content={folder.summary} />
          </Card>
        </Stack>
        <Stack gap={16}>
          <Text font="h2" role="heading">
            {t("SUBTITLE")}
          </Text>
          <Card padding={16}>
            <IconTextList data={rows} />
          </Card>
        </Stack>
      </Stack>
    </TabScrollView>
  )
}

/**
 * Placed against the cover's stack, 16 from its right edge and 8 from its bottom.
 */
const styles = StyleSheet.create({ buttons: { position: "absolute", right: 16, bottom: 8 } })
