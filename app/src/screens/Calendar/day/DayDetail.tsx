import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import type { AppointmentSuggestion } from "@/api/calendar/editorialDays"
import { DualSelector } from "@/design/inputs/DualSelector"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"

import type { ItemKind } from "../items/itemKinds"
import type { Split } from "../split/useSplit"
import { SuggestionsTab } from "./SuggestionsTab"
import { isEmptyDay, type RecordedDay, TrackingTab } from "./TrackingTab"

const SPACING = 16
/** The button that opens the calendar again, with the space around it. */
const BUTTON_ROOM = SPACING + 8 + 32

type Tab = "tracking" | "suggestions"

interface DayDetailProps {
  split: Split
  day: string
  /** The child's age, or the length of the pregnancy. */
  age?: { label: string; accent: AccentName }
  recorded: RecordedDay
  suggestions: readonly AppointmentSuggestion[]
  /** Below either tab. */
  actions: ReactNode
  /** The entries of trackers. */
  children?: ReactNode
}

/** The content of a day, on the page that rises over the months. */
export const DayDetail = ({
  split: { height, bottomHeight, restingHeight },
  day,
  age,
  recorded,
  suggestions,
  actions,
  children,
}: DayDetailProps) => {
  const kind: ItemKind = recorded.kind
  const { t } = useTranslation("translation", { keyPrefix: `${kind.calendar}.DAY_DETAIL` })
  const { top, bottom } = useSafeAreaInsets()
  const [chosenTab, setChosenTab] = useState<Tab>()
  const isEmpty = !children && isEmptyDay(recorded)
  const tab = chosenTab ?? (isEmpty && suggestions.length ? "suggestions" : "tracking")

  // Where the page covers the screen, its title makes room for the button above it.
  const room = top + BUTTON_ROOM - SPACING
  const translateY = bottomHeight.interpolate({
    inputRange: [height - room, height],
    outputRange: [0, room],
    extrapolate: "clamp",
  })

  return (
    <Animated.View style={[styles.page, { transform: [{ translateY }] }]}>
      <Stack.Row gap={8} align="center" wrap>
        <Text font="h2" role="heading">
          {capitalize(localDate(day).format("dddd D MMM YYYY"))}
        </Text>
        {age && <Tag {...age} />}
      </Stack.Row>
      <DualSelector
        value={tab}
        onChange={setChosenTab}
        options={[
          { value: "tracking", label: t("TRACKING.TITLE") },
          { value: "suggestions", label: t("SUGGESTIONS.TITLE") },
        ]}
      />
      <Stack.Scroll
        grow
        bounces={false}
        showsVerticalScrollIndicator={false}
        gap={24}
        // The lower part of the page can lie below the screen.
        paddingBottom={height - restingHeight + room + bottom + SPACING}
      >
        {tab === "tracking" ? (
          <TrackingTab recorded={recorded} isEmpty={isEmpty}>
            {children}
          </TrackingTab>
        ) : (
          <SuggestionsTab kind={kind} suggestions={suggestions} />
        )}
        <Stack gap={8}>{actions}</Stack>
      </Stack.Scroll>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: SPACING, paddingTop: SPACING, paddingHorizontal: SPACING },
})
