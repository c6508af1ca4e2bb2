/*
 * Draws a single tab of the main tab bar and holds the styles for the bar around it. The route
 * name selects the icon, label and test ID from a fixed table, while the caller decides which tab
 * is active and what a press does. The only state kept here is whether a finger is down, which
 * shrinks the icon a little.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { EasedView } from "@/platform/media/easedView"
import { Icon, type IconName } from "../Icon/Icon"
import { Pressable } from "../Pressable"
import { Text } from "../Text"
import { colorTokens } from "../tokens"

type Tab = { icon: IconName; label: string; testID: string }

/**
 * The check with "satisfies" keeps the exact keys, so the type of route names below is derived
 * from this table. A tab added here is accepted as a name at once.
 */
const TABS = {
  homeTab: { icon: "home", label: "MENU.TAB_BAR.HOME", testID: "tabBarHome" },
  chatTab: { icon: "chat_bubble", label: "MENU.TAB_BAR.CHAT", testID: "tabBarChat" },
  journalingTab: {
    icon: "heart_plus",
    label: "MENU.TAB_BAR.JOURNALING",
    testID: "tabBarJournaling",
  },
  exploreTab: { icon: "manage_search", label: "MENU.TAB_BAR.EXPLORE", testID: "tabBarExplorer" },
} satisfies Record<string, Tab>

/** Route names of the main tabs. */
export type TabName = keyof typeof TABS

type TabUIProps = {
  tabName: TabName
  onTabPress: (tabName: TabName) => void
  isActive: boolean
  disabled?: boolean
  unseenCount: number
}

/** Four labels stand side by side: a larger one would be cut. */
const LARGEST_LABEL = 1.3

/** One tab: an active one shows only its icon, a little lower. */
export const TabUI = ({ tabName, onTabPress, isActive, disabled, unseenCount }: TabUIProps) => {
  const { t } = useTranslation()
  const [isPressed, setIsPressed] = useState(false)
  const { icon, label, testID } = TABS[tabName]
  // Only the chat tab reacts to the count; the others may be given the same number without showing
  // it.
  const hasUnseen = tabName === "chatTab" && unseenCount > 0

  return (
    <Pressable
      role="tab"
      aria-selected={isActive}
      aria-label={t(label)}
      testID={testID}
      radius="md"
      color={isActive ? "subtle" : undefined}
      disabled={disabled && !isActive}
      onPress={() => {
        // The active tab is not passed on as disabled, so that it keeps its normal look, and its
        // presses have to be stopped here instead.
        if (!disabled) onTabPress(tabName)
      }}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      style={tabStyles.tab}
    >
      <EasedView translateY={isActive ? 8 : 0} scale={isPressed ? 0.9 : 1}>
        <Icon name={hasUnseen ? "mark_chat_unread" : icon} size={24} />
      </EasedView>
      <EasedView opacity={isActive ? 0 : 1}>
        <Text font="bodyXs" align="center" numberOfLines={2} maxFontSizeMultiplier={LARGEST_LABEL}>
          {t(label)}
        </Text>
      </EasedView>
    </Pressable>
  )
}

/**
 * The border lies one point above the container, outside its box, so it takes no room from the
 * tabs. Each tab has flex 1, which gives them equal widths.
 */
export const tabStyles = StyleSheet.create({
  container: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 16,
    paddingTop: 8,
    backgroundColor: colorTokens.surface.primary,
  },
  border: {
    position: "absolute",
    top: -1,
    left: 0,
    right: 0,
    height: 1,
    backgroundColor: colorTokens.surface.subtle,
  },
  tab: {
    flex: 1,
    paddingVertical: 8,
    paddingHorizontal: 2,
    gap: 2,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 8,
  },
})
