import { useTranslation } from "react-i18next"

import { CONSULTATION_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { useDisableBackButton } from "../../shared/backButton"
import { ImageTemplateUI } from "../../shared/ImageTemplate"
import { CONSULTATION_FLOW, PROGRAM_FLOW } from "../booking/flows"

const ICON = { name: "custom:health_pro_standing", color: "accentPrimary" } as const

/**
 * Tells that the slot is taken, and leads back to the others. The draft and the payment are kept.
 */
const UnavailableConsultationSlotScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.NOT_AVAILABLE" })
  const { isProgram } = useScreenParams(CONSULTATION_STACK.SLOT_UNAVAILABLE_SCREEN)
  useDisableBackButton()
  const { open } = isProgram ? PROGRAM_FLOW : CONSULTATION_FLOW
  return (
    <ImageTemplateUI icon={ICON} title={t("TITLE")} CTALabel={t("BUTTON")} onNext={open.slots} />
  )
}

export default UnavailableConsultationSlotScreen
