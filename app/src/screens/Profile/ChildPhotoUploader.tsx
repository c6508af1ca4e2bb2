import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { type Control, useController } from "react-hook-form"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { USER_QUERY_KEYS } from "@/api/authenticatedQuery"
import { requestAvatarSignedUrl, useChildUpdate } from "@/api/children"
import { usePopup } from "@/design/Popup"
import { useFileUpload } from "@/design/useFileUpload"
import { useAppDispatch } from "@/store/hooks"
import { userCreators } from "@/store/user"

import { CameraForm } from "../shared/camera/CameraForm"
import { PhotoUI } from "../shared/camera/PhotoUI"
import { PictureResultPreview } from "../shared/camera/PictureResultPreview"
import type { ChildFormValues, ChildPhoto } from "./childForm"

/** Attaches an uploaded photo to a child at once, whether or not the form is saved. */
const useSavePhoto = (id: number | undefined, onSaved: (photo: ChildPhoto) => void) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const client = useQueryClient()
  const dispatch = useAppDispatch()
  const { mutateAsync: updateChild } = useChildUpdate(id)

  return async (childId: number, mediaId: string) => {
    try {
      const { image } = (await updateChild({ mediaId })).data
      void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
      displayText(t("SETTINGS.KIDS.REQUEST_SUCCESS"))
      dispatch(userCreators.addOrUpdateKid({ id: childId, image }))
      onSaved({ image, mediaId })
    } catch {
      displayText(t("SETTINGS.KIDS.REQUEST_ERROR"), "error")
    }
  }
}

type ChildPhotoUploaderProps = {
  control: Control<ChildFormValues>
  /** Of a child that exists already. */
  id?: number
  style?: StyleProp<ViewStyle>
}

export const ChildPhotoUploader = ({ control, id, style }: ChildPhotoUploaderProps) => {
  const { field } = useController({ control, name: "childAvatar" })
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  const [picture, setPicture] = useState("")
  const savePhoto = useSavePhoto(id, field.onChange)
  const { mutate: uploadFile } = useFileUpload({
    signedUrlRequest: requestAvatarSignedUrl,
    signedUrlData: {},
  })

  const attach = ({ readUrl, mediaId }: { readUrl: string; mediaId: string }) => {
    setPicture("")
    if (id === undefined) field.onChange({ image: readUrl, mediaId })
    else void savePhoto(id, mediaId)
  }

  return (
    <>
      <CameraForm
        control={control}
        name="childAvatar"
        isVisible={isCameraOpen}
        onClose={() => setIsCameraOpen(false)}
        onImageSelected={setPicture}
      >
        <PhotoUI style={style} image={field.value?.image} onPress={() => setIsCameraOpen(true)} />
      </CameraForm>
      <PictureResultPreview
        isVisible={!!picture}
        uri={picture}
        assetType="photo"
        uploadFile={uploadFile}
        onUploadCompleted={attach}
        onCancel={() => setPicture("")}
      />
    </>
  )
}
