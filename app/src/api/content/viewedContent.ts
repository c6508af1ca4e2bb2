/*
 * Sends views and track progress to the content service and keeps the cached records in step
 * without reading them again. Writes go through upsert; after them addViewedContent computes the
 * next cache entry from the present one, and the cached favourite is stamped too. For plain items
 * the caller posts first and then calls markViewed. For masterclasses saveTrackProgress does both,
 * in a fixed order: renew the token, put discarded tracks back, then save the track.
 */
import type { QueryClient } from "@tanstack/react-query"

import type { ViewedGroup } from "@/domain/contentKinds"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { captureQueryError } from "../http/errorReports"
import { getValidTokens } from "../session/tokens"
import { contentService } from "./contentClients"
import { type FavoritesWithDates, setFavoriteViewed } from "./favouriteRecords"
import { FAVORITES_QUERY_KEYS } from "./favourites"
import {
  addViewedContent,
  getTracks,
  type TrackInfos,
  VIEWED_CONTENT_QUERY_KEY,
  type ViewedContent,
  type ViewedContentEntry,
} from "./viewedRecords"

interface Viewer {
  /** 0 when it isn't known. */
  appUserId: number
  token?: string
}

/**
 * The trackers differ only in their path and the name of the id: "guide-tracker" posts to
 * /guide-tracker/upsert with a guideId.
 */
const upsert = (tracker: string, data: object, token?: string) =>
  contentService.httpPost(`/${tracker}/upsert`, { data, token })

export const viewedContent = {
  getAll: ({ token, signal }: { token?: string; signal?: AbortSignal }) =>
    contentService.httpGet<ViewedContent>("/trackers", { token, signal }),
  post: {
    add: ({ article, appUserId, token }: Viewer & { article: number }) =>
      upsert("post-tracker", { appUserId, articleId: article }, token),
  },
  guide: {
    add: ({ guide, appUserId, token }: Viewer & { guide: number }) =>
      upsert("guide-tracker", { appUserId, guideId: guide }, token),
  },
  dailyTips: {
    add: ({ daily_tip, appUserId, token }: Viewer & { daily_tip: number }) =>
      upsert("daily-tip-tracker", { appUserId, dailyTipId: daily_tip }, token),
  },
  fertiTips: {
    add: ({ ferti_tip, appUserId, token }: Viewer & { ferti_tip: number }) =>
      upsert("ferti-tip-tracker", { appUserId, fertiTipId: ferti_tip }, token),
  },
  weeklyTips: {
    add: ({ weekly_tip, appUserId, token }: Viewer & { weekly_tip: number }) =>
      upsert("weekly-tip-tracker", { appUserId, weeklyTipId: weekly_tip }, token),
  },
  partnerVideo: {
    add: ({ partner_video, appUserId, token }: Viewer & { partner_video: number }) =>
      upsert("partner-video-tracker", { appUserId, partnerVideoId: partner_video }, token),
  },
  masterclassTrack: {
    // The token is split off so that it doesn't end up in the stored data. Only the given fields
    // are sent: { track: 7, discard: false } becomes { trackId: 7, discard: false }.
    change: ({ track, token, ...progress }: TrackInfos & { token?: string }) =>
      upsert("track-tracker", { trackId: track, ...progress }, token),
  },
}

/** What the user has read, watched or listened to. Without options it only reads what the cache holds. */
export const useViewedContent = (options = { enabled: false }) =>
  useAuthenticatedQuery({
    ...options,
    queryKey: VIEWED_CONTENT_QUERY_KEY,
    queryFn: viewedContent.getAll,
    // The cache keeps the whole { data } answer, which is also the shape that addViewedContent
    // returns; only readers of the hook get it unwrapped.
    select: ({ data }) => data,
  })

const stampFavorite = (client: QueryClient, type: ViewedGroup, id: number) =>
  client.setQueryData<FavoritesWithDates>(FAVORITES_QUERY_KEYS.GET_ALL(), cached =>
    setFavoriteViewed(cached, type, id),
  )

const getCachedViewedContent = (client: QueryClient) =>
  client.getQueryData<ViewedContentEntry>(VIEWED_CONTENT_QUERY_KEY)

/** Shows an item as seen everywhere, once the service has recorded the view. */
export const markViewed = (client: QueryClient, itemType: ViewedGroup, itemId: number) => {
  // With nothing cached, addViewedContent starts from empty groups. For "masterclasses" it changes
  // no record here, since no trackInfos are given; the favourite is stamped all the same.
  const oldData = getCachedViewedContent(client)
  client.setQueryData(VIEWED_CONTENT_QUERY_KEY, addViewedContent({ itemType, itemId, oldData }))
  stampFavorite(client, itemType, itemId)
}

const changeTrack = async (client: QueryClient, trackInfos: TrackInfos, masterclassId: number) => {
  await viewedContent.masterclassTrack.change(trackInfos)
  // The cache is read after the await, so changes that other calls made in the meantime are kept.
  const update = addViewedContent({
    itemType: "masterclasses",
    itemId: masterclassId,
    trackInfos: { ...trackInfos, updated_at: new Date().toISOString() },
    oldData: getCachedViewedContent(client),
  })
  // Has to be read before the write below, which creates the entry and would make any masterclass
  // look begun.
  const isBegun = !!getCachedViewedContent(client)?.data.masterclasses?.[masterclassId]
  client.setQueryData(VIEWED_CONTENT_QUERY_KEY, update)
  // Only the service knows the other tracks, without which this one would complete the masterclass.
  if (!isBegun) void client.invalidateQueries({ queryKey: VIEWED_CONTENT_QUERY_KEY })
}

/** A masterclass that is played again returns to the list of those to resume. */
const restoreTracks = (client: QueryClient, masterclassId: number) => {
  const masterclass = getCachedViewedContent(client)?.data.masterclasses?.[masterclassId]
  const discarded = getTracks(masterclass).filter(([, { discard }]) => discard)
  // A track that can't be put back doesn't reject, so the progress itself is still saved
  // afterwards.
  return Promise.allSettled(
    discarded.map(([id]) =>
      changeTrack(client, { track: Number(id), discard: false }, masterclassId),
    ),
  )
}

/** Records the progress of a masterclass's track. Never rejects; resolves with whether it was recorded. */
export const saveTrackProgress = async (
  client: QueryClient,
  trackInfos: TrackInfos,
  masterclassId: number,
) => {
  try {
    // Nobody else renews the token while the app plays in the background.
    await getValidTokens(client)
    // Saving { track: 7, elapsed: 30 } has no discard field and would leave an earlier discard:
    // true in place, so the flag is cleared first. When the call itself discards, this is skipped,
    // as it would bring back tracks already taken off the list.
    if (!trackInfos.discard) {
      stampFavorite(client, "masterclasses", masterclassId)
      await restoreTracks(client, masterclassId)
    }
    await changeTrack(client, trackInfos, masterclassId)
    return true
  } catch (error) {
    captureQueryError(error)
    // Covers a failed token renewal as well as a failed save; failed restorations don't show in
    // the result.
    return false
  }
}
