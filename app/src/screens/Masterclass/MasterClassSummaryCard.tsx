/*
 * Fills the summary card with a masterclass's title and expert, and puts the share and favourite
 * buttons beneath. The layout and animation are left to MasterClassSummaryCardUI, which takes the
 * buttons as children.
 */
import { useTranslation } from "react-i18next"

import { logShareMasterclass } from "@/analytics/contentEvents"
import type { MasterclassDetail } from "@/api/content/contentFormatters"
import { FavoriteButton } from "@/content/FavoriteButton"
import { ShareButton } from "@/content/reading/ShareButton"
import { Stack } from "@/design/Stack"
import { ContentType } from "@/domain/contentKinds"
import { DYNAMIC_LINKS, dynamicLinksOrigin } from "@/navigation/deepLinks"

import { MasterClassSummaryCardUI } from "./MasterClassSummaryCardUI"

export const MasterClassSummaryCard = ({ masterclass }: { masterclass: MasterclassDetail }) => {
  const { t } = useTranslation()
  // The expert may be missing, so its fields are read with optional chaining and the card gets
  // undefined for them.
  const { id, title, masterclass_expert: expert, age_levels, categories } = masterclass
  // A null photo address becomes undefined, since the card's prop has no null. The share is logged
  // from onShared, with the method it reports, and not on the press itself.
  return (
    <MasterClassSummaryCardUI
      title={title}
      expertName={expert?.name}
      expertJob={expert?.title}
      expertImage={expert?.photo?.url ?? undefined}
    >
      <Stack.Row gap={8} paddingTop={24}>
        <ShareButton
          options={{
            message: t("GLOBAL.SHARE.MASTERCLASS"),
            url: `${dynamicLinksOrigin}${DYNAMIC_LINKS.MASTERCLASS}?id=${id}`,
          }}
          onShared={method =>
            void logShareMasterclass({
              masterclass_id: id,
              masterclass_title: title,
              masterclass_age_level: age_levels[0]?.name,
              masterclass_category: categories[0]?.slug,
              method,
            })
          }
        />
        <FavoriteButton type={ContentType.masterclass} contentId={id} logItem={masterclass} />
      </Stack.Row>
    </MasterClassSummaryCardUI>
  )
}
