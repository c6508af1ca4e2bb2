import { keepPreviousData } from "@tanstack/react-query"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import {
  getMany,
  getOne,
  getOneBySlug,
  type ReaderContext,
  richTextToMd,
  wrapCMSAuthenticatedQuery,
  wrapWithFormatter,
  wrapWithManyFormatter,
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

export const formatGuideToGuideDetail = (document: GuideDocument) => {
  const guide = formatGuidePayloadToGuide(document)
  return {
    ...guide,
    recommendations: formatRecommendationPayloadToItems(document.recommendations),
    featureRecommendations: document.featureRecommendations ?? [],
    thumbnail: guide.cover,
  }
}

const formatFolderExpert = ({ id, name, description, photo }: ProgramExpertDocument) => ({
  id,
  name: name ?? "",
  description: description ?? "",
  photo: getPopulated(photo),
})

type StepContent = Extract<RecommendationItem, { relationTo: "post" | "guide" }>

const isReadable = (item: RecommendationItem): item is StepContent =>
  item.relationTo === "post" || item.relationTo === "guide"

export const formatProgramStepToFolderStep = (step: ProgramStepDocument) => ({
  ...step,
  content: formatRecommendationPayloadToItems(step.content).filter(isReadable),
})

export const formatProgramPayloadToProgramDetail = (program: ProgramDocument) => {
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

const formatMasterclassAuthors = (masterclass: MasterclassDetail) => ({
  ...masterclass,
  authors: [masterclass.masterclass_expert],
  thumbnail: getBestImageOf(masterclass.masterclass_expert?.photo, "small"),
})

export type ArticleDetail = ReturnType<typeof formatPostPayloadToArticleDetail>
export type GuideDetail = ReturnType<typeof formatGuideToGuideDetail>
export type FolderStep = ReturnType<typeof formatProgramStepToFolderStep>
export type ProgramDetail = ReturnType<typeof formatProgramPayloadToProgramDetail>

export type DocumentId = string | number

/** Links bring ids as texts: nothing is sent for one that holds no number. */
export const toDocumentId = (kind: string, id: DocumentId) => {
  const number = Number.parseInt(String(id), 10)
  if (!Number.isNaN(number)) return number
  throw Object.assign(new Error(`Invalid ${kind} id: ${id}`), { status: 400 })
}

const createSlugReader = <Document, Detail>(
  collection: string,
  format: (document: Document) => Detail,
) => {
  const read = wrapWithFormatter(getOneBySlug<Document>(collection, { depth: 2 }), format)
  return (slug: string) =>
    wrapCMSAuthenticatedQuery(({ token, signal }: ReaderContext) => read({ token, signal, slug }))
}

export const createIdReader = <Document, Detail>(
  collection: string,
  format: (document: Document) => Detail,
  depth = 4,
) => {
  const read = wrapWithFormatter(getOne<Document>(collection, { depth }), format)
  return (id: DocumentId) =>
    wrapCMSAuthenticatedQuery(async ({ token, signal }: ReaderContext) =>
      read({ token, signal, id: toDocumentId(collection, id) }),
    )
}

export const post = { getOne: createSlugReader("post", formatPostPayloadToArticleDetail) }
export const guide = { getOne: createSlugReader("guide", formatGuideToGuideDetail) }
export const program = { getOne: createIdReader("program", formatProgramPayloadToProgramDetail) }

const readMasterclasses = wrapWithManyFormatter(
  getMany<MasterclassDocument>("masterclass", {
    depth: 2,
    select: { age_levels: false, categories: false },
    populate: { track: { resources: false } },
  }),
  formatMasterclassPayloadToMasterclassDetail,
)

export const masterclass = {
  getDetail: createIdReader("masterclass", formatMasterclassPayloadToMasterclassDetail),
  getList: ({ ids }: { ids: DocumentId[] }) =>
    wrapCMSAuthenticatedQuery(async ({ token, signal }: ReaderContext) => {
      const where = { id: { in: ids.map(id => toDocumentId("masterclass", id)) } }
      return readMasterclasses({ token, signal, params: { where } })
    }),
}

interface Options {
  enabled?: boolean
}

/** Without its slug or id an item can't be asked for. */
const isAskedFor = (name: DocumentId, { enabled = true }: Options = {}) => enabled && name !== ""

export const useArticleDetailQuery = (slug = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["postDetail", slug],
    queryFn: post.getOne(slug),
    enabled: isAskedFor(slug, options),
  })

/** The last guide stays until the next one is here. */
export const useGuideDetailQuery = (slug = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["guideDetail", slug],
    queryFn: guide.getOne(slug),
    placeholderData: keepPreviousData,
    enabled: isAskedFor(slug, options),
  })

export const useProgramDetailQuery = (id: DocumentId = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["folderDetail", id],
    queryFn: program.getOne(id),
    enabled: isAskedFor(id, options),
  })

export const useMasterclassDetailQuery = (id: DocumentId = "", options?: Options) =>
  useAuthenticatedQuery({
    queryKey: ["masterclassDetail", id],
    queryFn: masterclass.getDetail(id),
    select: formatMasterclassAuthors,
    enabled: isAskedFor(id, options),
  })

/** Without age levels, categories and the tracks' resources. */
export const useMasterClassIdsQuery = (ids: DocumentId[], { enabled = ids.length > 0 } = {}) =>
  useAuthenticatedQuery({
    queryKey: ["masterClassList", ids],
    queryFn: masterclass.getList({ ids }),
    enabled,
  })
