/*
 * Draws the top row of the home, a greeting with two round shortcuts beside it, one to the
 * favourites and one to the profile. Both shortcuts are exported and take optional button props,
 * so they can also stand elsewhere.
 */
import { useTranslation } from "react-i18next"

import { logExplorerFavorite } from "@/analytics/contentEvents"
import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useAppStore } from "@/store/hooks"

type ShortcutProps = Partial<IconButtonProps>

/**
 * The caller's props are spread first, so the icon, variant, label and press handler set here win
 * over whatever is passed in.
 */
export const FavoriteRedirectionButton = (props: ShortcutProps) => {
  const { t } = useTranslation()
  const store = useAppStore()
  // The route is read from the store at the moment of the press; the button doesn't subscribe to
  // it and isn't drawn again when it changes. Logging isn't awaited, so navigation doesn't wait
  // for it.
  const open = () => {
    void logExplorerFavorite({ screen: store.getState().routes.currentRoute ?? "" })
    navigate(COMMON_SCREEN_STACK.FAVORITES_SCREEN)
  }
  return (
    <IconButton
      {...props}
      name="bookmark_fill"
      variant="secondary"
      aria-label={t("FAVORITE.MY_FAVORITES")}
      onPress={open}
    />
  )
}

export const ProfileButton = (props: ShortcutProps) => {
  const { t } = useTranslation()
  return (
    <IconButton
      {...props}
      testID="profileButton"
      name="account_circle"
      variant="secondary"
      aria-label={t("PROFILE.MY_PROFILE")}
      onPress={() => navigate(COMMON_SCREEN_STACK.PROFILE_SCREEN)}
    />
  )
}

/** The first row of the home. */
export const Greet = () => {
  const { t } = useTranslation()
  return (
    <Stack.Row align="center" gap={8}>
      <Text
        font="h1"
        role="heading"
        grow
        adjustsFontSizeToFit
        minimumFontScale={0.9}
        numberOfLines={2}
      >
        {t("HOME.HEADER.GREET")}
      </Text>
      <FavoriteRedirectionButton />
      <ProfileButton />
    </Stack.Row>
  )
}
