/*
 * Reads a masterclass by id and shows it in three tabs: summary, episodes and resources. The id
 * comes from the route, either by itself or within a masterclass handed over by the caller.
 */
import { useTranslation } from "react-i18next"

import { type DocumentId, useMasterclassDetailQuery } from "@/api/content/contentDetails"
import { ContentTabs } from "@/content/reading/ContentTabs"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { UnreadScreen } from "../shared/UnreadScreen"
import { ResourceTab } from "./ResourceTab"
import { StepTab } from "./StepTab"
import { SummaryTab } from "./SummaryTab"

export interface MasterclassParams {
  /** A text when it comes from a link. */
  masterclassId: DocumentId
  /**
   * Just the id is used; title and tracks come from the query, even if the caller passes the full
   * object.
   */
  masterclass: { id: number }
}

const MasterClassScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "MASTERCLASS.TABS" })
  const { masterclassId, masterclass: known } = useScreenParams(
    COMMON_SCREEN_STACK.MASTERCLASS_SCREEN,
  )
  // A separate id wins over the one in the object.
  const reading = useMasterclassDetailQuery(masterclassId ?? known?.id)
  const { data: masterclass } = reading

  // The whole query goes along, not just its error.
  if (!masterclass) return <UnreadScreen reading={reading} />
  // Labels and pages are matched by place, so a new tab needs the same position in both lists and
  // in at().
  return (
    <ContentTabs
      title={masterclass.title}
      tabs={["SUMMARY", "EPISODE", "RESOURCE"].map(key => t(key))}
    >
      {at => [
        <SummaryTab key="summary" masterclass={masterclass} {...at(0)} />,
        <StepTab key="episodes" masterclass={masterclass} {...at(1)} />,
        <ResourceTab key="resources" tracks={masterclass.tracks} {...at(2)} />,
      ]}
    </ContentTabs>
  )
}

export default MasterClassScreen
