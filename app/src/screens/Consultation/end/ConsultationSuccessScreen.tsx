/*
 * Confirms the booking and leads on to the calendar step. When notifications are refused, the main
 * button asks for them first and a second button skips the question.
 */
import { useTranslation } from "react-i18next"

import { navigate } from "@/navigation/navigate"
import { requestNotificationPermissions } from "@/navigation/push"
import { CONSULTATION_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { useDisableBackButton } from "../../shared/backButton"
import { ImageTemplate } from "../../shared/ImageTemplate"
import { useNotificationPermission } from "./useNotificationPermission"

const ICON = { name: "custom:woman_holding_baby", color: "accentPrimary" } as const

const goToAddToAgendaScreen = () =>
  navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
    screen: CONSULTATION_STACK.ADD_TO_AGENDA_SCREEN_CONSULTATION,
  })

const handleNotificationPermission = async () => {
  // Without the permission nothing is opened: the user stays here and can still go on with the
  // second button.
  if (await requestNotificationPermissions({ openSettings: true })) goToAddToAgendaScreen()
}

const ConsultationSuccessScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.SUCCESS" })
  useDisableBackButton()
  // Compared with false because undefined means not known yet; until the answer comes, the screen
  // shows the plain message and a single button.
  const isRefused = useNotificationPermission(true) === false
  return (
    <ImageTemplate
      icon={ICON}
      title={t("TITLE")}
      description={t(isRefused ? "MESSAGE_PERMISSION" : "MESSAGE")}
      CTALabel={t("BUTTON")}
      onNext={isRefused ? handleNotificationPermission : goToAddToAgendaScreen}
      secondaryButton={
        isRefused ? { label: t("MAYBE_LINK"), onPress: goToAddToAgendaScreen } : undefined
      }
    />
  )
}

export default ConsultationSuccessScreen
