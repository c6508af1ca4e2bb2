/*
 * Picks one item from the photo library and sends it to the image or video handler by its MIME
 * type, then calls `onClose`. When picking fails, `onClose` is skipped and the error leads to a
 * permission notice, a popup or nothing.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { usePopup } from "@/design/overlays/Popup"
import { pickMedia } from "@/platform/media/photoLibrary"
import { PickerError } from "@/platform/media/photoLibrary.types"
import { captureException } from "@/platform/vendors/crashReporting"

export type MediaHandlers = {
  onImageSelected: (uri: string, source: "camera" | "picker") => void
  /** Without it, chosen videos are ignored. */
  onVideoSelected?: (uri: string) => void
  onClose: () => void
}

/** Lets the user choose from the photo library. */
export const useLibraryPicker = ({ onImageSelected, onVideoSelected, onClose }: MediaHandlers) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const [isConverting, setIsConverting] = useState(false)
  const [isNoticeVisible, setIsNoticeVisible] = useState(false)

  const tell = (error: unknown) => {
    // Of these errors only the missing permission is shown; the others end quietly, without a
    // report or popup.
    if (error instanceof PickerError) {
      setIsNoticeVisible(error.code === "E_NO_LIBRARY_PERMISSION")
      return
    }
    captureException(error)
    displayText(t("PHOTO_LIBRARY.ERROR.ERROR_OCCURRED"), "error")
  }

  const pick = async () => {
    // Set before the library opens, so it also covers the time the user spends choosing.
    setIsConverting(true)
    try {
      const { uri, mimeType } = await pickMedia()
      if (mimeType.startsWith("video/")) onVideoSelected?.(uri)
      else onImageSelected(uri, "picker")
      onClose()
    } catch (error) {
      tell(error)
    } finally {
      setIsConverting(false)
    }
  }

  return { pick, isConverting, isNoticeVisible, setIsNoticeVisible }
}
