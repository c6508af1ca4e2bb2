/*
 * Puts the name, age and picture of a child above the content of its days. The age label is worked
 * out during render, so it would go stale overnight if useRefreshEveryDay didn't render the card
 * again.
 */
import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { late } from "@/navigation/late"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { getAgeLabel } from "@/trackers/home/getAgeLabel"

import { FamilyCardUI } from "../shared/FamilyCardUI"
import { MemberHeading } from "./MemberHeading"

/**
 * Made once for the module. Made inside ChildCard, it would be a new component type on each
 * render, and React would mount the content afresh.
 */
const ChildDays = late(async () => (await import("./ChildDays")).ChildDays)

export const ChildCard = ({ child }: { child: Kid }) => {
  const { t } = useTranslation()
  // The age is counted up to today.
  useRefreshEveryDay()
  return (
    <FamilyCardUI accentScope="mandarin">
      <MemberHeading
        name={child.firstName}
        tag={getAgeLabel({ birthDay: child.birthDay, t })}
        picture={child.image}
        onPress={() => navigate(COMMON_SCREEN_STACK.KID_DETAIL_SCREEN, { childId: child.id })}
      />
      <ChildDays child={child} />
    </FamilyCardUI>
  )
}
