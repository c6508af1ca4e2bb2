/*
 * Draws the camera screen: a full-screen preview with a close and flash row above and the library,
 * shutter and lens buttons below. A photo, a recorded video and a library choice end the same way:
 * the file's address goes to the matching handler, then `onClose` is called. Without permission a
 * text takes the preview's place; no camera then reports ready, so the shutter stays disabled,
 * while the library can still be opened. The preview comes before the controls, so they lie on top
 * of it.
 */
import { useEffect, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { Keyboard, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { LightStatusBar } from "@/design/bars/LightStatusBar"
import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { Loader } from "@/design/Loader"
import { PermissionModal } from "@/design/overlays/PermissionModal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { CameraView } from "@/platform/media/camera"
import type { CameraFacing, CameraFlash, CameraHandle } from "@/platform/media/camera.types"
import { captureException } from "@/platform/vendors/crashReporting"

import { CameraErrorModal } from "./CameraErrorModal"
import { getNextFlash } from "./cameraRules"
import { RecordingTime } from "./RecordingTime"
import { ShutterButton } from "./ShutterButton"
import { type MediaHandlers, useLibraryPicker } from "./useLibraryPicker"
import { usePinchZoom } from "./usePinchZoom"
import { useRecording } from "./useRecording"

const OverlayButton = (props: IconButtonProps) => (
  <IconButton size="lm" variant="overlay" {...props} />
)

/**
 * Three flash modes share two icons: "off" has its own, while "auto" and "on" both show
 * `flash_on`, so the small A is what tells "auto" from "on".
 */
const FlashButton = ({
  flash,
  ...props
}: Omit<IconButtonProps, "name"> & { flash: CameraFlash }) => (
  <View>
    <OverlayButton {...props} name={flash === "off" ? "flash_off" : "flash_on"} testID="flash" />
    {flash === "auto" && (
      <Text font="bodyXsBold" color="primaryInverse" style={styles.autoMark}>
        A
      </Text>
    )}
  </View>
)

type CameraUIProps = MediaHandlers & { isChatPurpose: boolean; hasPermission: boolean }

export const CameraUI = ({ isChatPurpose, hasPermission, ...handlers }: CameraUIProps) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const camera = useRef<CameraHandle>(null)
  // Set once the camera reports ready and not taken back here, even when the lens changes. Until
  // then the shutter, flash and lens buttons are disabled and the camera is muted.
  const [isReady, setIsReady] = useState(false)
  const [flash, setFlash] = useState<CameraFlash>("off")
  const [facing, setFacing] = useState<CameraFacing>("back")
  // The alert is visible as long as this holds a text, and dismissing it clears the text.
  const [errorText, setErrorText] = useState("")
  const { zoom, panHandlers } = usePinchZoom()
  // The picker gets the whole set of handlers, so a successful choice closes the camera, while a
  // failed one leaves it open.
  const library = useLibraryPicker(handlers)
  // `onVideoSelected` is optional, but the camera closes after a recording either way.
  const recording = useRecording(camera, uri => {
    handlers.onVideoSelected?.(uri)
    handlers.onClose()
  })

  useEffect(() => Keyboard.dismiss(), [])

  // A photo that can't be taken leaves the camera open: a missing address ends the function
  // quietly, and a thrown error is reported, so the user can press the shutter again.
  const takePicture = async () => {
    try {
      const uri = await camera.current?.takePicture()
      if (!uri) return
      // The address is handed over before closing, so the caller has the photo by the time it
      // hides the camera.
      handlers.onImageSelected(uri, "camera")
      handlers.onClose()
    } catch (error) {
      captureException(error)
    }
  }

  const handleMountError = (error: Error) => {
    // A copy with its own name keeps mount failures apart from other errors in the reports,
    // without renaming the object the camera passed in.
    captureException(Object.assign(new Error(error.message), { name: "CameraMountError" }))
    setErrorText(t("CAMERA.ERROR.UNKNOWN"))
  }

  return (
    <View style={styles.screen}>
      <LightStatusBar />
      {hasPermission ? (
        <View {...panHandlers} style={StyleSheet.absoluteFill}>
          <CameraView
            ref={camera}
            mode={recording.mode}
            facing={facing}
            flash={flash}
            zoom={zoom}
            isMuted={!isReady || !recording.hasMicrophone}
            onReady={() => {
              recording.handleReady()
              setIsReady(true)
            }}
            onMountError={handleMountError}
            style={StyleSheet.absoluteFill}
          />
        </View>
      ) : (
        <Stack padding={32} justify="center" style={StyleSheet.absoluteFill}>
          <Text font="bodyMdBold" color="primaryInverse" align="center">
            {t("CAMERA.ERROR.REFUSED_PERMISSION")}
          </Text>
        </Stack>
      )}

      <Stack.Row justify="space-between" align="center" padding={16} paddingTop={top + 16}>
        <OverlayButton
          name="close"
          accessibilityLabel={t("COMMON.CLOSE")}
          onPress={handlers.onClose}
        />
        {recording.isRecording && <RecordingTime />}
        <FlashButton
          flash={flash}
          disabled={!isReady}
          onPress={() => setFlash(getNextFlash(flash))}
        />
      </Stack.Row>

      {library.isConverting && (
        <Stack align="center" gap={8}>
          <Loader color="primaryInverse" />
          <Text color="primaryInverse">{t("CAMERA.ERROR.CONVERTING_VIDEO")}</Text>
        </Stack>
      )}

      <Stack gap={16} padding={24} paddingBottom={bottom + 24}>
        <Stack.Row justify="space-between" align="center">
          <OverlayButton name="photo_library" testID="photoLibrary" onPress={library.pick} />
          <ShutterButton
            isReady={isReady}
            isRecording={recording.isRecording}
            onPress={takePicture}
            onLongPress={isChatPurpose ? recording.start : takePicture}
            onPressOut={recording.release}
          />
          <OverlayButton
            name="cameraswitch"
            testID="lens"
            disabled={!isReady}
            onPress={() => setFacing(facing === "back" ? "front" : "back")}
          />
        </Stack.Row>
        {isChatPurpose && (
          <Text color="primaryInverse" align="center">
            {t("CAMERA.VIDEO_PHOTO_INSTRUCTION")}
          </Text>
        )}
      </Stack>

      <CameraErrorModal
        isVisible={!!errorText}
        title={errorText}
        errorText={errorText}
        onCancelPress={() => setErrorText("")}
      />
      <PermissionModal
        isGalleryPermissionVisible={library.isNoticeVisible}
        setIsGalleryPermissionVisible={library.setIsNoticeVisible}
        isMicPermissionVisible={recording.isNoticeVisible}
        setIsMicPermissionVisible={recording.setIsNoticeVisible}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "space-between", backgroundColor: "black" },
  autoMark: { position: "absolute", right: 8, bottom: 6 },
})
