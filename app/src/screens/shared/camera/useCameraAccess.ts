import { useEffect, useState } from "react"

import { hasCamera, hasCameraPermission, requestCameraPermission } from "@/platform/media/camera"

type CameraAccess = "granted" | "refused" | "noCamera"

/** In ms. If reading the permission takes longer, it is requested, which has the same result. */
const READ_LIMIT = 100

const isKnownAsGranted = () =>
  Promise.race([
    hasCameraPermission(),
    new Promise<boolean>(resolve => setTimeout(resolve, READ_LIMIT, false)),
  ])

const readAccess = async (): Promise<CameraAccess> => {
  if (!(await hasCamera())) return "noCamera"
  const isGranted = (await isKnownAsGranted()) || (await requestCameraPermission())
  return isGranted ? "granted" : "refused"
}

/** Requests the camera each time it opens. Undefined until the first answer. */
export const useCameraAccess = (isVisible: boolean) => {
  const [access, setAccess] = useState<CameraAccess>()
  const [isNoticeVisible, setIsNoticeVisible] = useState(false)

  useEffect(() => {
    if (!isVisible) return
    let isWanted = true
    readAccess()
      // The camera itself gives a better error.
      .catch((): CameraAccess => "granted")
      .then(answer => {
        if (!isWanted) return
        setAccess(answer)
        setIsNoticeVisible(answer === "refused")
      })
    return () => {
      isWanted = false
    }
  }, [isVisible])

  return { access, isNoticeVisible, setIsNoticeVisible }
}
