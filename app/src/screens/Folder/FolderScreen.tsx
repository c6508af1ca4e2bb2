import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"

import { type DocumentId, useProgramDetailQuery } from "@/api/content/contentDetails"
import { AnimatedNavBar } from "@/design/bars/ScrollableTabBar/AnimatedNavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { ExpertTab } from "./ExpertTab"
import { StepTab } from "./StepTab"
import { SummaryTab } from "./SummaryTab"

interface FolderParams {
  /** Links bring it as a text. */
  folderId: DocumentId
  folder: { id: number }
}

const HEADER_STYLES = { marginTop: { min: 8, max: 24 }, marginBottom: 24 }

const FolderScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FOLDER.TABS" })
  const { folderId, folder: known } = useScreenParams<FolderParams>()
  const { data: folder, isLoading, refetch } = useProgramDetailQuery(folderId ?? known?.id)
  const tabs = useMemo(() => ["SUMMARY", "STEP", "EXPERT"].map(key => ({ text: t(key) })), [t])

  if (!folder)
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
            title: folder.title,
            animatedStyles: HEADER_STYLES,
            containerStyle: { marginHorizontal: 24 },
          },
        }}
      >
        {({ activeTab, scrollSharedValues }) => [
          <SummaryTab
            key="summary"
            folder={folder}
            activeTab={activeTab === 0}
            scrollSharedValues={scrollSharedValues}
          />,
          <StepTab
            key="steps"
            steps={folder.program_steps}
            activeTab={activeTab === 1}
            scrollSharedValues={scrollSharedValues}
          />,
          <ExpertTab
            key="experts"
            experts={folder.program_experts}
            activeTab={activeTab === 2}
            scrollSharedValues={scrollSharedValues}
          />,
        ]}
      </ScrollableTabBar>
    </SafeAreaView>
  )
}

export default FolderScreen
