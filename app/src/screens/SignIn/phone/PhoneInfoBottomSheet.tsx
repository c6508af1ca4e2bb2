/*
 * A bottom sheet with a heading, an explanation and one button. It keeps no state of its own, so
 * its owner decides when it is visible.
 */
import { useTranslation } from "react-i18next"
import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/** Tells why the app wants to know the phone number. */
export const PhoneInfoBottomSheet = ({
  isVisible,
  onClose,
}: {
  isVisible: boolean
  /**
   * Called by the button as well as by the sheet itself; the owner has to answer by setting
   * `isVisible` to false.
   */
  onClose: () => void
}) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_UP" })
  return (
    <BottomSheet isVisible={isVisible} onClose={onClose}>
      <Stack gap={16} paddingHorizontal={16} paddingBottom={24}>
        <Text font="h2" role="heading">
          {t("NEED_EXPLANATION")}
        </Text>
        <Text>{t("NEED_EXPLANATION_DETAIL")}</Text>
        <Button size="lg" alignSelf="stretch" label={t("BTN_UNDERSTOOD")} onPress={onClose} />
      </Stack>
    </BottomSheet>
  )
}
