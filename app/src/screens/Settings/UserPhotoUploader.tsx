/*
 * Uploads a picture and makes it the user's avatar. PhotoUploader gives back a media id and a
 * readable address; the id goes to the avatar request, whose answer is then put into the form and
 * the store. A second request sends the address to the user's account.
 */
import { useQueryClient } from "@tanstack/react-query"
import { type Control, useController } from "react-hook-form"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { useAvatarUpdate, userRequestAvatarSignedUrl, useUserUpdate } from "@/api/account"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { usePopup } from "@/design/overlays/Popup"
import { useAppStore } from "@/store/hooks"
import { userCreators } from "@/store/slices/user"

import { PhotoUploader } from "../shared/camera/PhotoUploader"
import type { InformationValues } from "./informationForm"

interface UserPhotoUploaderProps {
  control: Control<InformationValues>
  style?: StyleProp<ViewStyle>
}

const NOT_SAVED = { failureMessage: "SETTINGS.KIDS.REQUEST_ERROR" }

/** The user's picture. A new one is saved at once, independently of the form. */
export const UserPhotoUploader = ({ control, style }: UserPhotoUploaderProps) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const { dispatch, getState } = useAppStore()
  const client = useQueryClient()
  const whenInFront = useWhenInFront()
  const { field } = useController({ name: "image", control })
  const { mutateAsync: updateAvatar } = useAvatarUpdate(NOT_SAVED)
  const { mutate: updateUser } = useUserUpdate(NOT_SAVED)

  const send = async (mediaId: string) => {
    const { data } = await updateAvatar({ mediaId })
    // Also runs if the user has left the screen meanwhile.
    void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
    return data
  }

  const save = async ({ mediaId, readUrl }: { mediaId: string; readUrl: string }) => {
    try {
      const { image } = await whenInFront(send(mediaId))
      // The form field and the store each hold the image, so both need the new value; the form
      // would otherwise submit the old one.
      field.onChange(image)
      dispatch(userCreators.setImage(image))
      displayText(t("SETTINGS.INFORMATION.REQUEST_SUCCESS"))
      // Read after the upload, so a name changed meanwhile is respected; a missing or empty name
      // is left out instead of being sent.
      const { firstName } = getState().user.data
      // Not awaited: a failure here can't reach the catch below, and the success text is already
      // shown.
      updateUser({ ...(firstName && { firstName }), image: readUrl })
    } catch {
      // The write has shown its failure itself.
    }
  }

  return (
    <PhotoUploader
      image={field.value || undefined}
      signedUrlRequest={userRequestAvatarSignedUrl}
      onUploaded={save}
      style={style}
    />
  )
}
