/*
 * Decides where a banner about the time after birth appears, draws it, and opens the matching
 * articles on a press. The hook and the banner are independent: the caller passes the hook's
 * answer, or its own, as `isDisplayed`. The press looks up an age level in the loaded content and
 * hands it to the filter screen.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { useCheckIfPregnant, useOrderedAgeLevels } from "@/api/content/categories"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, TAB_NAMES } from "@/navigation/routes"
import { useRouteName } from "@/navigation/useScreenParams"
import { useSelectCurrentChildren } from "@/store/slices/user"

/**
 * The type admits undefined so that `includes` accepts a route name that may be missing.
 */
const TIP_SCREENS: (string | undefined)[] = [
  COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN,
  COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN,
]

/**
 * Whether to show the banner: for every pregnant user among the tips, but only before the first
 * child in the explore tab.
 */
export const useDisplayPostBirthBanner = () => {
  const route = useRouteName()
  const isPregnant = useCheckIfPregnant()
  const hasChild = useSelectCurrentChildren().length > 0
  // A pregnant user with one child sees the banner among the tips but not in the explore tab.
  return isPregnant && (TIP_SCREENS.includes(route) || (route === TAB_NAMES.EXPLORE && !hasChild))
}

interface PostBirthBannerUIProps {
  title: string
  description: string
  ctaLabel: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * Draws from its props alone. The whole card is the press target, and the underlined label is
 * plain text inside it.
 */
export const PostBirthBannerUI = ({
  title,
  description,
  ctaLabel,
  onPress,
  style,
}: PostBirthBannerUIProps) => (
  <Card direction="row" accentScope="mandarin" onPress={onPress} style={style}>
    <Stack width={92} color="accentTertiary" justify="flex-end" align="center" overflow="hidden">
      <Icon name="custom:woman_holding_baby" size={112} color="accentPrimary" />
    </Stack>
    <Stack grow gap={8} padding={16} paddingBottom={8}>
      <Text font="h4">{title}</Text>
      <Text font="bodySm">{description}</Text>
      <Text font="bodyXs" align="right" decorationLine="underline">
        {ctaLabel}
      </Text>
    </Stack>
  </Card>
)

/** The last month of the content for the time right after the birth. */
const FIRST_MONTHS_END = 3

interface PostBirthBannerProps {
  isDisplayed?: boolean
  style?: StyleProp<ViewStyle>
}

/** Tells pregnant users what the app offers after the birth. */
export const PostBirthBanner = ({ isDisplayed = true, style }: PostBirthBannerProps) => {
  // With the prefix, `t("TITLE")` reads `BANNER.POST_BIRTH.TITLE`.
  const { t } = useTranslation("translation", { keyPrefix: "BANNER.POST_BIRTH" })
  const ageLevels = useOrderedAgeLevels()
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!isDisplayed) return null

  const openFirstMonths = () => {
    // The check of `pregnancy` keeps out a pregnancy level that ends at the same month number.
    const level = ageLevels?.find(
      ({ pregnancy, monthNumberMax }) => !pregnancy && monthNumberMax === FIRST_MONTHS_END,
    )
    // While the levels are missing, or if none matches, a press does nothing.
    if (!level) return
    const filter = { id: level.id, name: level.name }
    navigate(COMMON_SCREEN_STACK.FILTER_SCREEN, { type: "ageLevel", filter })
  }
  return (
    <PostBirthBannerUI
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      ctaLabel={t("CTA")}
      onPress={openFirstMonths}
      style={style}
    />
  )
}
