/*
 * Decides what to show when a camera is asked for: nothing while it is hidden or access is
 * unknown, the library alone when there is no camera, a notice when permission is refused,
 * otherwise the camera in a modal. Chosen media and closing go through the caller's handlers, and
 * the caller owns `isVisible`.
 */
import { Suspense, useEffect, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { CrashBoundary } from "@/design/CrashBoundary"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Modal } from "@/design/overlays/Modal"
import { PermissionModal } from "@/design/overlays/PermissionModal"
import { CameraUI } from "./CameraUI"
import { useCameraAccess } from "./useCameraAccess"
import { type MediaHandlers, useLibraryPicker } from "./useLibraryPicker"

/** For browsers without a camera: opens the photo library instead, and closes with it. */
const LibraryOnly = (handlers: MediaHandlers) => {
  const { pick, isNoticeVisible, setIsNoticeVisible } = useLibraryPicker({
    ...handlers,
    // `pick` would call this after a successful choice. Closing is left to the `then` below, which
    // also runs after a failed pick, as `pick` handles that itself.
    onClose: () => {},
  })
  const open = useRef(() => pick().then(handlers.onClose))
  useEffect(() => {
    void open.current()
  }, [])
  return (
    <PermissionModal
      isGalleryPermissionVisible={isNoticeVisible}
      setIsGalleryPermissionVisible={setIsNoticeVisible}
    />
  )
}

type CustomCameraProps = MediaHandlers & {
  isVisible: boolean
  /** Also records videos, while the shutter is held. */
  isChatPurpose?: boolean
}

/** A full-screen camera. Passes on the address of a local file, then closes. */
export const CustomCamera = ({
  isVisible,
  isChatPurpose = false,
  ...handlers
}: CustomCameraProps) => {
  const { t } = useTranslation()
  const [hasCrashed, setHasCrashed] = useState(false)
  const { access, isNoticeVisible, setIsNoticeVisible } = useCameraAccess(isVisible)

  // Checked before `isVisible`, because a crash also calls `onClose`; the caller may then hide the
  // camera, and the alert has to outlast that.
  if (hasCrashed)
    return (
      <AlertModal
        isVisible
        title={t("CAMERA.ERROR.TITLE")}
        description={t("CAMERA.ERROR.CRASH_LOG")}
        onClose={() => setHasCrashed(false)}
      />
    )
  if (!isVisible || !access) return null
  if (access === "noCamera") return <LibraryOnly {...handlers} />
  // Once the notice is dismissed, the camera screen opens without a preview, so the library stays
  // within reach.
  if (isNoticeVisible)
    return (
      <PermissionModal isPhotoPermissionVisible setIsPhotoPermissionVisible={setIsNoticeVisible} />
    )

  return (
    <Modal isVisible animationType="slide" onClose={handlers.onClose}>
      <CrashBoundary
        onCrash={() => {
          setHasCrashed(true)
          handlers.onClose()
        }}
      >
        <Suspense>
          <CameraUI
            {...handlers}
            isChatPurpose={isChatPurpose}
            hasPermission={access === "granted"}
          />
        </Suspense>
      </CrashBoundary>
    </Modal>
  )
}
