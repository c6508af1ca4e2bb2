/*
 * Maps each Explore tab to the search indexes it queries and to the content types it shows. Both
 * come from the same `COLLECTIONS` table, so a tab's query and its local filter stay in step.
 */
import type { ExploreTabId } from "@/content/explorer/TabBarExplorer"
import { ContentType, ExploreIndex } from "@/domain/contentKinds"

const { Posts, Guides, Masterclasses, PartnerVideos, Programs } = ExploreIndex

const CONTENT_TYPES: Partial<Record<ExploreIndex, ContentType>> = {
  [Posts]: ContentType.article,
  [Guides]: ContentType.guide,
  [Masterclasses]: ContentType.masterclass,
  [PartnerVideos]: ContentType.video,
  [Programs]: ContentType.folder,
}

const COLLECTIONS: Record<ExploreTabId, ExploreIndex[]> = {
  all: [Posts, Guides, Masterclasses, PartnerVideos, Programs],
  read: [Posts, Guides, Programs],
  listen: [Masterclasses],
  watch: [PartnerVideos],
}

/**
 * Narrower than `COLLECTIONS`: programs and masterclasses are absent from `all` too.
 */
const MOST_VIEWED_COLLECTIONS: Record<ExploreTabId, ExploreIndex[]> = {
  all: [Posts, Guides, PartnerVideos],
  read: [Posts, Guides],
  // There are too few masterclasses for a filter.
  listen: [],
  watch: [PartnerVideos],
}

/**
 * Drops indexes that have no entry in `CONTENT_TYPES`, so a new index is not searched until it is
 * mapped there.
 */
const keepReadable = (indexes: ExploreIndex[]) =>
  indexes.filter(index => {
    const type = CONTENT_TYPES[index]
    return type
  })

/** The search indexes of a tab. */
export const getCollections = (tab: ExploreTabId) => keepReadable(COLLECTIONS[tab])
export const getMostViewedCollections = (tab: ExploreTabId) =>
  keepReadable(MOST_VIEWED_COLLECTIONS[tab])

/** The kinds of content in each tab. */
export const getContentTypes = (tab: ExploreTabId) =>
  COLLECTIONS[tab].map(index => CONTENT_TYPES[index])
