/*
 * Reads one folder by its id and shows it in three tabs. Titles and pages are matched by position:
 * at(0), at(1) and at(2) belong to the summary, the steps and the experts, so a tab that is added
 * or moved has to change in both arrays.
 */
import { useTranslation } from "react-i18next"

import { type DocumentId, useProgramDetailQuery } from "@/api/content/contentDetails"
import { ContentTabs } from "@/content/reading/ContentTabs"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { UnreadScreen } from "../shared/UnreadScreen"
import { ExpertTab } from "./ExpertTab"
import { StepTab } from "./StepTab"
import { SummaryTab } from "./SummaryTab"

export interface FolderParams {
  /** A text when it comes from a link. */
  folderId: DocumentId
  folder: { id: number }
}

const FolderScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FOLDER.TABS" })
  const { folderId, folder: known } = useScreenParams(COMMON_SCREEN_STACK.FOLDER_SCREEN)
  // The id of a passed folder counts only when folderId is null or undefined.
  const reading = useProgramDetailQuery(folderId ?? known?.id)
  const { data: folder } = reading

  // Once there is data the tabs show, whatever else the reading reports.
  if (!folder) return <UnreadScreen reading={reading} />
  return (
    <ContentTabs title={folder.title} tabs={["SUMMARY", "STEP", "EXPERT"].map(key => t(key))}>
      {at => [
        <SummaryTab key="summary" folder={folder} {...at(0)} />,
        <StepTab key="steps" steps={folder.program_steps} {...at(1)} />,
        <ExpertTab key="experts" experts={folder.program_experts} {...at(2)} />,
      ]}
    </ContentTabs>
  )
}

export default FolderScreen
