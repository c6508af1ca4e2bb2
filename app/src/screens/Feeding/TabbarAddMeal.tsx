/*
 * Lets the user choose between a breastfeed and a bottle. The parent holds the selected tab and
 * passes it in; a press only reports the id of the tab, and the look changes once the parent has
 * passed it back. The roles and `aria-selected` tell screen readers what the border shows to the
 * eye.
 */
import { useTranslation } from "react-i18next"

import type { ChildFeed } from "@/api/childFeeding"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type AccentName, NARROW_TEXT_SCALE } from "@/design/tokens"

interface Tab {
  /**
   * The same value as a feed's type, so the selected tab says directly which kind is being added.
   */
  id: ChildFeed["type"]
  label: string
  pictogram: PictogramName
  accent: AccentName
}

/**
 * In the order shown. The labels are translation keys below `MEAL.TABS`, not texts.
 */
const TABS: Tab[] = [
  { id: "BREAST", label: "BREASTFEED", pictogram: "Breast", accent: "lilac" },
  { id: "BOTTLE", label: "BABY_BOTTLE", pictogram: "BabyBottle", accent: "mandarin" },
]

/**
 * Here `label` is the translated text, unlike in `Tab`.
 */
interface TabButtonProps extends Omit<Tab, "id"> {
  isSelected: boolean
  onPress: () => void
}

/**
 * `flex: 1` gives both tabs the same width. Of the colours, only the border depends on the
 * selection.
 */
const TabButton = ({ isSelected, onPress, pictogram, accent, label }: TabButtonProps) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    onPress={onPress}
    direction="row"
    align="center"
    justify="center"
    gap={8}
    height={64}
    radius="md"
    borderWidth={1}
    accent={accent}
    color="accentTertiary"
    borderColor={isSelected ? "accentPrimary" : "accentTertiary"}
    style={{ flex: 1 }}
  >
    <Pictogram name={pictogram} accent={accent} size={32} />
    <Text
      font="bodyMdBold"
      accent={accent}
      color="accentPrimary"
      maxFontSizeMultiplier={NARROW_TEXT_SCALE}
    >
      {label}
    </Text>
  </Pressable>
)

interface TabbarAddMealProps {
  selectedTab: ChildFeed["type"]
  onChangeTab: (tab: ChildFeed["type"]) => void
}

export const TabbarAddMeal = ({ selectedTab, onChangeTab }: TabbarAddMealProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.MEAL.TABS" })
  return (
    <Stack.Row role="tablist" gap={16}>
      {TABS.map(({ id, label, ...look }) => (
        <TabButton
          key={id}
          {...look}
          label={t(label)}
          isSelected={id === selectedTab}
          onPress={() => onChangeTab(id)}
        />
      ))}
    </Stack.Row>
  )
}
