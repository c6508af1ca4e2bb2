/*
 * Pages through the daily tips of one child or pregnancy, a tab per day with today at the end. The
 * route brings the tabs ready made, and HistoryPager calls renderPage with an index and the page's
 * place. That index is turned into days back from today, with which TipDetails reads its tip.
 * Reading and tracking both depend on whether the page is the active one.
 */
import { useTranslation } from "react-i18next"

import { useGetPreviousDtDetails } from "@/api/content/dailyTips"
import { HistoryPager, type PagePlace } from "@/content/reading/HistoryPager"
import { HistoryText } from "@/content/reading/HistoryText"
import { IrraBanner } from "@/content/reading/IrraBanner"
import { getAccentByTips } from "@/content/thumbnails/accents"
import { Stack } from "@/design/Stack"
import { ContentType } from "@/domain/contentKinds"
import type { HistoryTabArgs } from "@/navigation/historyTabs"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { PostBirthBanner, useDisplayPostBirthBanner } from "../shared/PostBirthBanner"
import { DailyTipActions } from "./TipActions"
import { TipBand } from "./TipBand"
import { TipText } from "./TipText"
import { DailyTipVoice } from "./TipVoice"
import { useDailyTipTrackers } from "./useTrackTips"

interface TipDetailsProps extends PagePlace {
  birthday: string
  isPregnancy: boolean
  /** Days back from today. */
  offset: number
}

const TipDetails = ({ birthday, isPregnancy, offset, ...place }: TipDetailsProps) => {
  // Enabled for the page in front, so opening a long history doesn't ask for the tips of all its
  // days at once.
  const reading = useGetPreviousDtDetails({
    birthday,
    isPregnant: isPregnancy,
    offset,
    enabled: place.activeTab,
  })
  // A page may still hold its tip after the reader has moved on. Passing undefined then keeps it
  // from being tracked while another is in front; the hook itself has to be called on every
  // render.
  useDailyTipTrackers(place.activeTab ? reading.data : undefined)
  const isBirthAhead = useDisplayPostBirthBanner()
  return (
    <HistoryText {...place} reading={reading} voice={tip => <DailyTipVoice tip={tip} />}>
      {tip => (
        <Stack accentScope={getAccentByTips({ type: ContentType.dailyTip, isPregnancy })}>
          <TipBand title={tip.title} source={tip.source} color="accentSecondary">
            <DailyTipActions tip={tip} />
          </TipBand>
          <TipText tip={tip} updatedAt={tip.updatedAt ?? Date.now()} />
          <PostBirthBanner isDisplayed={isBirthAhead} style={{ borderRadius: 0 }} />
          <IrraBanner style={{ margin: 16 }} />
        </Stack>
      )}
    </HistoryText>
  )
}

export interface DailyTipsHistoryParams {
  /** The child's birthday, or the due day of a pregnancy. */
  birthday: string
  isPregnancy: boolean
  /**
   * One per day, oldest first, as a translation key and its options.
   */
  tabsTArgs: HistoryTabArgs
  offset: number
}

/** The tips of a child or a pregnancy, today's last. */
const DailyTipsHistory = () => {
  const { t } = useTranslation()
  const {
    birthday = "",
    isPregnancy = false,
    tabsTArgs = [],
    offset = 0,
  } = useScreenParams(COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN)
  // Tabs count from the oldest, offsets from today, so each is the last index minus the other.
  // With 7 tabs last is 6: an offset of 2 starts at tab 4, and page 4 asks for the tip of 2 days
  // ago.
  const last = tabsTArgs.length - 1
  return (
    <HistoryPager
      navBar={{ title: t("DAILY_TIPS_HISTORY.NAV_BAR") }}
      tabs={tabsTArgs.map(({ key, options }) => t(key, options))}
      startTab={last - offset}
      renderPage={(index, place) => (
        <TipDetails
          {...place}
          birthday={birthday}
          isPregnancy={isPregnancy}
          offset={last - index}
        />
      )}
    />
  )
}

export default DailyTipsHistory
