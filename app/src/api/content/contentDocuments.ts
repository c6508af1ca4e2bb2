/** A related document, or only its id when the request didn't reach that deep. */
export type Relation<Document> = Document | number | null | undefined
/**
 * One list can mix whole documents and bare ids, such as `[7, { id: 2, name: "Baby" }]`, and the
 * list itself may be missing, so neither an entry nor the list can be read before it is checked.
 */
export type Relations<Document> = Relation<Document>[] | null | undefined

/**
 * Every field is optional, `url` included, so a populated image or sound can still have no address
 * to load.
 */
export interface Media {
  id?: number
  url?: string | null
  alt?: string | null
  filename?: string
  mimeType?: string
  filesize?: number
  width?: number
  height?: number
  /**
   * The sizes are looked up by free names, hence the `undefined` for a name that isn't there.
   * `Omit` ends the nesting: a size has no sizes of its own.
   */
  sizes?: Record<string, Omit<Media, "sizes"> | undefined>
}

export interface AuthorDocument {
  id: number
  name: string
  description?: string | null
  image?: Relation<Media>
  longDescription?: string | null
}

export interface CategoryDocument {
  id: number
  name: string
  shortName?: string | null
  slug?: string
  pregnancy?: boolean
  exploreIllustration?: Relation<Media>
  /**
   * Age levels point back to categories, so the two types form a loop. The formatters cut it after
   * one step.
   */
  age_levels?: Relations<AgeLevelDocument>
}

export interface AgeLevelDocument {
  id: number
  name: string
  shortName?: string | null
  /** Can hold "{{name}}" and "{{her}}", for the child's name and the possessive that goes with it. */
  longName?: string | null
  pregnancy?: boolean
  /** The month of age, or of pregnancy, from which the level applies. */
  monthNumber?: number
  monthNumberMax?: number
  exploreCover?: Relation<Media>
  exploreIllustration?: Relation<Media>
  /**
   * Unlike the plain lists elsewhere, this relation comes wrapped in an object with `docs`; both
   * the wrapper and the list in it can be absent.
   */
  categories?: { docs?: Relations<CategoryDocument> }
}

/**
 * Only `id` and `title` are sure to be there. The relations are optional, and each formatter
 * decides whether an absent list becomes `[]` or stays undefined.
 */
interface ContentDocument {
  id: number
  title: string
  access?: string
  readingTime?: string
  updatedAt?: string
  age_levels?: Relations<AgeLevelDocument>
  categories?: Relations<CategoryDocument>
}

/** A feature of the app that an editor attached to a text. */
export interface FeatureRecommendationBlock {
  id: string | number
  blockType: string
  catalog?: string | null
  tool?: string | null
  /**
   * An entry is an object with a slug or a bare number, so narrow it before reading `slug`.
   */
  therapies?: ({ slug: string } | number)[] | null
}

/** What stands under a text: more to read and to do. */
interface Recommending {
  recommendations?: RecommendationDocument[] | null
  featureRecommendations?: FeatureRecommendationBlock[] | null
}

export interface PostDocument extends ContentDocument, Recommending {
  slug: string
  content?: string
  sub_age_levels?: Relations<AgeLevelDocument>
  authors?: Relations<AuthorDocument>
  fromAuthors?: Relations<AuthorDocument>
  cover?: Relation<Media>
  audio?: Relation<Media>
}

/**
 * The slug may be null here while a post's slug is required. The formatter turns null into an
 * empty string, and a guide without a slug is dropped from a track's resources.
 */
export interface GuideDocument extends ContentDocument, Recommending {
  slug?: string | null
  theme?: string | null
  guideContent?: string
  cover?: Relation<Media>
  authors?: Relations<AuthorDocument>
  fromAuthors?: Relations<AuthorDocument>
}

export interface ProgramExpertDocument {
  id: number
  name?: string | null
  description?: string | null
  photo?: Relation<Media>
}

export interface ProgramStepDocument {
  id: string | number
  order?: number
  title?: string
  duration?: string
  /**
   * Uses the same pairs of `relationTo` and `value` as the recommendations under a text, so a step
   * can mix several kinds of content.
   */
  content?: RecommendationDocument[] | null
}

/** The app calls it a folder. */
export interface ProgramDocument extends ContentDocument {
  summary?: string | null
  cover?: Relation<Media>
  illustration?: Relation<Media>
  program_experts?: Relations<ProgramExpertDocument>
  program_steps?: Relations<ProgramStepDocument>
}

export interface MasterclassExpertDocument {
  id: number
  name: string
  title?: string
  description?: string
  photo?: Relation<Media>
}

export interface TrackDocument {
  id: number
  title: string
  /**
   * Required, unlike the order of a program's step: the masterclass detail sorts its tracks by
   * subtracting these numbers.
   */
  order: number
  duration?: string
  durationSec?: number
  /** Who may hear it. */
  access?: string | null
  summary?: string
  audio?: Relation<Media>
  resources?: TrackResourceDocument[] | null
}

/**
 * The type doesn't tie `blockType` to the field that goes with it: a block that names a post may
 * still lack one. `formatResource` checks the pair and narrows it to `TrackResource`.
 */
export interface TrackResourceDocument {
  blockType: string
  post?: Relation<PostDocument>
  guide?: Relation<GuideDocument>
  content?: string | null
}

export interface MasterclassDocument extends ContentDocument {
  summary?: string
  totalTime?: string
  masterclass_expert?: Relation<MasterclassExpertDocument>
  tracks?: Relations<TrackDocument>
}

/**
 * `value` is typed as a mere object because its real type depends on the text in `relationTo`.
 * Code that reads it must look at that name first and then cast.
 */
export interface RecommendationDocument {
  relationTo: string
  value?: Relation<object>
}

/**
 * Tips of this kind have one `author` and one `fromAuthor`, where posts and guides have lists.
 */
export interface DailyTipDocument extends Recommending {
  id: number
  title: string
  content?: string | null
  source?: string | null
  updatedAt?: string
  weekNumber?: number
  /** The tip is for a pregnancy. */
  pregnancy?: boolean
  audio?: Relation<Media>
  author?: Relation<AuthorDocument>
  fromAuthor?: Relation<AuthorDocument>
}

export interface WeeklyTipTypeDocument {
  id: number
  label?: string
  illustration?: Relation<Media>
}

export interface WeeklyTipDocument extends Recommending {
  id: number
  title: string
  weekNumber: number
  updatedAt?: string
  content?: string | null
  source?: string | null
  weeklyTipType?: Relation<WeeklyTipTypeDocument>
  audio?: Relation<Media>
  author?: Relation<AuthorDocument>
  fromAuthor?: Relation<AuthorDocument>
}

/**
 * Doesn't extend `Recommending`, so there are no recommendations to read here, and its authors are
 * lists, unlike those of the daily and weekly tips.
 */
export interface FertiTipDocument {
  id: number
  title?: string | null
  content?: string | null
  /** Counts the cycles of the attempt to conceive, from 1. */
  cycleNumber: number
  /** The tip's place within the cycle, 1 to 5. */
  cyclePosition: number
  updatedAt?: string
  audio?: Relation<Media>
  authors?: Relations<AuthorDocument>
  fromAuthors?: Relations<AuthorDocument>
}

export interface PregnancyWeekDocument extends Recommending {
  id: number
  amenorrheaWeek: number
  title?: string | null
  content?: string | null
  height?: string | null
  weight?: string | null
  /** Compares the baby's size with the fruit. */
  sizeDescription?: string | null
  animalSizeDescription?: string | null
  fruit?: Relation<Media>
  animal?: Relation<Media>
  baby?: Relation<Media>
  illustration?: Relation<Media>
  audio?: Relation<Media>
}

export interface ChildMonthDocument extends Recommending {
  id: number
  monthNumber: number
  title?: string | null
  content?: string | null
  audio?: Relation<Media>
  author?: Relation<AuthorDocument>
  fromAuthor?: Relation<AuthorDocument>
}
