/*
 * Lays out two tabs, the family's lists and the suggestions, under a shared header.
 * ScrollableTabBar calls the child function with the index of the active tab and the scroll
 * values, and both pages receive those same values. The order of the titles, the order of the
 * pages and the indexes 0 and 1 have to agree.
 */
import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"

import { AnimatedNavBar } from "@/design/bars/ScrollableTabBar/AnimatedNavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"

import { MyTodos } from "./MyTodos"
import { Suggestions } from "./Suggestions"

/**
 * Kept outside the component so that the header gets the same object at each render.
 */
const FOLDING = { marginBottom: 24, marginTop: { min: 8, max: 24 } }

/** The family's to-do lists, and ready-made ones. */
const TodoScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO" })
  return (
    <SafeAreaView edges={["top"]} style={{ flex: 1 }}>
      <ScrollableTabBar
        tabTitleInfos={[{ text: t("TABS.PERSO") }, { text: t("TABS.SUGGESTIONS") }]}
        header={{
          Component: AnimatedNavBar,
          heightVariation: 51,
          props: {
            title: t("NAVBAR"),
            animatedStyles: FOLDING,
            containerStyle: { marginHorizontal: 16 },
          },
        }}
      >
        {({ activeTab, scrollSharedValues }) => [
          <MyTodos
            key="mine"
            activeTab={activeTab === 0}
            scrollSharedValues={scrollSharedValues}
          />,
          <Suggestions
            key="suggestions"
            activeTab={activeTab === 1}
            scrollSharedValues={scrollSharedValues}
          />,
        ]}
      </ScrollableTabBar>
    </SafeAreaView>
  )
}

export default TodoScreen
