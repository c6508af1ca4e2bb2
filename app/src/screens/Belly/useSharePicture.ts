/*
 * Shares one belly picture through the device, sending authorization headers built from the
 * picture's address and the user's token, and reports whether a share is under way.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { BellyImage } from "@/api/bellyImages"
import { getImageAuthorization } from "@/design/mediaAuthorization"
import { sharePicture } from "@/platform/device/sharePicture"
import { useSelectAuthToken } from "@/store/slices/user"

export const useSharePicture = ({ id, url, month }: BellyImage) => {
  const { t } = useTranslation()
  const token = useSelectAuthToken()
  const [isSharing, setIsSharing] = useState(false)

  const share = async () => {
    setIsSharing(true)
    try {
      await sharePicture({
        address: url,
        headers: getImageAuthorization(url, token),
        fileName: `${id}.png`,
        message: t("BELLY.SHARE", { month }),
      })
    } catch (error) {
      // Also reached when the user closes the sheet.
      console.warn("A picture was not shared", error)
    }
    // Runs after failures too, because the catch above doesn't rethrow; otherwise a closed sheet
    // would leave `isSharing` true.
    setIsSharing(false)
  }
  return { share, isSharing }
}
