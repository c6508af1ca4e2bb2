import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { CONSULTATION_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { appointmentCreators } from "@/store/slices/consultationAppointment"

import { CONSULTATION_FLOW } from "./booking/flows"

/** Lets the user book a consultation that is already paid, if the app ended in between. */
export const PaidConsultation = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.PAID" })
  const dispatch = useAppDispatch()
  const { paidIntent, startDate, childId } = useAppSelector(
    ({ consultationAppointment }) => consultationAppointment,
  )
  if (!paidIntent) return null

  const resume = () => {
    dispatch(appointmentCreators.setCategoryId(paidIntent.categoryId))
    if (childId && Date.parse(startDate) > Date.now()) CONSULTATION_FLOW.open.recap()
    else
      navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
        screen: CONSULTATION_STACK.APPOINTMENT_SCREEN_CONSULTATION,
      })
  }
  return (
    <Card gap={16} padding={16}>
      <Text>{t("MESSAGE")}</Text>
      <Button size="lg" alignSelf="stretch" label={t("BUTTON")} onPress={resume} />
    </Card>
  )
}
