import { useState } from "react"

import { type SignedUrlRequest, useFileUpload } from "@/design/useFileUpload"

import { CustomCamera } from "./CustomCamera"
import { PictureResultPreview } from "./PictureResultPreview"

interface PhotoCaptureProps<Answer> {
  isVisible: boolean
  onClose: () => void
  signedUrlRequest: SignedUrlRequest<object, Answer>
  /** Runs once the photo has been sent; it also closes the preview. */
  onUploaded: (answer: Answer, closePreview: () => void) => void
}

/** Takes or chooses a photo, shows it and sends it. */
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
