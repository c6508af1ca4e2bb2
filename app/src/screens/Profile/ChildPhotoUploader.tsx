/*
 * Lets the user upload a child's photo and keeps the form field in step with it. For a stored
 * child, the photo is sent to the server first and reaches the store and the form only after that
 * succeeds. For a new child, it just goes into the form.
 */
import { useQueryClient } from "@tanstack/react-query"
import { type Control, useController } from "react-hook-form"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"
import { requestAvatarSignedUrl, useChildUpdate } from "@/api/children"
import { TOLD_BY_SCREEN, USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { usePopup } from "@/design/overlays/Popup"
import { useAppDispatch } from "@/store/hooks"
import { userCreators } from "@/store/slices/user"

import { PhotoUploader } from "../shared/camera/PhotoUploader"
import type { ChildFormValues, ChildPhoto } from "./childForm"

/** Saves an uploaded photo at once, even if the form isn't saved. */
const useSavePhoto = (id: number | undefined, onSaved: (photo: ChildPhoto) => void) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const client = useQueryClient()
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()
  // The popups below report success and failure, hence the option that leaves this to the screen.
  const { mutateAsync: updateChild } = useChildUpdate(id, TOLD_BY_SCREEN)

  const send = async (mediaId: string) => {
    const { data } = await updateChild({ mediaId })
    // Started as soon as the update succeeds and not awaited, so the refresh of the user's details
    // doesn't hold up the result.
    void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
    return data
  }

  // The id comes in again as a plain number, because the hook has to be called even for a child
  // that has none yet.
  return async (childId: number, mediaId: string) => {
    try {
      const { image } = await whenInFront(send(mediaId))
      displayText(t("SETTINGS.KIDS.REQUEST_SUCCESS"))
      dispatch(userCreators.addOrUpdateKid({ id: childId, image }))
      // On a failure this line isn't reached, so the form keeps its former photo.
      onSaved({ image, mediaId })
    } catch {
      displayText(t("SETTINGS.KIDS.REQUEST_ERROR"), "error")
    }
  }
}

type ChildPhotoUploaderProps = {
  control: Control<ChildFormValues>
  /** The id of a stored child. */
  id?: number
  style?: StyleProp<ViewStyle>
}

export const ChildPhotoUploader = ({ control, id, style }: ChildPhotoUploaderProps) => {
  const { field } = useController({ control, name: "childAvatar" })
  const savePhoto = useSavePhoto(id, field.onChange)
  return (
    <PhotoUploader
      image={field.value?.image}
      signedUrlRequest={requestAvatarSignedUrl}
      onUploaded={({ readUrl, mediaId }) => {
        // Without an id there is no child to update, so the media id waits in the form next to the
        // address for the preview.
        if (id === undefined) field.onChange({ image: readUrl, mediaId })
        else void savePhoto(id, mediaId)
      }}
      style={style}
    />
  )
}
