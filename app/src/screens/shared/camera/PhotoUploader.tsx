import { useState } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import type { ImageSource } from "@/design/Image"
import { type SignedUrlRequest, useFileUpload } from "@/design/useFileUpload"

import { CustomCamera } from "./CustomCamera"
import { PhotoUI } from "./PhotoUI"
import { PictureResultPreview } from "./PictureResultPreview"

interface UploadedPhoto {
  url: string
  /** Where it can be seen. */
  readUrl: string
  /** Attaches it to a person. */
  mediaId: string
}

interface PhotoUploaderProps {
  image?: ImageSource
  signedUrlRequest: SignedUrlRequest<object, UploadedPhoto>
  onUploaded: (photo: UploadedPhoto) => void
  style?: StyleProp<ViewStyle>
}

/** Somebody's photo, and the way to a new one: take or choose it, look at it, send it. */
export const PhotoUploader = ({
  image,
  signedUrlRequest,
  onUploaded,
  style,
}: PhotoUploaderProps) => {
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  const [picture, setPicture] = useState("")
  const { mutate: uploadFile } = useFileUpload({ signedUrlRequest, signedUrlData: {} })

  const finish = (photo: UploadedPhoto) => {
    if (!photo.mediaId) return
    setPicture("")
    onUploaded(photo)
  }

  return (
    <>
      <PhotoUI image={image} onPress={() => setIsCameraOpen(true)} style={style} />
      <CustomCamera
        isVisible={isCameraOpen}
        onImageSelected={setPicture}
        onClose={() => setIsCameraOpen(false)}
      />
      <PictureResultPreview
        isVisible={!!picture}
        uri={picture}
        assetType="photo"
        uploadFile={uploadFile}
        onUploadCompleted={finish}
        onCancel={() => setPicture("")}
      />
    </>
  )
}
