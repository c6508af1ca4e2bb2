/*
 * Turns a list of consultations into tappable tiles, each with the child's first name and the
 * start as text. A tap opens the detail screen in the consultation navigator. The tiles hold no
 * state and know nothing of navigation, which stays with the list.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import type { Consultation } from "@/api/consultations"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { CONSULTATION_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { useStartText } from "./startText"

interface ConsultationTileProps {
  consultation: Consultation
  /**
   * Called without the consultation. The list's closure holds the id and passes only that to the
   * detail screen, not the whole record.
   */
  onPress: () => void
}

/**
 * A component of its own because useStartText is a hook, and hooks can't be called inside the map
 * over the list.
 */
const ConsultationTile = ({ consultation, onPress }: ConsultationTileProps) => {
  const { t } = useTranslation()
  const start = useStartText(consultation.start)
  return (
    <Card onPress={onPress} direction="row" align="center" gap={16} padding={16}>
      <Stack grow gap={4}>
        <Text>{t("CONSULTATIONS.REMINDER", { kidName: consultation.child.firstName })}</Text>
        <Text font="bodyMdBold">{start}</Text>
      </Stack>
      <Icon name="chevron_right" />
    </Card>
  )
}

interface UpcomingConsultationsProps {
  /**
   * Undefined counts as an empty list, so this can render before the data is there. Both cases
   * give false, which React draws as nothing, so the outer style takes up no room either.
   */
  upcomingConsultations?: Consultation[]
  style?: StyleProp<ViewStyle>
}

/** A tile for each booked consultation; nothing without one. */
export const UpcomingConsultations = ({
  upcomingConsultations = [],
  style,
}: UpcomingConsultationsProps) =>
  upcomingConsultations.length > 0 && (
    <Stack gap={16} style={style}>
      {upcomingConsultations.map(consultation => (
        <ConsultationTile
          key={consultation.id}
          consultation={consultation}
          onPress={() =>
            navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
              screen: CONSULTATION_STACK.CONSULTATION_DETAIL_SCREEN,
              params: { consultation: { id: consultation.id } },
            })
          }
        />
      ))}
    </Stack>
  )
