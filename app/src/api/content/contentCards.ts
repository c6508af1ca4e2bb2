import { ContentType } from "@/domain/contentKinds"

import type {
  AuthorDocument,
  CategoryDocument,
  GuideDocument,
  MasterclassDocument,
  Media,
  PostDocument,
  ProgramDocument,
  Relation,
  Relations,
} from "./contentDocuments"
import { formatEach, getPopulated, type RecommendationItem } from "./contentFormatters"

export interface CardAuthor {
  id: number
  name: string
  image?: Media
  description?: string
}

/** What analytics says of an item: its first age level and its first category. */
export interface ContentLogInfo {
  age_levels?: { name?: string }[]
  categories?: { slug?: string }[]
}

/** A picture and the label that goes with it, as the search gives them for weekly tips. */
export interface LabelledPicture {
  image?: string
  type?: string
}

/** An item of any kind, as every list shows it. */
export interface ContentCardData {
  type: ContentType
  id: number
  /** Articles and guides open by it. */
  slug?: string
  title: string
  /** The title with "**" around what was searched for. */
  withSearchTitle?: string
  thumbnail?: string | Media | LabelledPicture | null
  categories?: CategoryDocument[]
  categoryIds?: number[]
  readingTime?: string | number
  authors?: CardAuthor[]
  logInfo?: ContentLogInfo
  /** Guides only. */
  theme?: string
  /** Markdown. */
  content?: string
  /** Videos only. */
  url?: string
}

const IMAGE_SIZES = ["thumbnail", "small", "medium", "large"]

/** The address of a picture in the wanted size or the next larger one. */
export const getBestImageOf = (
  image: string | Relation<Media>,
  wanted = "thumbnail",
): string | undefined => {
  if (typeof image === "string") return image
  const media = getPopulated(image)
  const sizes = IMAGE_SIZES.slice(Math.max(0, IMAGE_SIZES.indexOf(wanted)))
  const addresses = sizes.map(size => media?.sizes?.[size]?.url)
  return addresses.find(Boolean) || media?.url || undefined
}

const formatAuthors = (authors: Relations<AuthorDocument>): CardAuthor[] =>
  formatEach(authors, ({ id, name, image, description }) => ({
    id,
    name,
    image: getPopulated(image),
    description: description ?? undefined,
  })) ?? []

/** A document as the service sends it, or one that was formatted for reading. */
type Source<Document> = Omit<Document, "age_levels" | "sub_age_levels"> & {
  age_levels?: Relations<{ name: string }>
}

type Classified = Pick<Source<PostDocument>, "categories" | "age_levels">

const getLogInfo = ({ categories, age_levels }: Classified): ContentLogInfo => ({
  categories: formatEach(categories, category => category) ?? [],
  age_levels: formatEach(age_levels, ageLevel => ageLevel) ?? [],
})

export const formatArticle = (post: Source<PostDocument>): ContentCardData => {
  const categories = formatEach(post.categories, category => category)
  return {
    type: ContentType.article,
    id: post.id,
    slug: post.slug ?? "",
    title: post.title,
    thumbnail: getPopulated(post.cover)?.url ?? "",
    categories,
    categoryIds: categories?.map(({ id }) => id),
    readingTime: post.readingTime || undefined,
    authors: formatAuthors(post.authors),
    logInfo: getLogInfo(post),
    ...(post.content && { content: post.content }),
  }
}

/** The cover of a formatted guide is an address. */
type GuideSource = Omit<Source<GuideDocument>, "cover"> & { cover?: string }

export const formatGuide = (guide: GuideSource): ContentCardData => ({
  type: ContentType.guide,
  id: guide.id,
  slug: guide.slug ?? "",
  title: guide.title,
  thumbnail: guide.cover ?? "",
  readingTime: guide.readingTime || undefined,
  authors: formatAuthors(guide.authors),
  logInfo: getLogInfo(guide),
  theme: guide.theme ?? "theme1",
})

export const formatMasterclass = (masterclass: Source<MasterclassDocument>): ContentCardData => {
  const expert = getPopulated(masterclass.masterclass_expert)
  const photo = getPopulated(expert?.photo)
  return {
    type: ContentType.masterclass,
    id: masterclass.id,
    title: masterclass.title,
    thumbnail: photo?.url ?? "",
    authors: [
      {
        id: expert?.id ?? 0,
        name: expert?.name ?? "",
        image: photo,
        description: expert?.title ?? "",
      },
    ],
    readingTime: masterclass.totalTime || undefined,
    logInfo: getLogInfo(masterclass),
  }
}

export const formatFolder = (program: Source<ProgramDocument>): ContentCardData => ({
  type: ContentType.folder,
  id: program.id,
  title: program.title ?? "",
  thumbnail: getPopulated(program.cover)?.url ?? "",
  logInfo: getLogInfo(program),
})

const formatRecommendation = (item: RecommendationItem) => {
  if (item.relationTo === "post") return formatArticle(item.value)
  if (item.relationTo === "guide") return formatGuide(item.value)
  if (item.relationTo === "masterclass") return formatMasterclass(item.value)
  return formatFolder(item.value)
}

/** The cards of what is recommended under a text, in the editors' order. */
export const formatRecommendations = (items: readonly RecommendationItem[]): ContentCardData[] =>
  items.map(formatRecommendation)
