import { useCallback, useEffect, useState } from "react"

import { requestCameraPermission, requestMicrophonePermission } from "@/platform/media/camera"

type Answer = "asked" | "granted" | "refused"

/** Fails on a device without a camera or microphone, which can still follow the call. */
const request = (ask: () => Promise<boolean>) => ask().catch(() => true)

/** Asks for the camera and the microphone when the call is joined. */
export const useCallPermissions = () => {
  const [answer, setAnswer] = useState<Answer>("asked")
  const ask = useCallback(async () => {
    setAnswer("asked")
    const mayUseBoth =
      (await request(requestCameraPermission)) && (await request(requestMicrophonePermission))
    setAnswer(mayUseBoth ? "granted" : "refused")
  }, [])
  useEffect(() => void ask(), [ask])
  return { answer, ask }
}
