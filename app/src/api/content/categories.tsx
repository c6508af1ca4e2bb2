/*
 * Reads the categories and top-level age levels of the content library, orders them for the family
 * and shares them through one context. The cached lists keep the service's order; sorting happens
 * afterwards, from whether the family has children and whether there is a pregnancy, so a change
 * in the family needs no new request. The provider offers both lists in order and as records by
 * id. Static images are read apart from this, one at a time by slug.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from "react"

import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { formatDocs, getMany, getOneBySlug, type ReaderContext, signedIn } from "./collections"
import type { AgeLevelDocument, CategoryDocument, Media, Relation } from "./contentDocuments"
import {
  type AgeLevel,
  type ContentCategory,
  flattenAgeLevels,
  flattenCategories,
  getPopulated,
} from "./contentFormatters"

export const AGE_LEVELS_QUERY_KEYS = { ALL: ["ageLevels"] }
const CATEGORIES_QUERY_KEY = ["categoriesList"]

const readCategories = getMany<CategoryDocument>("category")

export const getCategories = async (context: ReaderContext) =>
  formatDocs(await readCategories(signedIn(context)), flattenCategories)

/** Reads the top-level age levels: the service gives them the text "null" as parent. */
const readAgeLevels = getMany<AgeLevelDocument>("age-level", {
  where: { parents: { equals: "null" } },
})

const getAgeLevels = async (context: ReaderContext) =>
  formatDocs(await readAgeLevels(signedIn(context)), flattenAgeLevels)

export const useCheckIfPregnant = () => !!useSelectCurrentPregnancy().id

/**
 * Decides which group leads: content about pregnancy for a pregnant user or one without children,
 * the rest otherwise. With children and no pregnancy `comesFirst` is false, so an item without the
 * flag ranks 0 and a pregnancy item 1. Within a group the result is 0, and the stable sort keeps
 * the order given.
 */
const createPregnancyOrder = (hasChildren: boolean, isPregnant: boolean) => {
  const comesFirst = isPregnant || !hasChildren
  const getRank = ({ pregnancy }: { pregnancy?: boolean }) => (!!pregnancy === comesFirst ? 0 : 1)
  return (one: { pregnancy?: boolean }, other: { pregnancy?: boolean }) =>
    getRank(one) - getRank(other)
}

/**
 * Sorts a copy, because sort works in place and the array belongs to the query cache.
 */
export const orderLibraryCategories = (
  hasChildren: boolean,
  isPregnant: boolean,
  categories: ContentCategory[],
) => [...categories].sort(createPregnancyOrder(hasChildren, isPregnant))

export const orderLibraryAgeLevel = (
  hasChildren: boolean,
  isPregnant: boolean,
  ageLevels: AgeLevel[],
) => {
  const compare = createPregnancyOrder(hasChildren, isPregnant)
  // Months only count within a group, a missing one as 0. For a parent who isn't pregnant, levels
  // at 6 and 0 months and a pregnancy level at 3 come out as 0, 6, 3.
  return [...ageLevels].sort(
    (one, other) => compare(one, other) || (one.monthNumber ?? 0) - (other.monthNumber ?? 0),
  )
}

/** Orders a list for the family, anew when the family changes. */
const useFamilyOrder = <Item,>(
  items: Item[] | undefined,
  order: (hasChildren: boolean, isPregnant: boolean, items: Item[]) => Item[],
) => {
  const hasChildren = useSelectCurrentChildren().length > 0
  const isPregnant = useCheckIfPregnant()
  // `order` has to be a function that keeps its identity, such as the two above; one written
  // inline would sort again on each render.
  return useMemo(
    () => items && order(hasChildren, isPregnant, items),
    [items, order, hasChildren, isPregnant],
  )
}

export const useGetOrderedCategories = () => {
  const query = useAuthenticatedQuery({ queryKey: CATEGORIES_QUERY_KEY, queryFn: getCategories })
  return { ...query, data: useFamilyOrder(query.data?.docs, orderLibraryCategories) }
}

export const useGetAgeLevels = () => {
  const query = useAuthenticatedQuery({
    queryKey: AGE_LEVELS_QUERY_KEYS.ALL,
    queryFn: getAgeLevels,
  })
  return { ...query, data: useFamilyOrder(query.data?.docs, orderLibraryAgeLevel) }
}

type ById<Item> = Record<number, Item>

/**
 * Null means that a list isn't there, and `isPending` tells whether it may still come. An empty
 * library gives an empty list and record instead.
 */
interface ReferenceData {
  orderedAgeLevels: AgeLevel[] | null
  orderedCategories: ContentCategory[] | null
  ageLevels: ById<AgeLevel> | null
  categories: ById<ContentCategory> | null
  /** False once all is here, or couldn't be read. */
  isPending: boolean
}

const ReferenceDataContext = createContext<ReferenceData>({
  orderedAgeLevels: null,
  orderedCategories: null,
  ageLevels: null,
  categories: null,
  isPending: false,
})

/**
 * Looking up an id that isn't in the list gives undefined, although the type promises an item. If
 * an id occurs twice, the later item stays.
 */
const toRecord = <Item extends { id: number }>(items?: Item[]): ById<Item> | null =>
  items ? Object.fromEntries(items.map(item => [item.id, item])) : null

const useReferenceData = () => {
  const { data: ageLevels, isPending: hasNoLevels } = useGetAgeLevels()
  const { data: categories, isPending: hasNoCategories } = useGetOrderedCategories()
  const isPending = hasNoLevels || hasNoCategories
  // Keeps the context value the same object between renders; a new one each time would render all
  // its readers again.
  return useMemo(
    () => ({
      orderedAgeLevels: ageLevels ?? null,
      orderedCategories: categories ?? null,
      ageLevels: toRecord(ageLevels),
      categories: toRecord(categories),
      isPending,
    }),
    [ageLevels, categories, isPending],
  )
}

/** Provides the categories and age levels of the content library to every signed-in screen. */
export const CMSDataProvider = ({ children }: PropsWithChildren) => (
  <ReferenceDataContext value={useReferenceData()}>{children}</ReferenceDataContext>
)

/**
 * These five read the same context, so a change to any part of it renders the users of each.
 * Outside the provider they give null, and false for pending.
 */
export const useOrderedAgeLevels = () => useContext(ReferenceDataContext).orderedAgeLevels
export const useOrderedCategories = () => useContext(ReferenceDataContext).orderedCategories
export const useAgeLevels = () => useContext(ReferenceDataContext).ageLevels
export const useCategories = () => useContext(ReferenceDataContext).categories
export const useIsReferenceDataPending = () => useContext(ReferenceDataContext).isPending

interface StaticImageDocument {
  id: number
  name: string
  type: string
  slug?: string | null
  image?: Relation<Media>
}

/**
 * The context isn't passed through signedIn as for the lists above, so the token can be left out.
 * A numeric slug is looked up as text: 12 as "12".
 */
export const getStaticImage = async (
  slug: string | number,
  context: { token?: string; signal?: AbortSignal } = {},
) => {
  const document = await getOneBySlug<StaticImageDocument>("static-image", { depth: 1 })({
    ...context,
    slug: String(slug),
  })
  // A document without a slug gets the one it was asked for by, and `image` is an object even if
  // no picture is linked, so callers can read its url directly.
  return {
    id: document.id,
    name: document.name,
    type: document.type,
    slug: document.slug ?? String(slug),
    image: { url: getPopulated(document.image)?.url ?? "" },
  }
}
