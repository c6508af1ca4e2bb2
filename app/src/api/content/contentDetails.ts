/*
 * Loads single articles, guides, folders and masterclasses, and lists of masterclasses by id, and
 * shapes them for their detail screens. Articles and guides are found by slug, the others by id.
 * Each hook checks for a token, reads the document with its relations and formats it inside the
 * query function, so the cache holds formatted data. A missing token, a bad id or an unknown slug
 * rejects the query and shows up as its error.
 */
import { keepPreviousData } from "@tanstack/react-query"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import {
  formatDocs,
  getMany,
  getOne,
  getOneBySlug,
  type ReaderContext,
  richTextToMd,
  signedIn,
} from "./collections"
import { getBestImageOf } from "./contentCards"
import type {
  GuideDocument,
  MasterclassDocument,
  PostDocument,
  ProgramDocument,
  ProgramExpertDocument,
  ProgramStepDocument,
} from "./contentDocuments"
import {
  flattenAgeLevels,
  flattenCategories,
  formatEach,
  formatGuidePayloadToGuide,
  formatMasterclassPayloadToMasterclassDetail,
  formatPayloadAuthorToAuthor,
  formatPostPayloadToArticle,
  formatRecommendationPayloadToItems,
  getPopulated,
  type MasterclassDetail,
  type RecommendationItem,
} from "./contentFormatters"

/**
 * Builds on the list form of the article and adds what only the detail needs. The thumbnail is the
 * cover's address, and an empty address becomes undefined.
 */
export const formatPostPayloadToArticleDetail = (post: PostDocument) => {
  const article = formatPostPayloadToArticle(post)
  return {
    ...article,
    fromAuthors: formatEach(post.fromAuthors, formatPayloadAuthorToAuthor) ?? [],
    audio: getPopulated(post.audio),
    recommendations: formatRecommendationPayloadToItems(post.recommendations),
    thumbnail: article.cover?.url || undefined,
  }
}

/**
 * The thumbnail repeats the guide's formatted cover, and missing feature recommendations become an
 * empty list, so callers can loop over them without a check.
 */
export const formatGuideToGuideDetail = (document: GuideDocument) => {
  const guide = formatGuidePayloadToGuide(document)
  return {
    ...guide,
    recommendations: formatRecommendationPayloadToItems(document.recommendations),
    featureRecommendations: document.featureRecommendations ?? [],
    thumbnail: guide.cover,
  }
}

/**
 * Missing texts become empty ones, and a photo that came only as an id is left out.
 */
const formatFolderExpert = ({ id, name, description, photo }: ProgramExpertDocument) => ({
  id,
  name: name ?? "",
  description: description ?? "",
  photo: getPopulated(photo),
})

type StepContent = Extract<RecommendationItem, { relationTo: "post" | "guide" }>

/**
 * The type guard lets the filter narrow the list's type, so code that shows a step only has to
 * handle articles and guides.
 */
const isReadable = (item: RecommendationItem): item is StepContent =>
  item.relationTo === "post" || item.relationTo === "guide"

/**
 * Formatting comes before the filter because it removes entries without a resolved document; the
 * filter then drops the other kinds, such as a program inside a step.
 */
export const formatProgramStepToFolderStep = (step: ProgramStepDocument) => ({
  ...step,
  content: formatRecommendationPayloadToItems(step.content).filter(isReadable),
})

export const formatProgramPayloadToProgramDetail = (program: ProgramDocument) => {
  // One formatted list is used twice, as program_experts and as authors, so a change to either in
  // place would show in both.
  const experts = formatEach(program.program_experts, formatFolderExpert) ?? []
  const illustration = getPopulated(program.illustration)
  return {
    ...program,
    program_experts: experts,
    authors: experts,
    summary: richTextToMd(program.summary),
    age_levels: formatEach(program.age_levels, flattenAgeLevels) ?? [],
    categories: formatEach(program.categories, flattenCategories) ?? [],
    program_steps: formatEach(program.program_steps, formatProgramStepToFolderStep) ?? [],
    cover: getPopulated(program.cover),
    illustration,
    thumbnail: illustration,
  }
}

/**
 * Runs as the hook's select step, so the cache keeps the masterclass without these two fields. The
 * thumbnail is the expert's photo in the small size or the next larger one.
 */
const formatMasterclassAuthors = (masterclass: MasterclassDetail) => ({
  ...masterclass,
  authors: [masterclass.masterclass_expert],
  thumbnail: getBestImageOf(masterclass.masterclass_expert?.photo, "small"),
})

/**
 * These types follow the formatters' results, so a changed formatter changes them as well.
 */
export type ArticleDetail = ReturnType<typeof formatPostPayloadToArticleDetail>
export type GuideDetail = ReturnType<typeof formatGuideToGuideDetail>
export type FolderStep = ReturnType<typeof formatProgramStepToFolderStep>
export type ProgramDetail = ReturnType<typeof formatProgramPayloadToProgramDetail>

export type DocumentId = string | number

/** Links bring ids as texts: nothing is sent for one that holds no number. */
export const toDocumentId = (kind: string, id: DocumentId) => {
  // Parsing stops at the first character that isn't a digit: "12/x" gives 12, and "abc" gives NaN
  // and is refused. Only the number goes into the request's path, never the text from the link.
  const number = Number.parseInt(String(id), 10)
  if (!Number.isNaN(number)) return number
  throw Object.assign(new Error(`Invalid ${kind} id: ${id}`), { status: 400 })
}

/**
 * Passes on only the token, the signal and the slug, so other parameters in the context have no
 * effect. Relations are resolved two levels deep.
 */
const readBySlug = <Document>(collection: string, slug: string, context: ReaderContext) =>
  getOneBySlug<Document>(collection, { depth: 2 })({ ...signedIn(context), slug })

/**
 * The token is checked before the id, so a signed-out user with a bad id gets the token error.
 * Both checks come before the request.
 */
export const readById = async <Document>(
  collection: string,
  id: DocumentId,
  context: ReaderContext,
  depth = 4,
) =>
  getOne<Document>(collection, { depth })({
    ...signedIn(context),
    id: toDocumentId(collection, id),
  })

interface Options {
  enabled?: boolean
}

/** Whether an item can be asked for: it needs a slug or an id. */
const isAskedFor = (name: DocumentId, { enabled = true }: Options = {}) => enabled && name !== ""

export const useArticleDetailQuery = (slug = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["postDetail", slug],
    // The async function matters: a missing token is thrown at once by the reader, and here it
    // becomes a rejected promise like any failed request.
    queryFn: async context =>
      formatPostPayloadToArticleDetail(await readBySlug<PostDocument>("post", slug, context)),
    enabled: isAskedFor(slug, options),
  })

/** The last guide stays until the next one is here. */
export const useGuideDetailQuery = (slug = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["guideDetail", slug],
    queryFn: async context =>
      formatGuideToGuideDetail(await readBySlug<GuideDocument>("guide", slug, context)),
    placeholderData: keepPreviousData,
    enabled: isAskedFor(slug, options),
  })

/**
 * The key holds the id as it was given, so "12" and 12 are cached apart although both read
 * document 12.
 */
export const useProgramDetailQuery = (id: DocumentId = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["folderDetail", id],
    queryFn: async context =>
      formatProgramPayloadToProgramDetail(await readById<ProgramDocument>("program", id, context)),
    enabled: isAskedFor(id, options),
  })

export const useMasterclassDetailQuery = (id: DocumentId = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["masterclassDetail", id],
    // Formats in two stages: this result is cached, and the select step adds the authors and the
    // thumbnail each time it runs on it.
    queryFn: async context =>
      formatMasterclassPayloadToMasterclassDetail(
        await readById<MasterclassDocument>("masterclass", id, context),
      ),
    select: formatMasterclassAuthors,
    enabled: isAskedFor(id, options),
  })

/**
 * Paging isn't turned off, so a list longer than one page is still read completely.
 */
const readMasterclasses = getMany<MasterclassDocument>("masterclass", {
  depth: 2,
  select: { age_levels: false, categories: false },
  populate: { track: { resources: false } },
})

/** Without age levels, categories and the tracks' resources. */
export const useMasterClassIdsQuery = (ids: DocumentId[], { enabled = ids.length > 0 } = {}) =>
  useAuthenticatedQuery({
    queryKey: ["masterClassList", ids],
    // An empty list of ids keeps the query off, unless the caller sets enabled itself.
    queryFn: async context => {
      // Every id is checked before the request, so a single bad one fails the whole list: ["3",
      // "x"] sends nothing. The documents aren't put back into the order of the ids afterwards.
      const where = { id: { in: ids.map(id => toDocumentId("masterclass", id)) } }
      const page = await readMasterclasses({ ...signedIn(context), params: { where } })
      return formatDocs(page, formatMasterclassPayloadToMasterclassDetail)
    },
    enabled,
  })
