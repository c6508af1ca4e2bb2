/*
 * Draws one piece of content as a row with its picture, its title and a line of details. The type
 * selects icon, label and target screen from a single table, and the slug is all that the target
 * screen receives. The content comes in complete through the props, so nothing is loaded here.
 */
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { ContentType } from "@/domain/contentKinds"
import { push } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import type { OfferContent } from "./useParentOfferContent"

/**
 * Needs an entry for each type that OfferContent allows. The const assertion keeps the icon names
 * and routes as literal types.
 */
const KINDS = {
  [ContentType.article]: {
    icon: "article",
    label: "COMMON.ARTICLE",
    route: COMMON_SCREEN_STACK.POST_DETAIL_SCREEN,
  },
  [ContentType.guide]: {
    icon: "newsmode",
    label: "COMMON.GUIDE",
    route: COMMON_SCREEN_STACK.GUIDE_SLIDER,
  },
} as const

/** An article or a guide in a few lines; a press opens it. */
export const OfferContentCard = ({ type, slug, title, picture, readingTime }: OfferContent) => {
  const { t } = useTranslation()
  const { icon, label, route } = KINDS[type]
  // The filter drops an absent or empty reading time before the join, so the details then show the
  // label alone, without a trailing separator.
  return (
    <Card
      onPress={() => push(route, { slug })}
      aria-label={title}
      radius="lg"
      direction="row"
      gap={8}
      padding={8}
    >
      <Stack width={80} minHeight={80} radius="md" color="accentTertiary" overflow="hidden">
        <Image source={picture} contentFit="cover" style={{ flex: 1 }} />
      </Stack>
      <Stack grow gap={4}>
        <Text font="h4" numberOfLines={2}>
          {title}
        </Text>
        <Stack.Row gap={4} align="center">
          <Icon name={icon} size={12} color="secondary" />
          <Text font="bodySm" color="secondary">
            {[t(label), readingTime].filter(Boolean).join(" · ")}
          </Text>
        </Stack.Row>
      </Stack>
    </Card>
  )
}
