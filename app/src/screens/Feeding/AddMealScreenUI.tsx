/*
 * Switches between the breast and bottle forms under one title and tab bar. The selected tab
 * decides which form is mounted, and both receive the same props.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { AddScreenProps } from "@/trackers/entry/createAddScreen"
import { EntryScreen } from "@/trackers/entry/EntryScreen"

import { AddBabyBottleTab } from "./AddBabyBottleTab"
import { AddBreastfeedTab } from "./AddBreastfeedTab"
import type { AddMealParams } from "./navigation"
import { TabbarAddMeal } from "./TabbarAddMeal"
import { TabContent } from "./TabContent"

export type AddMealTabProps = AddScreenProps & Pick<AddMealParams, "lastMeasure" | "date">

/** One feed, from the breast or from the bottle. */
export const AddMealScreenUI = ({
  latestMeasure = "BREAST",
  ...tabProps
}: AddMealTabProps & Pick<AddMealParams, "latestMeasure">) => {
  const { t } = useTranslation()
  // The latest measure only chooses the first tab; later changes of the prop have no effect.
  const [tab, setTab] = useState(latestMeasure)
  // Undefined until the first switch, so the tab shown on opening has no side to enter from.
  const [entersFrom, setEntersFrom] = useState<"left" | "right">()
  const Tab = tab === "BREAST" ? AddBreastfeedTab : AddBabyBottleTab
  return (
    <EntryScreen
      title={t("JOURNALING.FEED.MEAL.NAVBAR", { name: tabProps.child.firstName })}
      noIcon={!!tabProps.onSkip}
    >
      <TabbarAddMeal
        selectedTab={tab}
        onChangeTab={next => {
          // Changing the tab also changes the key of TabContent, which mounts the form anew.
          // Whatever a form keeps in its own state is lost then.
          setTab(next)
          setEntersFrom(next === "BREAST" ? "left" : "right")
        }}
      />
      <TabContent key={tab} entersFrom={entersFrom}>
        <Tab {...tabProps} />
      </TabContent>
    </EntryScreen>
  )
}
