/*
 * Draws one card that leads to the consultation screens, or nothing at all. The company plan in
 * the store and the free-consultation hook together decide whether a press goes straight to
 * booking in a preset category or to the general consultation page. The same decision also
 * overrules the remote setting that hides the card.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { logSelectItem } from "@/analytics/accountEvents"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { CONSULTATION_STACK } from "@/navigation/routes"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { appointmentCreators } from "@/store/slices/consultationAppointment"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { openConsultation } from "../../Consultation/openConsultation"
import { useHasFreeConsultation } from "../../Consultation/useHasFreeConsultation"

const BREASTFEEDING = { id: 2, name: "breastfeeding" }
const BREASTFEEDING_PLAN = "breastfeedingConsultation"

interface ConsultationButtonProps {
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

const ConsultationButton = ({ onPress, style }: ConsultationButtonProps) => {
  const { t } = useTranslation()
  return (
    <Card
      testID="ConsultationButton"
      onPress={onPress}
      direction="row"
      align="center"
      padding={16}
      style={style}
    >
      <Pictogram name="Conversation" size={64} />
      <Stack grow gap={8} style={{ marginHorizontal: 16 }}>
        <Text font="h3">{t("CHAT.CONSULTATION_BLOCK_TITLE")}</Text>
        <Text font="bodySm">{t("CHAT.CONSULTATION_BLOCK_MSG")}</Text>
      </Stack>
      <Icon name="chevron_right" />
    </Card>
  )
}

/** The way to a video appointment, where there are any. */
export const ConsultationSection = () => {
  const dispatch = useAppDispatch()
  const plan = useAppSelector(({ user }) => user.data.companyPlanAlias)
  const hasFreeOne = useHasFreeConsultation()
  // Both must hold: a user on this plan for whom the hook returns false gets the general entry and
  // is subject to the remote setting.
  const isOffered = plan === BREASTFEEDING_PLAN && hasFreeOne
  // Comes after the hooks, so that they run in the same order on each render whether or not the
  // card is shown.
  if (!isOffered && remoteConfig().getValue("hideConsultations").asBoolean()) return null

  const openOffer = () => {
    void logSelectItem({
      content_type: "consultation",
      item_list_name: BREASTFEEDING.name,
      item_list_id: BREASTFEEDING.id,
    })
    // The category goes into the store before the appointment screen opens, since this path skips
    // the page on which a category is otherwise picked.
    dispatch(appointmentCreators.setCategoryId(BREASTFEEDING.id))
    openConsultation(CONSULTATION_STACK.APPOINTMENT_SCREEN_CONSULTATION)
  }
  return (
    <ConsultationButton
      onPress={isOffered ? openOffer : () => openConsultation(CONSULTATION_STACK.CONSULTATION)}
    />
  )
}
