/*
 * Shows the user's belly pictures one at a time on a tool card and lets arrows step through them.
 * The store's current month picks the first picture, and a press on an arrow then replaces that
 * pick with an index held in state. A press on the card opens the belly screen at the month of the
 * shown picture, while the add button opens it at the current month. Without pictures, an icon and
 * an example month fill the same layout.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { BellyImage } from "@/api/bellyImages"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"
import { openTool } from "@/trackers/openTool"

import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"

/**
 * One shared array stands in while `data` is undefined, so the lookups below need no separate
 * check for a missing list.
 */
const NO_PICTURES: BellyImage[] = []
const EXAMPLE_MONTH = 8

/**
 * Months count from 1 but tabs from 0, so month 8 opens tab 7. An undefined month stays undefined
 * instead of becoming NaN.
 */
const openBelly = (month?: number) =>
  openTool(JOURNALING_STACK.BELLY_SCREEN, { initialTabIndex: month && month - 1 })

/** The picture of the current month, or else the latest one. */
export const findFirstShown = (pictures: readonly BellyImage[], currentMonth?: number) => {
  // "Latest" means last in the array, so this relies on the order of the list. An empty list gives
  // -1.
  const index = pictures.findIndex(({ month }) => month === currentMonth)
  return index < 0 ? pictures.length - 1 : index
}

const BellyCard = ({ data: pictures = NO_PICTURES, onDismiss }: ToolCardProps<BellyImage[]>) => {
  const { t } = useTranslation()
  const currentMonth = useAppSelector(({ user }) => user.data.pregnancy?.currentMonth)
  // The choice is stored with the length of the list it was made in. The initial count of -1
  // matches no list, so the first render uses `findFirstShown`. With five pictures, a press stores
  // count 5; once a sixth arrives, 5 no longer equals 6 and the choice is dropped.
  const [choice, setChoice] = useState({ count: -1, index: 0 })
  // Starts again when a picture was added or deleted.
  const index =
    choice.count === pictures.length ? choice.index : findFirstShown(pictures, currentMonth)
  // For an empty list the index is -1 and `at` returns undefined, which selects the icon and month
  // 8 below.
  const picture = pictures.at(index)
  const month = picture?.month ?? EXAMPLE_MONTH
  // Bracket access matters here: at index 0, `pictures[-1]` is undefined and disables the previous
  // button, whereas `at(-1)` would wrap round to the last picture.
  const arrow = (step: -1 | 1) => ({
    variant: "subtle" as const,
    disableDebounce: true,
    disabled: !pictures[index + step],
    onPress: () => setChoice({ count: pictures.length, index: index + step }),
  })

  return (
    <WidgetCard
      testID="belly-widget"
      title={t("BELLY.NAME")}
      iconButton={{
        name: "add",
        testID: "add-button",
        "aria-label": useAddLabel(),
        onPress: () => openBelly(currentMonth),
      }}
      onDismiss={onDismiss}
      onPress={() => openBelly(picture?.month)}
    >
      <Stack color="secondary" radius="sm" overflow="hidden" gap={16} paddingBottom={16}>
        <Stack aspectRatio={1} align="center" justify="center">
          {picture ? (
            <Image
              source={picture.url}
              alt={t("BELLY.MONTH", { month })}
              contentFit="cover"
              transition={500}
              style={{ width: "100%", height: "100%" }}
            />
          ) : (
            <Icon
              name="custom:woman_selfie"
              size={DEVICE_CONSTANTS.WINDOW_WIDTH - 96}
              color="accentTertiary"
            />
          )}
        </Stack>
        <Stack.Row align="center" gap={8} paddingHorizontal={16}>
          <IconButton
            name="chevron_left"
            testID="previous-button"
            aria-label={t("TOOLS.HOME.ACTIONS.PREVIOUS")}
            {...arrow(-1)}
          />
          <Stack grow align="center">
            <Text font="h4">{`${month} ${t("COMMON.MONTH", { count: month })}`}</Text>
            <Text font="bodySm" color="secondary">
              {capitalize(localDate(picture?.createdAt).format("dddd D MMMM YYYY"))}
            </Text>
          </Stack>
          <IconButton
            name="chevron_right"
            testID="next-button"
            aria-label={t("TOOLS.HOME.ACTIONS.NEXT")}
            {...arrow(1)}
          />
        </Stack.Row>
      </Stack>
    </WidgetCard>
  )
}

export const bellyCard = createToolCard<BellyImage[]>({
  useData: ({ lists: { bellyImages }, isInUse }) => (isInUse ? bellyImages : undefined),
  Card: BellyCard,
})
