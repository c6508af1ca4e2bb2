import { useTranslation } from "react-i18next"

import { useCancelConsultation } from "@/api/consultations"
import { useWhenInFront } from "@/api/http/screenFocus"
import { goBack } from "@/navigation/navigate"
import { CONSULTATION_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ConsultationPage } from "./ConsultationPage"
import { ConsultationIncomingContent } from "./upcoming/ConsultationIncomingContent"

const ConsultationDetailScreen = () => {
  const { t } = useTranslation()
  const { consultation } = useScreenParams(CONSULTATION_STACK.CONSULTATION_DETAIL_SCREEN)
  const id = consultation?.id
  const whenInFront = useWhenInFront()
  const { mutateAsync, isPending } = useCancelConsultation(id ?? 0)
  const cancel = () =>
    whenInFront(mutateAsync()).then(goBack, () => {
      // The user has seen a message, and nothing has changed.
    })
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
