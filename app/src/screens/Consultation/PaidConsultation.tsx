/*
 * Shows a card that resumes a booking from the draft of the given flow, and renders nothing while
 * that draft holds no paid intent.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Text } from "@/design/Text"
import { useAppDispatch, useAppSelector } from "@/store/hooks"

import type { BookingFlow } from "./booking/flows"

/** Leads on with a consultation that is paid and not booked yet: the app may have ended in between. */
export const PaidConsultation = ({ flow }: { flow: BookingFlow }) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.PAID" })
  const dispatch = useAppDispatch()
  const { paidIntent, startDate, childId, reason } = useAppSelector(flow.selectDraft)
  if (!paidIntent) return null

  // The category is put back from the paid intent first, so that the next step finds it in the
  // draft. The recap needs a child, a reason and a start still to come. A start that has passed,
  // or one that can't be parsed (NaN compares as false), leads to the slots.
  const resume = () => {
    dispatch(flow.creators.setCategoryId(paidIntent.categoryId))
    if (childId && reason && Date.parse(startDate) > Date.now()) flow.open.recap()
    else flow.open.slots()
  }
  return (
    <Card gap={16} padding={16}>
      <Text>{t("MESSAGE")}</Text>
      <Button size="lg" alignSelf="stretch" label={t("BUTTON")} onPress={resume} />
    </Card>
  )
}
