/*
 * Decides which accent or palette a content item is shown in. Each function goes by another trait:
 * the theme, the categories of an article, or the kind of a tip. They depend on their arguments
 * and the fixed tables alone, and the guide palette also defines which theme names are known.
 */
import { type AccentName, colorTokens } from "@/design/tokens"
import { ContentType } from "@/domain/contentKinds"

const { content } = colorTokens

/** The colours of a guide: of its pages, and of its thumbnail. */
export const guideTheme = {
  theme1: {
    background: "#DAEFEC",
    color: content["guide.theme1"],
    accent: "#FFFFFF50",
    thumbnail: { background: "#41B7AC", accent: "#AADEDA" },
  },
  theme2: {
    background: "#F8F2E9",
    color: content["guide.theme2"],
    accent: "#FFFFFF70",
    thumbnail: { background: "#EFA962", accent: "#FFCA94" },
  },
  theme3: {
    background: "#EAE7F7",
    color: content["guide.theme3"],
    accent: "#FFFFFF50",
    thumbnail: { background: "#AB8BE0", accent: "#DDCAFC" },
  },
} as const

export type GuideTheme = keyof typeof guideTheme

/**
 * Own keys only, so an inherited name such as "toString" doesn't pass as a theme. Callers may
 * index guideTheme once this is true.
 */
export const isGuideTheme = (theme?: string): theme is GuideTheme =>
  !!theme && Object.hasOwn(guideTheme, theme)

/**
 * The Record type makes a theme added to guideTheme a type error until it has an accent here.
 */
const THEME_ACCENTS: Record<GuideTheme, AccentName> = {
  theme1: "sea",
  theme2: "mandarin",
  theme3: "lilac",
}

/** None for a theme that isn't known: what surrounds the item then colours it. */
export const getAccentByTheme = ({ theme }: { theme?: string }): AccentName | undefined => {
  if (!theme) return "neutral"
  return isGuideTheme(theme) ? THEME_ACCENTS[theme] : undefined
}

/** The first group that an article belongs to colours it. */
const CATEGORY_GROUPS: { accent: AccentName; slugs: string[] }[] = [
  {
    accent: "sea",
    slugs: ["pregnancydaily", "birthcomplication", "pregnancy psychology", "birthpreparation"],
  },
  {
    accent: "mandarin",
    slugs: [
      "food",
      "breastfeeding",
      "school",
      "education",
      "Parental emotions",
      "pediatric",
      "sleep",
      "motorskills",
      "parenthood",
      "babyarrival",
    ],
  },
  { accent: "lilac", slugs: ["Women'shealth", "postpartum"] },
]

export const getAccentByArticle = ({
  categories,
}: {
  categories?: readonly { slug?: string }[]
}): AccentName => {
  if (!categories) return "neutral"
  // The order of the groups decides, not that of the article's categories: one in "food" and then
  // "pregnancydaily" is sea. Slugs must match exactly, with their capitals and spaces.
  const group = CATEGORY_GROUPS.find(({ slugs }) =>
    categories.some(({ slug }) => !!slug && slugs.includes(slug)),
  )
  // An empty list, or one without a known slug, ends here as mandarin; only a missing list is
  // neutral.
  return group?.accent ?? "mandarin"
}

export const getAccentByTips = ({
  type,
  isPregnancy = false,
}: {
  type: ContentType
  isPregnancy?: boolean
}): AccentName => {
  if (type === ContentType.fertiTip) return "lilac"
  // The flag matters for daily tips alone: they are mandarin without it and sea with it, while
  // weekly tips stay mandarin either way.
  const isForChild = type === ContentType.dailyTip && !isPregnancy
  return isForChild || type === ContentType.weeklyTip ? "mandarin" : "sea"
}
