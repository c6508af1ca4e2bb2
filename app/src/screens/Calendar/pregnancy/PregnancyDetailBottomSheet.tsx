/*
 * Shows how a pregnancy stands today in a bottom sheet: due date, month and time left or overdue,
 * followed by one or two buttons. The caller owns the visibility and hands in values that are
 * already worked out, so the sheet keeps no state of its own. The sign of `remainingDays` picks
 * the wording and decides whether a child can be added.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { BottomSheet, type BottomSheetProps } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { TextBold } from "@/design/TextBold"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRouteName } from "@/navigation/useScreenParams"

import { leaveSheet } from "../../shared/leaveSheet"
import { getRemainingTime } from "./pregnancyDays"

/**
 * `flex: 1` gives the text the width left beside the icon, so a long one wraps instead of running
 * out of the row.
 */
const Line = ({ icon, children }: { icon: IconName; children: string }) => (
  <Stack.Row gap={12} align="center">
    <Stack width={32} height={32} radius="round" color="subtle" align="center" justify="center">
      <Icon name={icon} />
    </Stack>
    <TextBold style={{ flex: 1 }}>{children}</TextBold>
  </Stack.Row>
)

interface PregnancyDetailProps extends Pick<BottomSheetProps, "isVisible" | "onClose"> {
  dueDate: string
  /** 1 to 9 */
  month: number
  /** Negative once the due day has passed. */
  remainingDays: number
}

/** Shows the progress of the pregnancy, with a button that opens its details. */
export const PregnancyDetailBottomSheet = ({
  dueDate,
  month,
  remainingDays,
  ...sheet
}: PregnancyDetailProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "PREGNANCY_CALENDAR.PROGRESSION.DETAIL",
  })
  // Read while rendering, because a hook can't be called from the press handler that needs it.
  const originScreen = useRouteName()
  // Zero is the due day itself and isn't past. At -9 this is true and the text is PAST_DUE with 1
  // week and 2 days: `getRemainingTime` drops the sign, so the direction has to be told by the
  // key.
  const isPast = remainingDays < 0
  // Builds a press handler. Closing and navigating are handed to `leaveSheet` together, so neither
  // button closes the sheet itself.
  const leaveTo = (open: () => void) => () => leaveSheet(sheet.onClose, open)
  return (
    <BottomSheet {...sheet}>
      <Stack gap={24} padding={24} paddingTop={0}>
        <Text font="h2" role="heading">
          {t("TITLE")}
        </Text>
        <Stack gap={12}>
          <Line icon="cake">
            {t("DUE_DATE", { dueDate, context: isPast ? "past" : undefined })}
          </Line>
          <Line icon="pregnancy">{t("MONTH", { month })}</Line>
          <Line icon="calendar_month">
            {t(isPast ? "PAST_DUE" : "REMAINING", getRemainingTime({ remainingDays }))}
          </Line>
        </Stack>
        <Stack gap={8}>
          {isPast && (
            <Button
              leftIcon={{ name: "add" }}
              label={t("ACTIONS.ADD_CHILD")}
              onPress={leaveTo(() =>
                navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, { originScreen }),
              )}
            />
          )}
          <Button
            variant="subtle"
            leftIcon={{ name: "edit" }}
            label={t("ACTIONS.EDIT_PREGNANCY")}
            onPress={leaveTo(() => navigate(COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN))}
          />
        </Stack>
      </Stack>
    </BottomSheet>
  )
}
