import { useTranslation } from "react-i18next"

import { navigate } from "@/navigation/navigate"
import { CONSULTATION_STACK, NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { useDisableBackButton } from "../../shared/backButton"
import { ImageTemplateUI } from "../../shared/ImageTemplate"

const ICON = { name: "custom:health_pro_standing", color: "accentPrimary" } as const

/**
 * Tells that the slot is taken, and leads back to the others. The draft and the payment are kept.
 */
const UnavailableConsultationSlotScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.NOT_AVAILABLE" })
  const { isProgram } = useScreenParams(CONSULTATION_STACK.SLOT_UNAVAILABLE_SCREEN)
  useDisableBackButton()
  const chooseAnother = () =>
    isProgram
      ? navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
          screen: THERAPY_STACK.CONSULTATION_APPOINTMENT_SCREEN,
        })
      : navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
          screen: CONSULTATION_STACK.APPOINTMENT_SCREEN_CONSULTATION,
        })
  return (
    <ImageTemplateUI icon={ICON} title={t("TITLE")} CTALabel={t("BUTTON")} onNext={chooseAnother} />
  )
}

export default UnavailableConsultationSlotScreen
