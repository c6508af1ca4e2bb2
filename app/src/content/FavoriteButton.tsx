/*
 * Lets the user save a content item as a favourite or take it back, with a popup for the result.
 * `useToggleFavorite` holds the request and its loading state, `FavoriteButtonUI` only draws, and
 * `FavoriteButton` picks between a working and a blocked version. Whether an item is saved is read
 * from the shared favourites and not stored here, so buttons for the same item agree.
 */
import { useCallback, useState } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { logFavoriteContent } from "@/analytics/contentEvents"
import type { ContentLogInfo } from "@/api/content/contentCards"
import { useFavorites } from "@/api/content/favourites"
import { IconButton } from "@/design/IconButton"
import { usePopup } from "@/design/overlays/Popup"
import { type ContentType, favoriteTypeFromContentType } from "@/domain/contentKinds"
import { useRouteName } from "@/navigation/useScreenParams"

interface FavoriteItem {
  contentId: number
  type: ContentType
  /** For analytics. */
  logItem?: ContentLogInfo & { slug?: string }
}

export const useToggleFavorite = ({ contentId: id, type, logItem }: FavoriteItem) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const screen = useRouteName()
  const { favorites, add, remove } = useFavorites()
  const [isLoading, setIsLoading] = useState(false)
  // Also false while the favourites are undefined or have no entry for this type.
  const isFavorite = !!favorites?.[type]?.[id]

  const toggle = useCallback(async () => {
    // The favourites are looked up by content type, but the requests and the log take the kind
    // mapped from it.
    const kind = favoriteTypeFromContentType[type]
    setIsLoading(true)
    try {
      await (isFavorite ? remove : add)({ id, type: kind })
      displayText(t(isFavorite ? "FAVORITE.CONTENT_REMOVED" : "FAVORITE.CONTENT_ADDED"))
      // Only additions are logged. The return still runs `finally`, so the loading state ends here
      // too.
      if (isFavorite) return
      void logFavoriteContent({
        content_type: kind,
        item_id: id,
        itemSlug: logItem?.slug,
        itemAgeLevel: logItem?.age_levels?.[0]?.name,
        itemCategory: logItem?.categories?.[0]?.slug,
        screen,
      })
    } catch {
      // Reached when the request is rejected; `isFavorite` needs no rollback because it wasn't
      // changed ahead of the answer.
      displayText(t("FAVORITE.REQUEST_ERROR"))
    } finally {
      setIsLoading(false)
    }
  }, [id, type, logItem, screen, isFavorite, add, remove, displayText, t])

  return { isLoading, isFavorite, toggle }
}

interface FavoriteButtonUIProps {
  isFavorite: boolean
  onPress: () => void
  isLoading?: boolean
  style?: StyleProp<ViewStyle>
}

export const FavoriteButtonUI = ({ isFavorite, ...props }: FavoriteButtonUIProps) => {
  const { t } = useTranslation()
  return (
    <IconButton
      {...props}
      testID="favoriteButton"
      variant="secondary"
      name={isFavorite ? "bookmark_fill" : "bookmark"}
      aria-label={t("FAVORITE.BUTTON")}
      aria-pressed={isFavorite}
    />
  )
}

type FavoriteButtonProps = FavoriteItem & {
  /** A press only shows that this isn't possible here. */
  blocked?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * `state` carries `isLoading` and `isFavorite` on to the button.
 */
const WorkingButton = ({ style, ...item }: FavoriteButtonProps) => {
  const { toggle, ...state } = useToggleFavorite(item)
  return <FavoriteButtonUI {...state} onPress={toggle} style={style} />
}

const BlockedButton = ({ style }: Pick<FavoriteButtonProps, "style">) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  return (
    <FavoriteButtonUI
      isFavorite={false}
      onPress={() => displayText(t("COMMON.DISABLED_ACTION"))}
      style={style}
    />
  )
}

/**
 * The choice is made between two components because hooks can't be called conditionally: a blocked
 * button thus never sets up the favourites or the toggle.
 */
export const FavoriteButton = ({ blocked, ...props }: FavoriteButtonProps) =>
  blocked ? <BlockedButton style={props.style} /> : <WorkingButton {...props} />
