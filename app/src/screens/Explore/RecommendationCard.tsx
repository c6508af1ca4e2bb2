/*
 * Draws the recommendations of one family member as a card: a pressable cover with title and
 * subtitle, a row for each highlight, and a button when there is more. The cover and the button
 * share one `onPress` from the parent, while each row opens its own content through
 * `useGoToContent`. Nothing is fetched here; the parent supplies texts, items and width. A
 * placeholder of the same width and cover height stands in during loading, so the layout shifts
 * little when data arrives.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import type { ContentCardData } from "@/api/content/contentCards"
import { useGoToContent } from "@/content/openContent"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { LinearGradient } from "@/design/LinearGradient"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import type { ContentType } from "@/domain/contentKinds"

/**
 * Typed as a full record, so a new content type does not compile until it has an icon here.
 */
const ICONS: Record<ContentType, IconName> = {
  article: "article",
  guide: "newsmode",
  masterclass: "headphones",
  dailyTip: "lightbulb",
  folder: "article",
  video: "animated_images",
  weeklyTip: "lightbulb",
  fertiTip: "lightbulb",
}

/**
 * Shared by the real cover and its placeholder; change it here so that both keep the same height.
 */
const COVER_HEIGHT = 200
/**
 * Goes from transparent to 75% opaque, to set off the inverse-coloured title and subtitle from a
 * light picture.
 */
const SHADE = [
  { offset: "0%", stopColor: colorTokens.content.primary, stopOpacity: "0" },
  { offset: "100%", stopColor: colorTokens.content.primary, stopOpacity: "0.75" },
]

/**
 * A component of its own because `useGoToContent` is a hook and needs one call per item, which a
 * loop in the parent could not do when the number of highlights changes.
 */
const Link = (item: ContentCardData) => {
  const open = useGoToContent({ ...item, pressOrigin: "recommendation" })
  return (
    <Card
      direction="row"
      align="center"
      gap={12}
      minHeight={48}
      paddingHorizontal={16}
      paddingVertical={4}
      radius="sm"
      onPress={open}
    >
      <Stack
        width={32}
        height={32}
        radius="round"
        color="accentSecondary"
        align="center"
        justify="center"
      >
        <Icon name={ICONS[item.type]} size={20} />
      </Stack>
      <Text font="bodyMdBold" numberOfLines={2} grow>
        {item.title}
      </Text>
      <Icon name="chevron_right" />
    </Card>
  )
}

interface RecommendationCardProps {
  title: string
  subtitle: string
  /**
   * An empty string means no picture: the image is left out and the card's accent colour shows
   * behind the shade.
   */
  cover: string
  highlights: readonly ContentCardData[]
  /**
   * True when more items exist than the highlights listed; it adds the divider and the button,
   * which the automatic top margin pushes to the bottom of a taller card.
   */
  hasMore: boolean
  width: number
  onPress: () => void
}

/** What is recommended for one member of the family. */
export const RecommendationCard = ({
  title,
  subtitle,
  cover,
  highlights,
  hasMore,
  width,
  onPress,
}: RecommendationCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER.SECTIONS.RECOMMENDATION" })
  return (
    <Card width={width} accentScope="mandarin">
      <Card
        height={COVER_HEIGHT}
        justify="flex-end"
        radius={0}
        color="accentSecondary"
        aria-label={`${title}, ${subtitle}`}
        onPress={onPress}
      >
        {cover ? <Image source={cover} style={StyleSheet.absoluteFill} /> : null}
        <LinearGradient config={SHADE} style={StyleSheet.absoluteFill} />
        <Stack padding={16} gap={4}>
          <Text font="h3" color="primaryInverse">
            {title}
          </Text>
          <Text font="bodySm" color="primaryInverse">
            {subtitle}
          </Text>
        </Stack>
      </Card>
      <Stack paddingVertical={8}>
        {highlights.map(item => (
          <Link key={`${item.type}${item.id}`} {...item} />
        ))}
      </Stack>
      {hasMore && (
        <Stack marginTop="auto" paddingBottom={8}>
          <Stack height={1} color="subtle" marginBottom={4} />
          <Button variant="ghost" label={t("SEE_MORE")} onPress={onPress} />
        </Stack>
      )}
    </Card>
  )
}

const LINES = ["first", "second", "third"]

/**
 * The text line is `width - 76` wide: 16 of padding on both sides, 32 for the circle and 12 for
 * the gap. A card 342 wide gets a line of 266.
 */
export const RecommendationCardPlaceholder = ({ width }: { width: number }) => (
  <Card width={width}>
    <PlaceholderLine width={width} height={COVER_HEIGHT} />
    <Stack padding={16} gap={16}>
      {LINES.map(key => (
        <Stack.Row key={key} align="center" gap={12}>
          <PlaceholderLine width={32} height={32} style={{ borderRadius: 16 }} />
          <PlaceholderLine width={width - 76} height={12} />
        </Stack.Row>
      ))}
    </Stack>
  </Card>
)
