import { useTranslation } from "react-i18next"
import { PixelRatio } from "react-native"

import { BackButton } from "@/design/bars/BackButton"
import { SafeAreaModal } from "@/design/overlays/Modal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { getFamilyInviteLink } from "./familyInviteLink"
import { QRCode } from "./QRCode"

const SIDE = Math.round(DEVICE_CONSTANTS.WINDOW_WIDTH - PixelRatio.getPixelSizeForLayoutSize(32))

interface QRCodeModalProps {
  isVisible: boolean
  onClose: () => void
  /** The invitation's token; without it there is nothing to show. */
  value: string
}

export const QRCodeModal = ({ isVisible, onClose, value }: QRCodeModalProps) => {
  const { t } = useTranslation()
  return (
    <SafeAreaModal isVisible={isVisible && !!value} onClose={onClose} animationType="slide">
      <Stack grow padding={16}>
        <BackButton type="close" alignSelf="flex-end" onPress={onClose} />
        <Stack grow align="center" justify="center" gap={16}>
          <QRCode
            value={getFamilyInviteLink(value)}
            size={SIDE}
            label={t("FAMILY_ACCOUNT.QR_CODE_SHARE")}
          />
          <Text align="center">{t("FAMILY_ACCOUNT.QR_CODE_EXPLANATION")}</Text>
          <Text align="center" font="bodyMdBold">
            {t("FAMILY_ACCOUNT.QR_CODE_VALIDITY")}
          </Text>
        </Stack>
      </Stack>
    </SafeAreaModal>
  )
}
