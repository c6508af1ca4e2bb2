/*
 * Shows the tools of one tab, with a tab bar and, on the children tab, a choice of child.
 * HomeTools first narrows the tabs to those with tools, then settles the selected tab, and then
 * takes that tab's tools, so each of these steps needs the one before. useFreshTools supplies the
 * data for the sections and reads it again on return to the screen. HomeToolsScreen wraps all this
 * in a key made from the children's ids, which resets the child and the tab when they change.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useGetHomeTools } from "@/api/homeTools"
import { useScreenFocus } from "@/api/http/screenFocus"
import { TODO_LIST_QUERY_KEYS } from "@/api/todo"
import { TabBar } from "@/content/explorer/TabBarExplorer"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Gradient } from "@/design/Gradient"
import { IconButton } from "@/design/IconButton"
import { Loaded } from "@/design/Loaded"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { JOURNALING_STACK, TAB_NAMES } from "@/navigation/routes"
import type { ToolTab } from "@/navigation/toolRegistry"
import { useRouteName, useScreenParams } from "@/navigation/useScreenParams"
import { useDebouncedCallback } from "@/platform/device/clock"
import { useAppSelector } from "@/store/hooks"
import { APP_STATE } from "@/store/slices/appState"
import {
  useIsAfterLoss,
  useSelectCurrentChildren,
  useSelectCurrentPregnancy,
} from "@/store/slices/user"
import { openTool } from "@/trackers/openTool"

import { ChildChipList } from "../Calendar/child/ChildChipList"
import { PlaceholderWidget } from "./card/PlaceholderWidget"
import { ToolRows } from "./ToolRows"
import { ToolSections } from "./ToolSections"
import { useCurrentTools } from "./useOfferedTools"
import { useToolTabs } from "./useToolTabs"

/**
 * In milliseconds. With leading on and trailing off, the first call runs at once and those that
 * follow within the pause are dropped, for instance when focus and app state change together.
 */
const REFETCH_PAUSE = 1000

const openAllTools = () => openTool(JOURNALING_STACK.JOURNALING_ALL_TOOLS_SCREEN)

/** Loads the tools again when the tab or the app comes to the front, and for another child. */
const useFreshTools = (childId?: number) => {
  const reading = useGetHomeTools()
  const client = useQueryClient()
  const refetch = useDebouncedCallback(
    () => {
      // With cancelRefetch false, a request that is already running is kept, such as the one that
      // the query starts on mounting, instead of being cancelled and sent again.
      void reading.refetch({ cancelRefetch: false })
      // The lists of the to-do card are shared with other screens.
      void client.invalidateQueries(
        { queryKey: TODO_LIST_QUERY_KEYS.list },
        { cancelRefetch: false },
      )
    },
    REFETCH_PAUSE,
    { leading: true, trailing: false },
  )
  const isFocused = useScreenFocus()
  const isActive = useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another child is a reason to read again
  useEffect(() => {
    // The effect also runs when the screen or the app goes to the back, and this condition stops
    // it there. Coming back to the front changes one of the flags and so leads here again.
    if (isFocused && isActive) refetch()
  }, [isFocused, isActive, childId, refetch])
  return reading
}

/** Those that hold something: after a loss nothing may be left on a father's first one. */
const useFilledTabs = () => {
  const tabs = useToolTabs("TOOLS.HOME.TABS")
  const isAfterLoss = useIsAfterLoss()
  const tools = useCurrentTools(tabs.map(({ id }) => id))
  // Tools marked afterLoss are dropped only for a user after a loss; for others the mark has no
  // effect.
  const lasting = tools.filter(({ afterLoss }) => !(isAfterLoss && afterLoss))
  // A tab stays if at least one remaining tool names it, and the tabs keep their order.
  return tabs.filter(({ id }) => lasting.some(({ tab }) => tab === id))
}

/** The tab that was asked for, and then the one that the user chooses. */
const useSelectedTab = (tabs: { id: ToolTab }[]) => {
  const hasChildren = useSelectCurrentChildren().length > 0
  const { active: isPregnant } = useSelectCurrentPregnancy()
  const params = useScreenParams(TAB_NAMES.JOURNALING)
  // Without a requested tab, a user who has children and is not pregnant starts on "children", and
  // others on "health".
  const { defaultTab = hasChildren && !isPregnant ? "children" : "health" } = params
  // The choice remembers the params it was made under. If the user chose "health" and a link then
  // brings new params asking for "children", the params differ and the link wins. Pressing
  // "health" again stores the new params with it, so the choice holds until the next link.
  const [choice, setChoice] = useState({ params, tab: defaultTab })
  // A link can ask for a tab while the screen stands.
  const wanted = params.defaultTab && choice.params !== params ? params.defaultTab : choice.tab
  // The wanted tab may have been filtered out, and then the first one is taken. The tabs must not
  // be empty, as there is no further fallback.
  const tab = tabs.find(({ id }) => id === wanted)?.id ?? tabs[0].id
  return { tab, selectTab: (chosen: ToolTab) => setChoice({ params, tab: chosen }) }
}

const HomeTools = () => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.NAVBAR" })
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(16)
  // False when the same screen is opened under another route; the nav bar then keeps its icon.
  const isTab = useRouteName() === TAB_NAMES.JOURNALING
  const children = useSelectCurrentChildren()
  // Only the first render reads the children here, so this relies on the key in HomeToolsScreen to
  // start again when they change.
  const [childId, setChildId] = useState(children.at(0)?.id)
  // Undefined for a family without children.
  const child = children.find(({ id }) => id === childId)
  const tabs = useFilledTabs()
  const { tab, selectTab } = useSelectedTab(tabs)
  const reading = useFreshTools(childId)
  // The joined ids of these tools are the key of ToolSections, so another tab or another set of
  // tools mounts the sections afresh.
  const tools = useCurrentTools([tab])

  // Existing data wins, so the sections stay even if a later refetch fails. The placeholders show
  // only while loading without a failed attempt; failureReason is set as soon as one attempt
  // fails, so Loaded and the plain rows appear while retries may still be running.
  return (
    <Stack grow color="secondary">
      <Stack.Scroll
        bounces={false}
        overScrollMode="never"
        grow
        padding={16}
        paddingBottom={paddingBottom}
        gap={16}
      >
        <Gradient.Linear style={styles.background} height={top + 92} accent="mandarin">
          <Gradient.Stop offset="0%" color="#FFEAD4" />
          <Gradient.Stop offset="100%" color="secondary" />
        </Gradient.Linear>
        <Stack gap={16} paddingTop={top + 8}>
          <NavBar
            title={t("TITLE")}
            noIcon={isTab}
            RightComponent={
              <IconButton
                name="format_list_bulleted"
                variant="secondary"
                aria-label={t("BUTTON")}
                onPress={openAllTools}
              />
            }
          />
          <TabBar tabs={tabs} selectedTabId={tab} onTabPress={selectTab} />
          {tab === "children" && (
            <ChildChipList
              variant="secondary"
              selectedChild={child}
              onSelectChild={({ id }) => setChildId(id)}
              style={styles.chips}
              contentContainerStyle={styles.chipsContent}
            />
          )}
        </Stack>
        {reading.data ? (
          <ToolSections
            key={tools.map(({ id }) => id).join()}
            tools={tools}
            child={child}
            data={reading.data}
          />
        ) : reading.isLoading && !reading.failureReason ? (
          <Stack.Row gap={16}>
            <PlaceholderWidget />
            <PlaceholderWidget />
          </Stack.Row>
        ) : (
          <>
            <Loaded reading={reading} />
            <ToolRows tools={tools} childId={childId} />
          </>
        )}
        <Button variant="ghost" size="lg" label={t("BUTTON")} onPress={openAllTools} />
      </Stack.Scroll>
    </Stack>
  )
}

/** The tools tab. Its state is reset when the family changes. */
const HomeToolsScreen = () => {
  const children = useSelectCurrentChildren()
  // Children 12 and 15 give "12-15". Adding, removing or reordering a child changes the key, and
  // React then mounts HomeTools with fresh state.
  return <HomeTools key={children.map(({ id }) => id).join("-")} />
}

export default HomeToolsScreen

/**
 * The margin of -16 on the chips cancels the scroll view's padding so that they can scroll to the
 * screen's edges, while their content padding of 16 keeps the first chip in line with the rest.
 */
const styles = StyleSheet.create({
  background: { position: "absolute", top: 0, left: 0, right: 0 },
  chips: { marginHorizontal: -16 },
  chipsContent: { paddingHorizontal: 16 },
})
