/*
 * Turns a content item into a navigation target and opens it on press. `getContentDestination`
 * picks the screen and its parameters, or gives undefined; `useGoToContent` wraps that in a
 * callback which logs the selection and then pushes the route. `READERS` has to name a route for
 * each content kind, or type checking fails.
 */
import { useCallback } from "react"

import { logFolderSelect, logMasterclassSelect, logPlayVideo } from "@/analytics/contentEvents"
import type { ContentCardData } from "@/api/content/contentCards"
import { ContentType } from "@/domain/contentKinds"
import { atRoot, type Destination, inHome, toRoute } from "@/navigation/destinations"
import { push } from "@/navigation/navigate"
import type { Route } from "@/navigation/routeParams"
import { COMMON_SCREEN_STACK, HOME_STACK } from "@/navigation/routes"
import { useRouteName } from "@/navigation/useScreenParams"

/** The screen that each kind is read on. */
const READERS = {
  [ContentType.article]: COMMON_SCREEN_STACK.POST_DETAIL_SCREEN,
  [ContentType.guide]: COMMON_SCREEN_STACK.GUIDE_SLIDER,
  [ContentType.folder]: COMMON_SCREEN_STACK.FOLDER_SCREEN,
  [ContentType.masterclass]: COMMON_SCREEN_STACK.MASTERCLASS_SCREEN,
  [ContentType.video]: COMMON_SCREEN_STACK.VIDEO_PLAYER_SCREEN,
  [ContentType.dailyTip]: COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN,
  [ContentType.weeklyTip]: HOME_STACK.WEEKLY_ACTIVITIES_SCREEN,
  [ContentType.fertiTip]: HOME_STACK.FERTI_TIP_SCREEN,
} satisfies Record<ContentType, Route>

type ContentPress = Pick<ContentCardData, "type" | "id" | "slug" | "url" | "logInfo"> & {
  /** Where the press came from, for the reader's analytics. */
  pressOrigin?: string
}

/** Nothing for an item that lacks what its reader asks for. */
export const getContentDestination = ({
  type,
  id,
  slug,
  url,
  pressOrigin,
}: ContentPress): Destination | undefined => {
  // These two are found by slug alone, so their id isn't used and a missing or empty slug leaves
  // them without a destination.
  if (type === ContentType.article || type === ContentType.guide)
    return slug ? atRoot(READERS[type], { slug, originInfo: pressOrigin }) : undefined
  // The slug goes before the id, and no other reader knows slugs.
  if (slug) return undefined
  switch (type) {
    case ContentType.folder:
      return atRoot(READERS[type], { folderId: id })
    case ContentType.masterclass:
      return atRoot(READERS[type], { masterclassId: id })
    case ContentType.video:
      // The player gets the address itself, so a video without a `url` can't be opened: id 7 with
      // a url gives `{ video: { id: 7, url } }`, without one undefined.
      return url ? atRoot(READERS[type], { video: { id, url } }) : undefined
    case ContentType.dailyTip:
      return atRoot(READERS[type], { tipId: id })
    // Weekly and ferti tips end here, the two kinds whose screens belong to the home stack. A kind
    // added later would land here too unless it gets its own case.
    default:
      return inHome(READERS[type], { tipId: id })
  }
}

const logSelection = ({ type, id, logInfo }: ContentPress, screen?: string) => {
  // Only the first age level and the first category are reported; either is undefined when the
  // item carries none.
  const level = logInfo?.age_levels?.[0]?.name
  const category = logInfo?.categories?.[0]?.slug
  if (type === ContentType.folder)
    void logFolderSelect({ program_id: id, age_level: level, category, screen })
  if (type === ContentType.masterclass)
    void logMasterclassSelect({ masterclass_id: id, age_level: level, category, screen })
  if (type === ContentType.video)
    void logPlayVideo({ item_id: id, item_agelevel: level, item_category: category, screen })
}

/** Opens an item's reader upon the screen that shows the item. */
export const useGoToContent = ({ type, id, slug, url, logInfo, pressOrigin }: ContentPress) => {
  const screen = useRouteName()
  // The fields are listed one by one because the object they come from may be new on each render.
  return useCallback(() => {
    const press = { type, id, slug, url, logInfo, pressOrigin }
    const destination = getContentDestination(press)
    // Leaves before logging, so a press that opens nothing isn't counted as a selection.
    if (!destination) return
    logSelection(press, screen)
    push(...toRoute(destination))
  }, [type, id, slug, url, logInfo, pressOrigin, screen])
}
