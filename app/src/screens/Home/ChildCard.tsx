import { lazy, Suspense } from "react"
import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { loadPatiently } from "@/navigation/loadPatiently"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { getAgeLabel } from "@/trackers/home/getAgeLabel"

import { FamilyCardUI } from "../shared/FamilyCardUI"
import { MemberHeading } from "./MemberHeading"

/** The trackers' code comes after the home is on screen. */
const ChildFeeds = lazy(() => loadPatiently(() => import("../Feeding/ChildFeeds")))

export const ChildCard = ({ child }: { child: Kid }) => {
  const { t } = useTranslation()
  return (
    <FamilyCardUI accentScope="mandarin">
      <MemberHeading
        name={child.firstName}
        tag={getAgeLabel({ birthDay: child.birthDay, t })}
        picture={child.image}
        onPress={() => navigate(COMMON_SCREEN_STACK.KID_DETAIL_SCREEN, { childId: child.id })}
      />
      <Suspense>
        <ChildFeeds child={child} />
      </Suspense>
    </FamilyCardUI>
  )
}
