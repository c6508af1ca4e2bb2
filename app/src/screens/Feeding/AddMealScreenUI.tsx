import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { EntryScreen } from "@/trackers/entry/EntryScreen"

import { AddBabyBottleTab } from "./AddBabyBottleTab"
import { AddBreastfeedTab } from "./AddBreastfeedTab"
import type { AddMealParams } from "./navigation"
import { TabbarAddMeal } from "./TabbarAddMeal"
import { TabContent } from "./TabContent"

export interface AddMealTabProps extends Pick<AddMealParams, "lastMeasure" | "date"> {
  child: Kid
  /** Called after the feed has been saved. */
  onSubmit: () => void
  onSkip?: () => void
  /** The feed can't be timed, only entered. */
  disablePlay?: boolean
}

interface AddMealScreenUIProps extends AddMealTabProps, Pick<AddMealParams, "latestMeasure"> {
  disableBack?: boolean
}

/** One feed, from the breast or from the bottle. */
export const AddMealScreenUI = ({
  latestMeasure = "BREAST",
  disableBack,
  ...tabProps
}: AddMealScreenUIProps) => {
  const { t } = useTranslation()
  const [tab, setTab] = useState(latestMeasure)
  const [entersFrom, setEntersFrom] = useState<"left" | "right">()
  const Tab = tab === "BREAST" ? AddBreastfeedTab : AddBabyBottleTab
  return (
    <EntryScreen
      title={t("JOURNALING.FEED.MEAL.NAVBAR", { name: tabProps.child.firstName })}
      noIcon={disableBack}
    >
      <TabbarAddMeal
        selectedTab={tab}
        onChangeTab={next => {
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
