/*
 * Builds the loggers with which features report what users read, hear, search and share. Most are
 * `eventLogger` closed over one event name, so the type argument is the contract for the record
 * and the keys travel exactly as written. On a call the record goes to `logEvent` in the
 * enrichment, which reads the current screen, language and market at that moment, lays the record
 * over them and turns values into texts. The client then waits for the first draw and sends the
 * result. The tip loggers reshape their record first, through private loggers with a looser type.
 */
import { bareEventLogger, type EventProperties, eventLogger } from "./enrichment"
import {
  BABY_3D,
  CHILD_MONTH_CONTENT,
  CONTENT,
  DAILY_TIP,
  EXPLORER,
  FAQ_PREGNANCY,
  FAQ_PURCHASE,
  FERTI_TIP,
  LISTEN_TO_CONTENT,
  MISC_EVENTS,
  PREGNANCY_WEEK_CONTENT,
  RECIPES,
  STORIES,
  WEEKLY_TIP,
  WRAPS,
} from "./events"

// Of several age levels and categories only the first is sent: the level's name, the category's
// slug. `method` is what the share sheet returns.

type Id = number | string

// Content library

export const logViewContent = eventLogger<{
  content_type: "guide" | "post"
  item_id: Id
  item_slug?: string
  item_category?: string
  item_agelevel?: string
  /**
   * Required, and it replaces the origin that the enrichment works out, even "notification" or
   * "deep-link", because the record is spread after the context.
   */
  origin_screen: string
}>(CONTENT.VIEW)

export const logFavoriteContent = eventLogger<{
  content_type: string
  item_id: Id
  itemSlug?: string
  itemAgeLevel?: string
  itemCategory?: string
  /**
   * Leave the key out to report the current screen. A key that is present but undefined becomes
   * the text "undefined" and covers the screen from the context.
   */
  screen?: string
}>(CONTENT.ADD_FAVORITE)

export const logShare = eventLogger<{
  content_type: "post"
  item_id: Id
  item_slug: string
  item_age_level?: string
  item_category?: string
  method?: string
}>(CONTENT.SHARE)

export const logShareGuide = eventLogger<{
  guide_id: Id
  guide_slug?: string
  guide_age_level?: string
  guide_category?: string
  method?: string
}>(CONTENT.GUIDE_SHARE)

/**
 * The recorded event is "ProgramSelect", and the id key says program too, whereas sharing the same
 * kind of item uses `folder_` keys.
 */
export const logFolderSelect = eventLogger<{
  program_id: Id
  age_level?: string
  category?: string
  screen?: string
}>(CONTENT.FOLDER_SELECT)

export const logShareFolder = eventLogger<{
  folder_id: Id
  folder_title: string
  folder_age_level?: string
  folder_category?: string
  method?: string
}>(CONTENT.FOLDER_SHARE)

export const logMasterclassSelect = eventLogger<{
  masterclass_id: Id
  age_level?: string
  category?: string
  screen?: string
  expert?: string
  title?: string
}>(CONTENT.MASTERCLASS_SELECT)

export const logMasterclassPlayTrack = eventLogger<{
  masterclass_id: Id
  masterclass_title?: string
  age_level?: string
  category?: string
  expert: string
  track_id?: Id
  /**
   * Reaches the services as text, so track 3 is sent as "3".
   */
  track_order: number
  track_access?: string
  from: "classic" | "restartMasterclass"
}>(CONTENT.MASTERCLASS_PLAY_TRACK)

export const logShareMasterclass = eventLogger<{
  masterclass_id: Id
  masterclass_title?: string
  masterclass_age_level?: string
  masterclass_category?: string
  method?: string
}>(CONTENT.MASTERCLASS_SHARE)

export const logPlayVideo = eventLogger<{
  item_id: Id
  item_agelevel?: string
  item_category?: string
  screen?: string
}>(CONTENT.VIDEO_SELECT)

/**
 * `content_type` decides which other keys the compiler accepts: a post may have a slug, a
 * "FertiTip" its cycle, and "ChildMonthContent" has no id at all. One event name serves them all,
 * so this key is what tells them apart.
 */
type ListenedContent =
  | {
      content_type: "post"
      item_id: Id
      item_age_level?: string
      item_category?: string
      slug?: string
    }
  | {
      content_type: "dailyTip" | "PregnancyWeekContent" | "WeeklyTip"
      item_id: Id
      week_number?: number
      item_category?: string
    }
  | { content_type: "FertiTip"; item_id: Id; cycle_number?: number; cycle_position?: number }
  | { content_type: "ChildMonthContent" }

export const logListenToContent = eventLogger<ListenedContent>(LISTEN_TO_CONTENT)

// Tips and follow-up content

const NONE = "none"

/**
 * Typed loosely on purpose of the wrapper below, which adds a key; callers get the strict type
 * from the exported function.
 */
const viewDailyTip = eventLogger<EventProperties>(DAILY_TIP.VIEW)

/**
 * The default `content_type` stands before the spread, so a caller's own value replaces
 * "daily_tip".
 */
export const logViewDailyTip = (tip: {
  content_type?: string
  item_id: Id
  weekNumber?: number
  pregnancy: boolean
}) => viewDailyTip({ content_type: "daily_tip", ...tip })

export const logShareDailyTip = eventLogger<{
  tip_id: Id
  method?: string
  /**
   * Written `week_number` here but `weekNumber` in the view event. Keys are sent unchanged, so
   * renaming either one changes what the services receive.
   */
  week_number?: number
  pregnancy: boolean
}>(DAILY_TIP.SHARE)

interface WeeklyTip {
  id: Id
  category?: string
  weekNumber?: number
}

/**
 * Shared by the view and share events so that both describe a tip alike. An empty or missing
 * category becomes "none"; `weekNumber` keeps its key even without a value and is then sent as the
 * text "undefined".
 */
const describeWeeklyTip = ({ id, category, weekNumber }: WeeklyTip) => ({
  item_id: id,
  item_category: category || NONE,
  weekNumber,
})

const viewWeeklyTip = eventLogger<EventProperties>(WEEKLY_TIP.VIEW)
const shareWeeklyTip = eventLogger<EventProperties>(WEEKLY_TIP.SHARE)

/** `offset` counts the tabs back from the current tip. */
export const logViewWeeklyTip = ({ offset, ...tip }: WeeklyTip & { offset?: number }) =>
  viewWeeklyTip({
    content_type: "weekly_tip",
    ...describeWeeklyTip(tip),
    offset: offset || NONE,
  })

/**
 * `method` is taken out first because `describeWeeklyTip` returns a fixed set of keys and would
 * drop it.
 */
export const logShareWeeklyTip = ({ method, ...tip }: WeeklyTip & { method?: string }) =>
  shareWeeklyTip({ ...describeWeeklyTip(tip), method })

export const logSelectFertiTip = eventLogger<{
  cycleNumber?: number
  cyclePosition?: number
  screen?: string
}>(FERTI_TIP.SELECT)

type FertiTip = { item_id: Id; cycle_number?: number; cycle_position?: number }

const viewFertiTip = eventLogger<EventProperties>(FERTI_TIP.VIEW)

/**
 * An offset of 0, the current tip, is sent as "none", just like a missing one. For example, `{
 * item_id: 5, offset: 2 }` goes out with `content_type` "ferti_tip", `offset` "2" and `item_id`
 * "5".
 */
export const logViewFertiTip = ({ offset, ...tip }: FertiTip & { offset?: number }) =>
  viewFertiTip({ content_type: "ferti_tip", offset: offset || NONE, ...tip })

export const logShareFertiTip = eventLogger<FertiTip & { method?: string }>(FERTI_TIP.SHARE)

export const logViewChildEvolution = bareEventLogger(CHILD_MONTH_CONTENT.SELECT)

export const logViewChildMonthDetails = eventLogger<{ monthNumber: number }>(
  CHILD_MONTH_CONTENT.VIEW,
)

export const logViewPregnancyWeekDetails = eventLogger<{
  weekNumber: number
  /**
   * Given just for a change of tab. Otherwise leave it out, so that the origin from the context is
   * kept.
   */
  origin_screen?: "switch-tab"
}>(PREGNANCY_WEEK_CONTENT.VIEW)

type WeekComparison = "animal" | "fruit"

export const logSwitchPregnancyWeekComparison = eventLogger<{
  originComparison: WeekComparison
  currentComparison: WeekComparison
}>(PREGNANCY_WEEK_CONTENT.SWITCH)

export const logSelect3DBaby = eventLogger<{ weekNumber: number }>(BABY_3D.SELECT)

// Stories and wrap

type SeenSlides = { uniqueSlidesSeen: number; slideTotal: number }

/**
 * Both counts are sent, so the share of a story that was seen can be worked out later: 4 of 6
 * slides arrive as "4" and "6".
 */
export const logViewStory = eventLogger<SeenSlides>(STORIES.VIEW)

export const logSelectShortcut = eventLogger<{ type: string; subType?: string }>(
  STORIES.SELECT_SHORTCUT,
)

export const logViewPregnancyWrap = eventLogger<SeenSlides>(WRAPS.VIEW_PREGNANCY)

// Explore tab

type OnScreen = { screen?: string }

type AgeLevel = { ageLevelId?: Id; ageLevelName?: string }

export const logExplorerFavorite = eventLogger<OnScreen>(EXPLORER.FAVORITE)
export const logExplorerSearch = eventLogger<OnScreen & { query: string }>(EXPLORER.SEARCH)
export const logExplorerFilter = eventLogger<OnScreen & { format: string }>(EXPLORER.FILTER)
/**
 * Takes no screen of its own, unlike its neighbours; the enrichment supplies the current one.
 */
export const logExplorerSelectRecommendation = eventLogger<AgeLevel>(EXPLORER.SELECT_RECOMMENDATION)
export const logExplorerSelectCategory = eventLogger<OnScreen & { slug: string }>(
  EXPLORER.SELECT_CATEGORY,
)
export const logExplorerSelectAgeLevel = eventLogger<OnScreen & AgeLevel>(EXPLORER.SELECT_AGE_LEVEL)
export const logExplorerSelectFormat = eventLogger<OnScreen & { format: string }>(
  EXPLORER.SELECT_FORMAT,
)

// Pregnancy questions, buying guide and recipes

export const logSearchFaqPregnancy = eventLogger<{ search: string }>(FAQ_PREGNANCY.SEARCH)

export const logSelectFaqPregnancyContent = eventLogger<{
  title: string
  category: string
  output?: string
}>(FAQ_PREGNANCY.SELECT_CONTENT)

export const logSearchFaqPurchase = eventLogger<{ search: string }>(FAQ_PURCHASE.SEARCH)

export const logSelectFaqPurchaseContent = eventLogger<{ category_name: string }>(
  FAQ_PURCHASE.SELECT_CONTENT,
)

export const logShareFaqPurchase = eventLogger<{
  isPregnant: boolean
  selectedChoiceType?: string
  itemId: Id
  itemCategory?: string
  method?: string
}>(FAQ_PURCHASE.SHARE)

/**
 * Accepts a record with any keys, so the compiler catches no misspelt property here.
 */
export const logSelectRecipe = eventLogger<EventProperties>(RECIPES.SELECT)

export const logRecipesSearch = eventLogger<{ search: string }>(RECIPES.SEARCH)

export const logSelectRecipeContent = eventLogger<{
  title: string
  age_min?: number
  type?: string
}>(RECIPES.SELECT_CONTENT)

export const logReviewInAppOpened = bareEventLogger(MISC_EVENTS.VIEW_IN_APP_REVIEW)
