/*
 * Shows the consultation from the route params and lets the user cancel it. The cancel request
 * goes through whenInFront; when that resolves, the screen is left first and the success popup is
 * shown after. Meanwhile `isPending` tells the content that a cancellation is running.
 */
import { useTranslation } from "react-i18next"

import { useCancelConsultation } from "@/api/consultations"
import { useWhenInFront } from "@/api/http/screenFocus"
import { usePopup } from "@/design/overlays/Popup"
import { goBack } from "@/navigation/navigate"
import { CONSULTATION_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ConsultationPage } from "./ConsultationPage"
import { ConsultationIncomingContent } from "./upcoming/ConsultationIncomingContent"

const CONSULTATION_STATES = "THERAPY.DEFAULT.DASHBOARD.TABS.CONSULTATIONS.STATES"

const ConsultationDetailScreen = () => {
  const { t } = useTranslation()
  const { consultation } = useScreenParams(CONSULTATION_STACK.CONSULTATION_DETAIL_SCREEN)
  const id = consultation?.id
  const whenInFront = useWhenInFront()
  // A hook cannot be skipped, so without a consultation it is given 0, while the content below
  // receives undefined as the id.
  const { mutateAsync, isPending } = useCancelConsultation(id ?? 0)
  const showPopup = usePopup()
  // The second handler takes up a rejection, so a failed cancellation leaves the screen open and
  // no promise goes unhandled.
  const cancel = () =>
    whenInFront(mutateAsync()).then(
      () => {
        goBack()
        showPopup(t(`${CONSULTATION_STATES}.INCOMING_CONSULTATION.CANCEL_SUCCESS`))
      },
      () => {
        // The user has been told, and the consultation stands.
      },
    )
  return (
    <ConsultationPage title={t("CONSULTATIONS.EVENT.TITLE")}>
      <ConsultationIncomingContent
        consultationId={id}
        onCancelPress={cancel}
        isCancelling={isPending}
      />
    </ConsultationPage>
  )
}

export default ConsultationDetailScreen
