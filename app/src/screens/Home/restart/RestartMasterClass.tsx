/*
 * Shows a row of begun masterclasses on the home screen. The viewed records choose the ids, the
 * ids query brings the details, and restartPoint decides which remain and in what order before
 * each one becomes a card.
 */
import { memo, useRef } from "react"
import { useTranslation } from "react-i18next"

import { useMasterClassIdsQuery } from "@/api/content/contentDetails"
import { useViewedContent } from "@/api/content/viewedContent"

import { CardRow } from "../CardRow"
import { HomeSection, type SectionProps } from "../HomeSection"
import { Pending } from "../InOrder"
import { ITEM_WIDTH, RestartMasterClassCard } from "./RestartMasterClassCard"
import { isBeingRead, sortMasterclasses } from "./restartPoint"

/** The masterclasses that were begun and not finished. */
export const RestartMasterClass = memo(({ style }: SectionProps) => {
  const { t } = useTranslation()
  const viewed = useViewedContent()
  const progress = viewed.data?.masterclasses ?? {}
  const ids = Object.keys(progress).filter(id => isBeingRead(progress[id]))
  const { data, isLoading, failureCount } = useMasterClassIdsQuery(ids)
  // While another list is read, the last one stays.
  const latest = useRef(data)
  // A changed id list can leave data undefined for a while. The kept list is filtered again below
  // with the current progress, so a dismissed masterclass goes without waiting for the new answer.
  latest.current = data ?? latest.current
  const masterclasses = sortMasterclasses(latest.current?.docs ?? [], progress)
  // A first failed attempt ends the waiting, even if retries go on, so an unreachable server
  // doesn't hold the placeholder in place.
  const isAwaited = (viewed.isLoading && !viewed.failureCount) || (isLoading && !failureCount)
  if (!masterclasses.length) return isAwaited ? <Pending /> : null
  return (
    <HomeSection title={t("HOME.LISTEN_RESTART")} style={style}>
      <CardRow
        data={masterclasses.map((masterclass, place) => ({ masterclass, place }))}
        getKey={({ masterclass }) => String(masterclass.id)}
        width={ITEM_WIDTH}
        gap={8}
        renderItem={({ masterclass, place }) => (
          <RestartMasterClassCard
            masterclass={masterclass}
            progress={progress[masterclass.id]}
            accent={place % 2 ? "mandarin" : "lilac"}
          />
        )}
      />
    </HomeSection>
  )
})
