import { useState } from "react"

import { type SignedUrlRequest, useFileUpload } from "@/design/useFileUpload"

import { CustomCamera } from "./CustomCamera"
import { PictureResultPreview } from "./PictureResultPreview"

interface PhotoCaptureProps<Answer> {
  isVisible: boolean
  onClose: () => void
  signedUrlRequest: SignedUrlRequest<object, Answer>
  /** Called after the upload. It has to close the preview. */
  onUploaded: (answer: Answer, closePreview: () => void) => void
}

/** Lets the user take or choose a photo, then shows and uploads it. */
export const PhotoCapture = <Answer extends { url: string }>({
  isVisible,
  onClose,
  signedUrlRequest,
  onUploaded,
}: PhotoCaptureProps<Answer>) => {
  const [picture, setPicture] = useState("")
  const { mutate: uploadFile } = useFileUpload({ signedUrlRequest, signedUrlData: {} })
  const closePreview = () => setPicture("")
  return (
    <>
      <CustomCamera isVisible={isVisible} onImageSelected={setPicture} onClose={onClose} />
      <PictureResultPreview
        isVisible={!!picture}
        uri={picture}
        assetType="photo"
        uploadFile={uploadFile}
        onUploadCompleted={answer => onUploaded(answer, closePreview)}
        onCancel={closePreview}
      />
    </>
  )
}
