/**
 * Names the kinds of content in the several spellings that the app uses, and translates between
 * them. A content type such as "dailyTip" leads to the favorite type "dailyTips", and from either
 * one a viewed group can be looked up. A new kind needs an entry in the full tables, which the
 * compiler demands, and in the partial ones, where it doesn't.
 */
export const ContentType = {
  article: "article",
  guide: "guide",
  masterclass: "masterclass",
  dailyTip: "dailyTip",
  folder: "folder",
  video: "video",
  weeklyTip: "weeklyTip",
  fertiTip: "fertiTip",
} as const
export type ContentType = (typeof ContentType)[keyof typeof ContentType]

export const FavoriteType = {
  posts: "posts",
  guides: "guides",
  masterclasses: "masterclasses",
  dailyTips: "dailyTips",
  programs: "programs",
  partnerVideos: "partnerVideos",
  weeklyTips: "weeklyTips",
  fertiTips: "fertiTips",
} as const
export type FavoriteType = (typeof FavoriteType)[keyof typeof FavoriteType]

/**
 * Several words are hyphenated, unlike in FavoriteType: "daily-tips" here, "dailyTips" there. The
 * two can't be exchanged.
 */
export const ExploreIndex = {
  Posts: "posts",
  Guides: "guides",
  Masterclasses: "masterclasses",
  DailyTips: "daily-tips",
  Programs: "programs",
  PartnerVideos: "partner-videos",
  WeeklyTips: "weekly-tips",
  FertiTips: "ferti-tips",
} as const
export type ExploreIndex = (typeof ExploreIndex)[keyof typeof ExploreIndex]

export const ToolsIndex = {
  ItemSuggestions: "item-suggestions",
  Recipes: "recipes",
  PregnancyQuestions: "pregnancy-questions",
} as const
export type ToolsIndex = (typeof ToolsIndex)[keyof typeof ToolsIndex]

/** The groups in which the service records what was viewed. Folders aren't recorded. */
export type ViewedGroup = Exclude<FavoriteType, "programs">

/**
 * The satisfies check demands an entry for each content type, yet keeps the exact texts as the
 * types of the values.
 */
export const favoriteTypeFromContentType = {
  article: "posts",
  guide: "guides",
  masterclass: "masterclasses",
  dailyTip: "dailyTips",
  folder: "programs",
  video: "partnerVideos",
  weeklyTip: "weeklyTips",
  fertiTip: "fertiTips",
} as const satisfies Record<ContentType, FavoriteType>

/**
 * The reverse of the table above, to be changed together with it: article gives posts, and posts
 * gives article.
 */
export const contentTypeFromFavoriteType = {
  posts: "article",
  guides: "guide",
  masterclasses: "masterclass",
  dailyTips: "dailyTip",
  programs: "folder",
  partnerVideos: "video",
  weeklyTips: "weeklyTip",
  fertiTips: "fertiTip",
} as const satisfies Record<FavoriteType, ContentType>

/**
 * Has no entry for programs, so a lookup can give undefined and callers must allow for it.
 */
export const viewedGroupFromFavoriteType: Partial<Record<FavoriteType, ViewedGroup>> = {
  posts: "posts",
  guides: "guides",
  masterclasses: "masterclasses",
  dailyTips: "dailyTips",
  partnerVideos: "partnerVideos",
  weeklyTips: "weeklyTips",
  fertiTips: "fertiTips",
}

/**
 * Here folder is the kind without an entry.
 */
export const viewedGroupFromContentType: Partial<Record<ContentType, ViewedGroup>> = {
  article: "posts",
  guide: "guides",
  masterclass: "masterclasses",
  dailyTip: "dailyTips",
  video: "partnerVideos",
  weeklyTip: "weeklyTips",
  fertiTip: "fertiTips",
}

export const CONTENT_TYPE_TO_RELATION_TO = {
  article: "post",
  guide: "guide",
  masterclass: "masterclass",
  dailyTip: "daily-tip",
  folder: "program",
  video: "video",
  weeklyTip: "weekly-tip",
  fertiTip: "ferti-tip",
} as const satisfies Record<ContentType, string>
