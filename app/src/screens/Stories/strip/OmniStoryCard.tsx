/*
 * Turns a story of any supported kind into a small card for the home's row. getCardLook first
 * translates the story into a plain description of accent, badge, title and picture, and
 * OmniStoryCard then renders that description without asking again what kind of story it was. A
 * kind without a look gives no card at all.
 */
import { memo, type ReactNode } from "react"
import { useTranslation } from "react-i18next"
import type { ViewStyle } from "react-native"

import { getTagFromContentType } from "@/content/cards/CardTags"
import type { ContentColor } from "@/design/colors"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Text } from "@/design/Text"
import { fitWords } from "@/design/titleFont"
import type { AccentName } from "@/design/tokens"
import type { ContentType } from "@/domain/contentKinds"

import { type ContentStory, type HomeStoryItem, TARGET_ACCENTS } from "../feed/storyItems"
import type { BadgeDescriptor } from "./Badge"
import { StoryCard } from "./StoryCard"

/** Less than there is between the margins, as bold letters are wide. */
const TITLE_WIDTH = StoryCard.width - 30

/**
 * Negative offsets push the picture past the card's lower right edge, so part of it is cropped.
 */
const CORNER = { right: -20, bottom: -16 }

interface CardIconProps {
  name: IconName
  /** The share of the card's width. */
  share?: number
  /**
   * The defaults in CardIcon suit most pictures here; the microphone overrides this one.
   */
  color?: ContentColor
  /**
   * Replaces CORNER as a whole and isn't merged with it, so a caller that just wants to add a
   * rotation has to spread CORNER itself, as the weekly tip does.
   */
  place?: ViewStyle
}

const CardIcon = ({
  name,
  share = 1,
  color = "accentTertiaryContrast",
  place = CORNER,
}: CardIconProps) => (
  <Icon
    name={name}
    size={share * StoryCard.width}
    color={color}
    aria-hidden
    style={[{ position: "absolute" }, place]}
  />
)

const CardSheet = ({ name }: { name: PictogramName }) => (
  <Pictogram
    name={name}
    size={StoryCard.width}
    style={{ position: "absolute", opacity: 0.4, ...CORNER, transform: [{ rotate: "-20deg" }] }}
  />
)

/**
 * A look carries either a title of its own or a titleKey, and the title wins if both are there.
 */
interface CardLook {
  accentScope: AccentName
  badge: BadgeDescriptor
  /** The key of its text. */
  titleKey?: string
  title?: string
  /** The kind of content, if the title doesn't tell it. */
  kind?: ContentType
  picture: ReactNode
}

/**
 * The common look of articles, guides and masterclasses: they bring their own title, and their
 * kind is kept for the spoken label because the title alone doesn't reveal it.
 */
const ofContent = ({ target, item }: ContentStory, picture: ReactNode): CardLook => ({
  accentScope: TARGET_ACCENTS[target.type],
  badge: target,
  title: item.title,
  kind: item.type,
  picture,
})

const getCardLook = (story: HomeStoryItem): CardLook | undefined => {
  switch (story.contentType) {
    case "dailyTip": {
      const { content } = story
      // Decides both accent and badge, so the two can't disagree about whom the tip is for.
      const isForChild = content.type === "dt-child"
      return {
        accentScope: isForChild ? "mandarin" : "sea",
        badge: isForChild ? { type: "child", meta: content.child } : { type: "pregnancy" },
        titleKey: "DAILY_TIP",
        picture: <CardIcon name="custom:lightbulb" />,
      }
    }
    case "weeklyTip":
      return {
        accentScope: "mandarin",
        badge: { type: "child", meta: story.content.child },
        titleKey: "WEEKLY_TIP",
        picture: (
          <CardIcon name="custom:puzzle" place={{ ...CORNER, transform: [{ rotate: "25deg" }] }} />
        ),
      }
    case "fertiTip":
      return {
        accentScope: "lilac",
        badge: { type: "fertility" },
        titleKey: "FERTI_TIP",
        picture: <CardIcon name="custom:sapling" place={{ left: -5, bottom: 0 }} />,
      }
    // At a share of 1.5 the icon is 144 wide on a card of 96. Placed at -56 from the left it ends
    // at 88, so its left part is cut off.
    case "pregnancyWeekContent":
      return {
        accentScope: "sea",
        badge: { type: "pregnancy" },
        titleKey: "PREGNANCY_WEEK_CONTENT",
        picture: <CardIcon name="custom:pregnancy" share={1.5} place={{ left: -56, bottom: 0 }} />,
      }
    case "article":
      return ofContent(story.content, <CardSheet name="SheetWithCover" />)
    case "guide":
      return ofContent(story.content, <CardSheet name="SheetWithPaperclipFilled" />)
    case "masterclass": {
      const place = { right: -24, bottom: -20 }
      const picture = (
        <CardIcon name="custom:microphone" share={1.1} color="accentTertiary" place={place} />
      )
      // The accent comes after the spread to override the one of the target: a masterclass is
      // lilac whomever it is for, as on its slides.
      return { ...ofContent(story.content, picture), accentScope: "lilac" }
    }
    default:
      return undefined
  }
}

interface OmniStoryCardProps {
  story: HomeStoryItem
  index: number
  onPress: (index: number) => void
}

/**
 * memo helps as long as the parent passes the same onPress each time. The card therefore hands
 * back its index, so one function can serve the whole row.
 */
export const OmniStoryCard = memo(({ story, index, onPress }: OmniStoryCardProps) => {
  const { t } = useTranslation()
  const look = getCardLook(story)
  // Comes after the hook, which has to run on each render, and before look is taken apart.
  if (!look) return null
  const { accentScope, badge, titleKey, kind, picture } = look
  const title = look.title ?? t(`HOME.STORIES.${titleKey}.CARD`)
  // For a kind labelled "Guide" and the title "Sleep" this is "Guide: Sleep"; the label below then
  // adds whether it was read. The visible title stays without the kind.
  const name = kind ? `${t(getTagFromContentType(kind).labelKey)}: ${title}` : title
  // fitWords chooses between the two fonts for a width of 96 - 30 = 66. Beyond that the text may
  // shrink to 0.8 of its size within three lines.
  return (
    <StoryCard
      accentScope={accentScope}
      seen={story.seen}
      badge={badge}
      aria-label={`${name}, ${t(story.seen ? "GLOBAL.READ" : "GLOBAL.TO_READ")}`}
      testID={`story ${story.renderId}`}
      title={
        <Text
          font={fitWords(title, TITLE_WIDTH, "bodySmBold", "bodyXsBold")}
          numberOfLines={3}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
        >
          {title}
        </Text>
      }
      onPress={() => onPress(index)}
    >
      {picture}
    </StoryCard>
  )
})
