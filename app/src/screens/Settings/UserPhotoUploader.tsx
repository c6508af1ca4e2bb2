import { useState } from "react"
import { type Control, useController } from "react-hook-form"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { useAvatarUpdate, userRequestAvatarSignedUrl, useUserUpdate } from "@/api/account"
import { usePopup } from "@/design/Popup"
import { useFileUpload } from "@/design/useFileUpload"
import { useAppDispatch } from "@/store/hooks"
import { userCreators } from "@/store/user"

import { CameraForm } from "../shared/camera/CameraForm"
import { PhotoUI } from "../shared/camera/PhotoUI"
import { PictureResultPreview } from "../shared/camera/PictureResultPreview"
import type { InformationValues } from "./informationForm"

interface UserPhotoUploaderProps {
  /** Sent along with a new picture. */
  firstName: string
  control: Control<InformationValues>
  style?: StyleProp<ViewStyle>
}

const NOT_SAVED = { failureMessage: "SETTINGS.KIDS.REQUEST_ERROR" }

/** The user's picture. A new one is saved at once, apart from the form. */
export const UserPhotoUploader = ({ firstName, control, style }: UserPhotoUploaderProps) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const dispatch = useAppDispatch()
  const { field } = useController({ name: "image", control })
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  const [picture, setPicture] = useState("")
  const { mutate: uploadFile } = useFileUpload({
    signedUrlRequest: userRequestAvatarSignedUrl,
    signedUrlData: {},
  })
  const { mutate: updateAvatar } = useAvatarUpdate(NOT_SAVED)
  const { mutate: updateUser } = useUserUpdate(NOT_SAVED)

  const forget = () => {
    setIsCameraOpen(false)
    setPicture("")
  }

  const save = ({ mediaId, readUrl }: { mediaId?: string; readUrl: string }) => {
    if (!mediaId) return
    forget()
    updateAvatar(
      { mediaId },
      {
        onSuccess: ({ data: { image } }) => {
          field.onChange(image)
          dispatch(userCreators.setImage(image))
          displayText(t("SETTINGS.INFORMATION.REQUEST_SUCCESS"))
          updateUser({ firstName, image: readUrl })
        },
      },
    )
  }

  return (
    <>
      <CameraForm
        name="image"
        control={control}
        isVisible={isCameraOpen}
        onImageSelected={setPicture}
        onClose={() => setIsCameraOpen(false)}
      >
        <PhotoUI
          image={field.value || undefined}
          onPress={() => setIsCameraOpen(true)}
          style={style}
        />
      </CameraForm>
      <PictureResultPreview
        isVisible={!!picture}
        uri={picture}
        assetType="photo"
        uploadFile={uploadFile}
        onUploadCompleted={save}
        onCancel={forget}
      />
    </>
  )
}
