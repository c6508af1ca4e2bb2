/*
 * Carries a photo or a video from the camera to a posted message. The camera hands over a uri,
 * which is kept in state and thereby opens the preview; the preview's upload runs `send`, which
 * first stores the file and then posts the address where it can be read. The result says whether
 * the post succeeded: success closes the preview, failure leaves it open for another try.
 */
import { useEffect, useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import type { ApiResponse } from "@/api/http/http"
import { usePopup } from "@/design/overlays/Popup"
import { type SignedUrlRequest, type UploadVariables, useFileUpload } from "@/design/useFileUpload"

import { CustomCamera } from "../../shared/camera/CustomCamera"
import { PictureResultPreview } from "../../shared/camera/PictureResultPreview"

interface UploadAddress {
  url: string
  /** Where the file can be read. */
  readUrl: string
}

interface MediaSenderProps<Extra extends object> {
  isCameraOpen: boolean
  onCloseCamera: () => void
  signedUrlRequest: SignedUrlRequest<Extra, UploadAddress>
  signedUrlData: Extra
  /** Posts the message that shows the uploaded file. */
  post: (address: string, type: "image" | "video") => Promise<unknown>
}

/** Shows each failure inside the window, as the screen's popup would be hidden behind it. */
const FailurePopup = ({ failures }: { failures: number }) => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  useEffect(() => {
    // Zero means no failure yet, as at the start and after closing.
    if (failures) showPopup(t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR"), "error")
  }, [failures, showPopup, t])
  return null
}

/** Takes or chooses a photo or a video, shows it and sends it to a chat. */
export const MediaSender = <Extra extends object>({
  isCameraOpen,
  onCloseCamera,
  signedUrlRequest,
  signedUrlData,
  post,
}: MediaSenderProps<Extra>) => {
  const [file, setFile] = useState<{ uri: string; type: "image" | "video" }>()
  // A count and not a flag: a second failure changes 1 to 2, so the effect in `FailurePopup` runs
  // again and the message is shown again.
  const [failures, setFailures] = useState(0)
  const { mutateAsync: upload } = useFileUpload({ signedUrlRequest, signedUrlData })
  /** The last uploaded file, which isn't uploaded again. */
  const stored = useRef<{ uri: string; answer: ApiResponse<UploadAddress> }>(undefined)

  const { mutate: send } = useMutationCall({
    mutationKey: ["sendChatMedia"],
    mutationFn: async ({ uri, onUploadProgress }: UploadVariables) => {
      // After a failed post the same uri finds its earlier answer here, so a second try only
      // posts. Another uri is uploaded anew.
      const known = stored.current?.uri === uri ? stored.current.answer : undefined
      const answer = known ?? (await upload({ uri, onUploadProgress }))
      // Kept before posting, so that a failing post doesn't lose the upload. A failing upload
      // never gets here and leaves the former entry in place.
      stored.current = { uri, answer }
      // A rejected post becomes `false` and doesn't fail the mutation, because the upload itself
      // has succeeded.
      const isPosted = await post(answer.data.readUrl, file?.type ?? "image").then(
        () => true,
        () => false,
      )
      return { ...answer, data: { ...answer.data, isPosted } }
    },
    meta: TOLD_BY_SCREEN,
  })

  const close = () => {
    // Also hides the preview, whose visibility follows from `file`.
    setFile(undefined)
    setFailures(0)
  }

  return (
    <>
      <CustomCamera
        isChatPurpose
        isVisible={isCameraOpen}
        onImageSelected={uri => setFile({ uri, type: "image" })}
        onVideoSelected={uri => setFile({ uri, type: "video" })}
        onClose={onCloseCamera}
      />
      <PictureResultPreview
        isVisible={!!file}
        uri={file?.uri ?? ""}
        assetType={file?.type === "video" ? "video" : "photo"}
        iconType="chat"
        uploadFile={send}
        onUploadCompleted={({ isPosted }) => (isPosted ? close() : setFailures(count => count + 1))}
        onCancel={close}
      >
        <FailurePopup failures={failures} />
      </PictureResultPreview>
    </>
  )
}
