import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"

import { type DocumentId, useMasterclassDetailQuery } from "@/api/content/contentDetails"
import { AnimatedNavBar } from "@/design/bars/ScrollableTabBar/AnimatedNavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { ResourceTab } from "./ResourceTab"
import { StepTab } from "./StepTab"
import { SummaryTab } from "./SummaryTab"

interface MasterclassParams {
  /** Links bring it as a text. */
  masterclassId: DocumentId
  masterclass: { id: number }
}

const HEADER_STYLES = { marginTop: { min: 8, max: 24 }, marginBottom: 24 }

const MasterClassScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "MASTERCLASS.TABS" })
  const { masterclassId, masterclass: known } = useScreenParams<MasterclassParams>()
  const reading = useMasterclassDetailQuery(masterclassId ?? known?.id)
  const { data: masterclass, isLoading, refetch } = reading
  const tabs = useMemo(() => ["SUMMARY", "EPISODE", "RESOURCE"].map(key => ({ text: t(key) })), [t])

  if (!masterclass)
    return (
      <LoaderWithStatusComponent isLoading={isLoading} isError={!isLoading} onRetry={refetch} />
    )
  return (
    <SafeAreaView edges={["top"]} style={{ flex: 1 }}>
      <ScrollableTabBar
        tabTitleInfos={tabs}
        header={{
          Component: AnimatedNavBar,
          heightVariation: 44,
          props: {
            title: masterclass.title,
            animatedStyles: HEADER_STYLES,
            containerStyle: { marginHorizontal: 24 },
          },
        }}
      >
        {({ activeTab, scrollSharedValues }) => [
          <SummaryTab
            key="summary"
            masterclass={masterclass}
            activeTab={activeTab === 0}
            scrollSharedValues={scrollSharedValues}
          />,
          <StepTab
            key="episodes"
            masterclass={masterclass}
            activeTab={activeTab === 1}
            scrollSharedValues={scrollSharedValues}
          />,
          <ResourceTab
            key="resources"
            tracks={masterclass.tracks}
            activeTab={activeTab === 2}
            scrollSharedValues={scrollSharedValues}
          />,
        ]}
      </ScrollableTabBar>
    </SafeAreaView>
  )
}

export default MasterClassScreen
