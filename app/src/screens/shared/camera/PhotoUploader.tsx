import { useState } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import type { ImageSource } from "@/design/Image"
import type { SignedUrlRequest } from "@/design/useFileUpload"

import { PhotoCapture } from "./PhotoCapture"
import { PhotoUI } from "./PhotoUI"

interface UploadedPhoto {
  url: string
  /** The address for showing it. */
  readUrl: string
  /** The id by which it is stored with a person. */
  mediaId: string
}

interface PhotoUploaderProps {
  image?: ImageSource
  signedUrlRequest: SignedUrlRequest<object, UploadedPhoto>
  onUploaded: (photo: UploadedPhoto) => void
  style?: StyleProp<ViewStyle>
}

/** A person's photo. A press lets the user take or choose a new one and uploads it. */
export const PhotoUploader = ({
  image,
  signedUrlRequest,
  onUploaded,
  style,
}: PhotoUploaderProps) => {
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  return (
    <>
      <PhotoUI image={image} onPress={() => setIsCameraOpen(true)} style={style} />
      <PhotoCapture
        isVisible={isCameraOpen}
        onClose={() => setIsCameraOpen(false)}
        signedUrlRequest={signedUrlRequest}
        onUploaded={(photo, closePreview) => {
          if (!photo.mediaId) return
          closePreview()
          onUploaded(photo)
        }}
      />
    </>
  )
}
