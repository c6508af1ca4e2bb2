/*
 * Fills the tab of a month that has no picture, either with an invitation to add one or, after a
 * loss, with a plain message. For a new picture, `PhotoCapture` uploads the file and hands back
 * the address to read it from. Only then is that address stored for the month, so saving takes two
 * steps.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logAddBellyPicture } from "@/analytics/trackerEvents"
import { bellyImages, useUploadBellyImage } from "@/api/bellyImages"
import { Button } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { useIsAfterLoss } from "@/store/slices/user"

import { PhotoCapture } from "../shared/camera/PhotoCapture"

/** A month without a picture: one is taken or chosen, looked at, and sent. */
const AddPicture = ({ month }: { month: number }) => {
  const { t } = useTranslation("translation", { keyPrefix: "BELLY.EMPTY_STATE" })
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  // `isPending` covers only the storing of the address, which goes on behind the closed preview.
  // The button shows it as loading.
  const { mutate: store, isPending } = useUploadBellyImage({
    meta: { failureMessage: "BELLY.ERROR.GLOBAL" },
  })

  return (
    <Stack style={{ flex: 1 }} align="center" justify="center" gap={16} padding={32}>
      <Icon name="custom:woman_selfie" size={160} color="accentPrimary" />
      <Text font="h2" align="center">
        {t("TITLE")}
      </Text>
      <Text align="center">{t("DESCRIPTION")}</Text>
      <Button
        size="lg"
        label={t("CTA")}
        isLoading={isPending}
        onPress={() => setIsCameraOpen(true)}
      />
      <PhotoCapture
        isVisible={isCameraOpen}
        onClose={() => setIsCameraOpen(false)}
        signedUrlRequest={bellyImages.s3Uploader}
        onUploaded={({ readUrl }, closePreview) => {
          // Not awaited, so the picture is stored without waiting for the analytics.
          void logAddBellyPicture({ month })
          store({ url: readUrl, month })
          closePreview()
        }}
      />
    </Stack>
  )
}

/**
 * Offers no button, so no picture can be added from here.
 */
const NoPicture = () => {
  const { t } = useTranslation()
  return (
    <Stack style={{ flex: 1 }} align="center" justify="center" padding={32}>
      <Text color="secondary">{t("GLOBAL.NO_RESOURCE.TITLE_NO_RESULT")}</Text>
    </Stack>
  )
}

/** After a loss nobody is asked for a picture. */
export const EmptyTab = ({ month }: { month: number }) =>
  useIsAfterLoss() ? <NoPicture /> : <AddPicture month={month} />
