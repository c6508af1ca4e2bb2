/*
 * Lets the user pick pictures from the library, uploads each one and shows the results in a grid.
 * The list belongs to the caller: a finished upload hands over the address the picture can be read
 * from, and the close button of a frame hands the same address back for removal. Only the upload
 * progress and the visibility of the permission dialog are kept here.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { consultations } from "@/api/consultations"
import { getFailureKey } from "@/api/http/failureTexts"
import { Button } from "@/design/Button"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { PermissionModal } from "@/design/overlays/PermissionModal"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, DEVICE_CONSTANTS } from "@/design/tokens"
import { useFileUpload } from "@/design/useFileUpload"
import { pickPicture } from "@/platform/media/photoLibrary"
import { PickerError } from "@/platform/media/photoLibrary.types"
import { captureException } from "@/platform/vendors/crashReporting"

/**
 * Passed to the picker; a portrait format of 3:4.
 */
const PICTURE_SIZE = { width: 300, height: 400 }
/**
 * Two square frames fill a row: 48 is 16 of page padding on each side plus the gap of 16 between
 * them. A window 390 wide gives (390 - 48) / 2 = 171.
 */
const FRAME_SIZE = (DEVICE_CONSTANTS.WINDOW_WIDTH - 48) / 2
/**
 * One shared object, so that the upload hook gets the same reference on each render.
 */
const NO_DATA = {}

interface AddPictureButtonProps {
  onPress: () => void
  /** 0 to 100 while a picture is sent, -1 after a failure. */
  progress?: number
}

/**
 * The progress alone decides the state. From 0 up the button is disabled and the percentage shows,
 * so 0 already counts as sending; anything below means that a new picture can be picked.
 */
const AddPictureButton = ({ onPress, progress = -1 }: AddPictureButtonProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.ADD_CONSULTATION" })
  const isUploading = progress >= 0
  return (
    <Stack.Row align="center" gap={4} style={styles.wrapping}>
      <Button
        variant="subtle"
        leftIcon={{ name: "add_photo_alternate" }}
        label={t("ADD_PICTURE")}
        disabled={isUploading}
        onPress={onPress}
      />
      {isUploading && (
        <Text font="bodySm" role="status">
          {t("UPLOADING", { progress })}
        </Text>
      )}
    </Stack.Row>
  )
}

/**
 * The picture is cropped to fill the square, and the frame's hidden overflow clips it to the
 * rounded corners. The button lies over the top right corner.
 */
const ImageFrame = ({ address, onRemove }: { address: string; onRemove: () => void }) => {
  const { t } = useTranslation()
  return (
    <Stack width={FRAME_SIZE} height={FRAME_SIZE} style={styles.frame}>
      <Image source={address} alt="" size={FRAME_SIZE} contentFit="cover" />
      <Stack.Absolute top={8} right={8}>
        <IconButton
          name="close"
          variant="overlay"
          aria-label={t("BELLY.DELETION.MODAL.CTA")}
          onPress={onRemove}
        />
      </Stack.Absolute>
    </Stack>
  )
}

interface AddConsultationPicturesProps {
  /**
   * Each address is the React key of its frame as well as the argument for its removal, so the
   * addresses have to be distinct.
   */
  pictures: string[]
  onAddPicture: (address: string) => void
  onRemovePicture: (address: string) => void
}

export const AddConsultationPictures = ({
  pictures,
  onAddPicture,
  onRemovePicture,
}: AddConsultationPicturesProps) => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  // Undefined before the first upload and after a successful one; the button's default then turns
  // it into -1.
  const [progress, setProgress] = useState<number>()
  const [isPermissionAsked, setIsPermissionAsked] = useState(false)
  const { mutate: upload } = useFileUpload({
    signedUrlRequest: consultations.requestS3Url,
    signedUrlData: NO_DATA,
  })

  // Picking and sending fail in different places. What pickPicture throws lands in the catch
  // below, while upload isn't awaited, so a failed request reaches onError and its popup instead.
  const openLibrary = async () => {
    try {
      const uri = await pickPicture(PICTURE_SIZE)
      upload(
        { uri, onUploadProgress: setProgress },
        {
          onSuccess: ({ data }) => {
            // The caller gets the address on the server, not the local uri of the picked file.
            onAddPicture(data.readUrl)
            setProgress(undefined)
          },
          onError: error => showPopup(t(getFailureKey(error)), "error"),
        },
      )
    } catch (error) {
      // Errors of other kinds are reported. Of the picker's own, only the missing permission opens
      // the dialog; any other code ends the attempt without a message.
      if (!(error instanceof PickerError)) captureException(error)
      else if (error.code === "E_NO_LIBRARY_PERMISSION") setIsPermissionAsked(true)
    }
  }

  return (
    <Stack gap={16}>
      <AddPictureButton progress={progress} onPress={openLibrary} />
      {pictures.length > 0 && (
        <>
          <Text font="h3">{t("CONSULTATIONS.ADD_CONSULTATION.ADDED_PICTURES")}</Text>
          <Stack.Row gap={16} style={styles.wrapping}>
            {pictures.map(address => (
              <ImageFrame
                key={address}
                address={address}
                onRemove={() => onRemovePicture(address)}
              />
            ))}
          </Stack.Row>
        </>
      )}
      <PermissionModal
        isPhotoPermissionVisible={isPermissionAsked}
        setIsPhotoPermissionVisible={setIsPermissionAsked}
      />
    </Stack>
  )
}

const styles = StyleSheet.create({
  wrapping: { flexWrap: "wrap" },
  frame: { borderRadius: borderRadius.md, overflow: "hidden" },
})
