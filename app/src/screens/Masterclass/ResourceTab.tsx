/*
 * Lists what accompanies a masterclass's episodes: a summary, and resources that are either links
 * to an article or a guide, or a piece of Markdown. ResourceTab drops episodes that have neither
 * and shows a notice if none remain. Episode draws one of the others, and Resource picks the form
 * of a block by its blockType.
 */
import { useTranslation } from "react-i18next"

import type { TrackDetail, TrackResource } from "@/api/content/contentFormatters"
import { NoContent } from "@/content/NoContent"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Markdown } from "@/design/markdown/Markdown"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { push } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

interface LinkProps {
  icon: IconName
  label: string
  /**
   * Limited to these two because both are opened with nothing but a slug.
   */
  screen: typeof COMMON_SCREEN_STACK.POST_DETAIL_SCREEN | typeof COMMON_SCREEN_STACK.GUIDE_SLIDER
  slug: string
}

/**
 * The row is at least 44 high to stay easy to hit, though icon and text are smaller.
 */
const Link = ({ icon, label, screen, slug }: LinkProps) => (
  <Pressable
    role="link"
    feedback="opacity"
    direction="row"
    align="center"
    gap={12}
    minHeight={44}
    onPress={() => push(screen, { slug })}
  >
    <Icon name={icon} color="accentPrimary" />
    <Text grow decorationLine="underline">
      {label}
    </Text>
  </Pressable>
)

/**
 * The blockType check also narrows the type: post can be read in the first branch alone, guide in
 * the second. A new kind of block would land in the Markdown branch, so it needs its own check
 * before that.
 */
const Resource = (block: TrackResource) => {
  const { t } = useTranslation("translation", { keyPrefix: "MASTERCLASS.RESOURCE" })
  if (block.blockType === "track_resource_post_wrappers")
    return (
      <Link
        icon="article"
        label={t("ARTICLE", { title: block.post.title })}
        screen={COMMON_SCREEN_STACK.POST_DETAIL_SCREEN}
        slug={block.post.slug}
      />
    )
  if (block.blockType === "track_resource_guide_wrappers")
    return (
      <Link
        icon="newsmode"
        label={t("GUIDE", { title: block.guide.title })}
        screen={COMMON_SCREEN_STACK.GUIDE_SLIDER}
        slug={block.guide.slug ?? ""}
      />
    )
  // What remains carries its text in content. The flex lets long Markdown wrap beside the icon
  // instead of running out of the row.
  return (
    <Stack.Row gap={12}>
      <Icon name="link" color="accentPrimary" />
      <Markdown.Memo content={block.content} style={{ flex: 1 }} />
    </Stack.Row>
  )
}

const Episode = ({ order, summary, resources }: TrackDetail) => {
  const { t } = useTranslation("translation", { keyPrefix: "MASTERCLASS.RESOURCE" })
  // Both parts use a ternary with null and not &&. An empty resource list would otherwise yield
  // the number 0, and React Native fails on a bare number outside a Text.
  return (
    <Stack gap={16}>
      <Text font="h2" role="heading">
        {t("EPISODE", { number: order })}
      </Text>
      {summary ? (
        <Stack gap={8}>
          <Text font="h3" role="heading" aria-level={3}>
            {t("SUMMARY")}
          </Text>
          <Markdown.Memo content={summary} />
        </Stack>
      ) : null}
      {resources.length ? (
        <Stack gap={8}>
          <Text font="h3" role="heading" aria-level={3}>
            {t("ADDITIONAL")}
          </Text>
          {resources.map((block, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: blocks have no ids and never move
            <Resource key={place} {...block} />
          ))}
        </Stack>
      ) : null}
    </Stack>
  )
}

/**
 * The scroll props come from the tab container and are passed through untouched.
 */
type ResourceTabProps = TabScrollViewProps & { tracks?: readonly TrackDetail[] }

/** Texts and exercises that accompany the episodes. */
export const ResourceTab = ({ tracks = [], ...page }: ResourceTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "GLOBAL.NO_RESOURCE" })
  // One of the two is enough: an episode with a summary and no resources stays, and so does the
  // reverse. Missing tracks count as an empty list and lead to the notice.
  const episodes = tracks.filter(({ resources, summary }) => resources.length || summary)
  return (
    <TabScrollView {...page}>
      <Stack paddingHorizontal={16} gap={24}>
        {episodes.length ? (
          episodes.map(episode => (
            <Stack key={episode.id} gap={24}>
              <Episode {...episode} />
              {episode !== tracks.at(-1) && <Stack height={1} color="subtle" />}
            </Stack>
          ))
        ) : (
          <NoContent
            iconName="custom:health_pro_shrug"
            title={t("TITLE_INCOMING")}
            description={t("DESCRIPTION_MASTERCLASS_RESSOURCES")}
            style={{ marginTop: 40 }}
          />
        )}
      </Stack>
    </TabScrollView>
  )
}
