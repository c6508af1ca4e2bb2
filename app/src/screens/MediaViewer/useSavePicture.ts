/*
 * Takes a picture from the permission check to the finished download and ends with a popup. A
 * refusal goes to the caller through `onRefused` instead, and a failure is reported and shown but
 * not thrown, so callers needn't catch it.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { getImageAuthorization } from "@/design/mediaAuthorization"
import { usePopup } from "@/design/overlays/Popup"
import { mayTakePictures, savePicture } from "@/platform/media/savePicture"
import { captureException } from "@/platform/vendors/crashReporting"
import { useSelectAuthToken } from "@/store/slices/user"

/** Saves pictures to the phone's photos, and shows the result. */
export const useSavePicture = ({ onRefused }: { onRefused: () => void }) => {
  const { t } = useTranslation()
  const token = useSelectAuthToken()
  const displayText = usePopup()
  const [isSaving, setIsSaving] = useState(false)

  /** Resolves with false if the permission was refused. */
  const save = async (address: string): Promise<boolean> => {
    setIsSaving(true)
    try {
      if (!(await mayTakePictures())) {
        onRefused()
        return false
      }
      await savePicture({ address, headers: getImageAuthorization(address, token) })
      displayText(t("CHAT.DOWNLOAD"))
    } catch (error) {
      captureException(error)
      displayText(t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR"), "error")
    } finally {
      // Also runs after the early return for a refusal, so the button doesn't keep loading.
      setIsSaving(false)
    }
    // Reached after success and failure alike.
    return true
  }
  return { isSaving, save }
}
