/*
 * Brings content from several sources into one list of stories with a common shape: a kind, its
 * content, a seen flag and a render id. Tips and the week are wrapped as they are, while featured
 * and selected content first gets a target and is dropped if it has no story form. The order in
 * which the sources are added is the order on screen. Nothing is fetched or stored here, so the
 * same input gives the same list.
 */
import type { ContentCardData } from "@/api/content/contentCards"
import type { FamilyDailyTip } from "@/api/content/dailyTips"
import type { FamilySelectionItem } from "@/api/content/familySelection"
import type { FeaturedContent } from "@/api/content/featuredContent"
import type { FertiTip } from "@/api/content/fertiTips"
import type { PregnancyWeekContent } from "@/api/content/pregnancyWeeks"
import type { FamilyWeeklyTip } from "@/api/content/weeklyTips"
import type { AccentName } from "@/design/tokens"
import { ContentType } from "@/domain/contentKinds"
import type { Kid } from "@/domain/user"

/** The person that a story is for. Without a child it is for one of several. */
export type StoryTarget =
  | { type: "pregnancy" }
  | { type: "child"; meta?: Kid }
  | { type: "user"; meta: { firstName: string; image?: string } }

export const TARGET_ACCENTS: Record<StoryTarget["type"], AccentName> = {
  pregnancy: "sea",
  child: "mandarin",
  user: "lilac",
}

/**
 * The type tells which source the content came from. It is part of the render id, so an article
 * that is both featured and selected gives two stories.
 */
export interface ContentStory {
  target: StoryTarget
  item: ContentCardData
  type: "featured" | "selected"
}

/**
 * The keys are the values of contentType, and each one is tied to the content that its slides
 * receive.
 */
export interface StoryContents {
  dailyTip: FamilyDailyTip
  weeklyTip: FamilyWeeklyTip
  fertiTip: FertiTip
  pregnancyWeekContent: PregnancyWeekContent
  article: ContentStory
  guide: ContentStory
  masterclass: ContentStory
}

export type StoryKind = keyof StoryContents

/**
 * Builds one object type per kind and joins them in a union. A check of contentType therefore also
 * narrows content.
 */
export type HomeStoryItem = {
  [Kind in StoryKind]: {
    renderId: string
    contentType: Kind
    seen: boolean
    content: StoryContents[Kind]
  }
}[StoryKind]

interface StorySources {
  daily?: readonly FamilyDailyTip[]
  weekly?: readonly FamilyWeeklyTip[]
  fertiTip?: FertiTip
  week?: PregnancyWeekContent | null
  /**
   * The week's flag comes ready-made; the other stories ask checkIsSeen.
   */
  isWeekSeen: boolean
  featured?: readonly FeaturedContent[]
  selected?: readonly FamilySelectionItem[]
  children: readonly Kid[]
  user: { firstName: string; image?: string }
  checkIsSeen: (item: { type: ContentType; id: number }) => boolean
}

/**
 * For example, "selected", "article", 3 and "child-4" give "selected-article-3-child-4".
 */
const makeId = (...parts: (string | number)[]) => parts.join("-")

/**
 * Returns the target with the text that marks its owner in the render id. The child's id is part
 * of it, since the same article may be selected for two children.
 */
const getSelectedTarget = (
  entry: FamilySelectionItem,
  user: StorySources["user"],
): [StoryTarget, string] => {
  if (entry.type === "selected-pregnancy") return [{ type: "pregnancy" }, "pregnancy"]
  if (entry.type === "selected-child")
    return [{ type: "child", meta: entry.child }, `child-${entry.child.id}`]
  return [{ type: "user", meta: user }, "user"]
}

/**
 * Keeps the first of the features that share a content type and id. Featured render ids carry no
 * owner, so a repeat would produce the same id twice.
 */
const dropRepeated = (featured: readonly FeaturedContent[]) => {
  const known = new Set<string>()
  return featured.filter(({ content: { type, id } }) => {
    const key = makeId(type, id)
    // Set.add returns the set, which is truthy, so a new key is recorded and kept in one step.
    return !known.has(key) && known.add(key)
  })
}

/** Makes the list of stories: tips, the pregnancy's week, then featured and selected content. */
export const getStoryItems = ({
  daily = [],
  weekly = [],
  fertiTip,
  week,
  isWeekSeen,
  featured = [],
  selected = [],
  children,
  user,
  checkIsSeen,
}: StorySources): HomeStoryItem[] => {
  // Gives a list of one story, or an empty one for content without slides such as a folder, so
  // that callers can spread the result without a check.
  const makeContentStory = (content: ContentStory, ...owner: string[]): HomeStoryItem[] => {
    const { type: contentType, id } = content.item
    if (contentType !== "article" && contentType !== "guide" && contentType !== "masterclass")
      return []
    const renderId = makeId(content.type, contentType, id, ...owner)
    return [{ renderId, contentType, seen: checkIsSeen(content.item), content }]
  }

  const stories: HomeStoryItem[] = [
    ...daily.map((content): HomeStoryItem => {
      // A daily tip belongs to a child or a pregnancy. The owner's id keeps the stories of twins
      // with the same tip apart: "dailyTip-1-4" and "dailyTip-1-5".
      const owner = content.type === "dt-child" ? content.child : content.pregnancy
      return {
        renderId: makeId("dailyTip", content.tip.id, owner.id),
        contentType: "dailyTip",
        seen: checkIsSeen({ type: ContentType.dailyTip, id: content.tip.id }),
        content,
      }
    }),
    ...weekly.map(
      (content): HomeStoryItem => ({
        renderId: makeId("weeklyTip", content.tip.id, content.child.id),
        contentType: "weeklyTip",
        seen: checkIsSeen({ type: ContentType.weeklyTip, id: content.tip.id }),
        content,
      }),
    ),
  ]
  if (fertiTip)
    stories.push({
      renderId: makeId("fertiTip", fertiTip.id),
      contentType: "fertiTip",
      seen: checkIsSeen({ type: ContentType.fertiTip, id: fertiTip.id }),
      content: fertiTip,
    })
  if (week)
    stories.push({
      renderId: makeId("pregnancyWeekContent", week.id),
      contentType: "pregnancyWeekContent",
      seen: isWeekSeen,
      content: week,
    })

  // Featured content names no child. With one child it must be that one; with several the target
  // has no meta.
  const child = children.length === 1 ? children[0] : undefined
  for (const { type, content: item } of dropRepeated(featured)) {
    const isForPregnancy = type === "pregnancy"
    // Content that isn't for a pregnancy is for a child, so it is left out when there are no
    // children.
    if (!isForPregnancy && !children.length) continue
    const target: StoryTarget = isForPregnancy
      ? { type: "pregnancy" }
      : { type: "child", meta: child }
    stories.push(...makeContentStory({ target, item, type: "featured" }))
  }
  for (const entry of selected) {
    // Selected content isn't searched for repeats. The owner is added to its id instead, and each
    // person keeps a story.
    const [target, owner] = getSelectedTarget(entry, user)
    stories.push(...makeContentStory({ target, item: entry.content, type: "selected" }, owner))
  }
  return stories
}
