/*
 * Draws the home card for a family whose birth is near: a heading with the days left, a sample of
 * a child's card, and two buttons. The expected date comes in as a prop, and the count is worked
 * out from it during each render. One button leads to adding the child and the other to an offer
 * page; each passes on where the visit came from.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { getDayText, getDiff } from "@/domain/dates"
import { late } from "@/navigation/late"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, TAB_NAMES } from "@/navigation/routes"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { FamilyCardUI } from "../shared/FamilyCardUI"
import { MemberHeading } from "./MemberHeading"

const FutureDays = late(async () => (await import("./FutureDays")).FutureDays)

/** Shortly before the birth: what comes after it. */
export const FutureChildCard = ({ expectedBirth }: { expectedBirth: string }) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "HOME.HEADER.FAMILY_CARDS.FUTURE_CHILD",
  })
  // Called only to have the card drawn again on a new day. The count below is taken at render
  // time, so without this an open home would keep yesterday's number.
  useRefreshEveryDay()
  // Once the expected day has passed the difference would go below zero; a result of -3 is shown
  // as 0.
  const daysLeft = Math.max(0, getDiff(expectedBirth, getDayText(), "days"))
  return (
    <FamilyCardUI accentScope="mandarin">
      <MemberHeading name={t("TITLE")} tag={t("COUNTDOWN", { count: daysLeft })} />
      <FutureDays />
      <Stack.Row justify="center" gap={8} wrap>
        <Button
          variant="accent"
          label={t("ADD")}
          rightIcon={{ name: "add" }}
          onPress={() =>
            navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, { originScreen: TAB_NAMES.HOME })
          }
        />
        <Button
          variant="accent"
          label={t("MORE")}
          leftIcon={{ name: "info" }}
          onPress={() =>
            navigate(COMMON_SCREEN_STACK.PARENT_OFFER_LANDING, { origin: "future-child-card" })
          }
        />
      </Stack.Row>
    </FamilyCardUI>
  )
}
