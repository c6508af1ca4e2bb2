/*
 * Offers the content formats as a row of tabs, of which audio and video depend on remote flags.
 * `useGetAvailableTabs` builds the list, `useIsTabBarHidden` decides from its length whether a bar
 * is worth showing, and `TabBarExplorer` joins both and hands the result to `TabBar`. `TabBar`
 * itself knows nothing of formats or flags and keeps no selection: the caller passes the selected
 * id in and hears of presses.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { fitFont } from "@/design/titleFont"
import { DEVICE_CONSTANTS, NARROW_TEXT_SCALE } from "@/design/tokens"
import { remoteConfig } from "@/store/slices/remoteConfig"

export type ExploreTabId = "all" | "read" | "listen" | "watch"

interface ExploreTab {
  id: ExploreTabId
  icon: IconName
  label: string
}

/**
 * Asked at each call without subscribing, so a changed flag shows at the next render.
 */
const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()

/** The formats that there is content in. */
export const useGetAvailableTabs = (): ExploreTab[] => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORE.TABS" })
  // These two are there whatever the flags say, so the list holds two to four tabs.
  const tabs: ExploreTab[] = [
    { id: "all", icon: "apps", label: t("ALL") },
    { id: "read", icon: "article", label: t("READ") },
  ]
  if (isOn("contentAudioEnable"))
    tabs.push({ id: "listen", icon: "headphones", label: t("LISTEN") })
  if (isOn("contentVideoEnable"))
    tabs.push({ id: "watch", icon: "animated_images", label: t("WATCH") })
  return tabs
}

/**
 * `Id` ties the three together: a press can only report an id of the type that the tabs carry.
 */
interface TabBarProps<Id extends string> {
  tabs: readonly { id: Id; icon: IconName; label: string }[]
  selectedTabId: Id
  onTabPress: (id: Id) => void
  style?: StyleProp<ViewStyle>
}

const GAP = 8

/**
 * There is one gap fewer than there are tabs, so one is added before dividing and each share gives
 * one back. On a screen 390 wide, three tabs get (390 - 32 + 8) / 3 - 8 = 114, and 3 * 114 + 2 * 8
 * fills the 358 between the margins.
 */
const getTabWidth = (count: number) => (DEVICE_CONSTANTS.SCREEN_WIDTH - 32 + GAP) / count - GAP

/** Tabs of equal width, each with a sign above its word. */
export const TabBar = <Id extends string>({
  tabs,
  selectedTabId,
  onTabPress,
  style,
}: TabBarProps<Id>) => (
  <Stack.Row role="tablist" testID="tabBar" gap={GAP} style={style}>
    {tabs.map(({ id, icon, label }) => {
      const isSelected = id === selectedTabId
      const color = isSelected ? "primaryInverse" : "primary"
      return (
        <Card
          key={id}
          testID={`tab-${id}`}
          role="tab"
          aria-selected={isSelected}
          onPress={() => onTabPress(id)}
          grow
          height={56}
          align="center"
          justify="center"
          radius="lg"
          color={isSelected ? "primaryInverse" : "subtle"}
        >
          <Icon name={icon} color={color} />
          <Text
            font={fitFont(label, getTabWidth(tabs.length), "bodySm", "bodyXs")}
            color={color}
            numberOfLines={1}
            maxFontSizeMultiplier={NARROW_TEXT_SCALE}
          >
            {label}
          </Text>
        </Card>
      )
    })}
  </Stack.Row>
)

/** With so few tabs a bar is no help. */
const MOST_HIDDEN_TABS = 2

/** Whether the bar is hidden, as `hideOnSingleTab` wants it where there is little to choose from. */
export const useIsTabBarHidden = (hideOnSingleTab = false) =>
  useGetAvailableTabs().length <= MOST_HIDDEN_TABS && hideOnSingleTab

interface TabBarExplorerProps {
  selectedTabId: ExploreTabId
  onTabPress: (id: ExploreTabId) => void
  /**
   * Also hides a bar of two tabs, which is what remains with audio and video both off.
   */
  hideOnSingleTab?: boolean
  style?: StyleProp<ViewStyle>
}

export const TabBarExplorer = ({
  selectedTabId,
  hideOnSingleTab,
  ...props
}: TabBarExplorerProps) => {
  const tabs = useGetAvailableTabs()
  if (useIsTabBarHidden(hideOnSingleTab)) return null
  // The selected format can be one that isn't offered, such as "watch" with video off. Then "all"
  // is marked, but only for display: `onTabPress` isn't called and the caller's selection stays.
  const isAvailable = tabs.some(({ id }) => id === selectedTabId)
  return <TabBar {...props} tabs={tabs} selectedTabId={isAvailable ? selectedTabId : "all"} />
}
