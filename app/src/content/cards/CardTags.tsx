/*
 * Maps each content type to an icon and a translation key, and draws them as a small tag, with a
 * second tag for the reading time. The cards' spoken label takes its word from the same table, so
 * what is seen and what is heard stay alike.
 */
import { useTranslation } from "react-i18next"

import { Icon, type IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { ContentType } from "@/domain/contentKinds"

interface KindTag {
  iconName: IconName
  /**
   * A key, not a text: it is translated while rendering, since the table is built once, when the
   * module loads.
   */
  labelKey: string
}

/**
 * The Record type makes a new content type a compile error until it has an entry here. Icons may
 * repeat, as for the three kinds of tips, so the word is what tells such kinds apart.
 */
const KIND_TAGS: Record<ContentType, KindTag> = {
  article: { iconName: "article", labelKey: "COMMON.ARTICLE" },
  guide: { iconName: "newsmode", labelKey: "COMMON.GUIDE" },
  masterclass: { iconName: "headphones", labelKey: "COMMON.MASTERCLASS" },
  folder: { iconName: "article", labelKey: "COMMON.FOLDER" },
  video: { iconName: "animated_images", labelKey: "COMMON.VIDEO" },
  dailyTip: { iconName: "lightbulb", labelKey: "COMMON.DAILY_TIP" },
  weeklyTip: { iconName: "lightbulb", labelKey: "COMMON.WEEKLY_TIP" },
  fertiTip: { iconName: "lightbulb", labelKey: "COMMON.FERTI_TIP" },
}

/** What an item is, in a sign and a word. */
export const getTagFromContentType = (type: ContentType) => KIND_TAGS[type]

const CardTag = ({ iconName, label }: { iconName: IconName; label: string }) => (
  <Stack.Row align="center" gap={4}>
    <Icon name={iconName} size={12} color="secondary" />
    <Text font="bodySm" color="secondary" numberOfLines={1}>
      {label}
    </Text>
  </Stack.Row>
)

interface CardTagsProps {
  type: ContentType
  /**
   * Undefined, an empty text and 0 all leave the time's tag out; a number such as 5 is turned into
   * a text.
   */
  readingTime?: string | number
}

/** The kind of an item and the time it takes. */
export const CardTags = ({ type, readingTime }: CardTagsProps) => {
  const { t } = useTranslation()
  const { iconName, labelKey } = getTagFromContentType(type)
  return (
    <Stack.Row wrap align="center" style={{ columnGap: 8, rowGap: 4 }}>
      <CardTag iconName={iconName} label={t(labelKey)} />
      {readingTime ? <CardTag iconName="schedule" label={String(readingTime)} /> : null}
    </Stack.Row>
  )
}
