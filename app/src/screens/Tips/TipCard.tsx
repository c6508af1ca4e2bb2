/*
 * Draws a tip as a card of fixed height, with tags for its reading state and its label, then
 * title, an excerpt and the author. What it shows comes ready in a TipItem; the card holds no
 * state and reports a press to its caller. A placeholder of the same size hangs on the component
 * itself.
 */
import { useTranslation } from "react-i18next"

import { Author } from "@/content/reading/Author"
import { Card } from "@/design/Card"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { sanitizeMarkdown } from "@/domain/text"

import type { TipItem } from "./tipCards"

/**
 * Shared with the placeholder, so nothing jumps when the tip takes its place. Because it is fixed,
 * the title is cut after 2 lines and the content after 4.
 */
const HEIGHT = 296

const ToReadTag = ({ isRead }: { isRead: boolean }) => {
  const { t } = useTranslation("translation", { keyPrefix: "GLOBAL" })
  return (
    <Tag
      accent="sea"
      label={t(isRead ? "READ" : "TO_READ")}
      leftComponent={isRead ? { type: "icon", name: "check_circle_fill" } : undefined}
    />
  )
}

interface TipCardProps {
  item: TipItem
  width: number
  onPress: () => void
}

export const TipCard = ({ item, width, onPress }: TipCardProps) => {
  // A child puts an avatar into the label's tag, even without a picture, as null becomes undefined
  // there; without a child the tag has text alone.
  const { title, content, author, accent, isRead, label, child } = item
  return (
    <Card
      accentScope={accent}
      width={width}
      height={HEIGHT}
      padding={16}
      justify="space-between"
      onPress={onPress}
    >
      <Stack gap={16}>
        <Stack.Row align="center" gap={10}>
          <ToReadTag isRead={isRead} />
          <Tag
            label={label}
            numberOfLines={1}
            style={{ flexShrink: 1 }}
            leftComponent={child && { type: "avatar", picture: child.image ?? undefined }}
          />
        </Stack.Row>
        <Stack gap={8}>
          <Text font="h3" numberOfLines={2}>
            {title}
          </Text>
          {content && (
            <Text color="secondary" numberOfLines={4}>
              {sanitizeMarkdown(content)}
            </Text>
          )}
        </Stack>
      </Stack>
      {author && <Author author={author} accent={accent} />}
    </Card>
  )
}

// Needs the width the real card will get.
TipCard.Placeholder = ({ width }: { width: number }) => (
  <Card width={width} height={HEIGHT} padding={16} gap={16}>
    <PlaceholderLine width="40%" height={20} />
    <PlaceholderLine width="80%" height={24} />
    <PlaceholderLine width="100%" height={13} />
  </Card>
)
