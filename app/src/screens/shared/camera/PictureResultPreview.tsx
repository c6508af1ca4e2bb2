/*
 * Previews a local photo or video in a modal and uploads it on confirmation. `useUpload` holds the
 * progress and the error text and wraps the caller's `uploadFile`; the modal draws them as a layer
 * over the media. A successful upload passes its answer to `onUploadCompleted` but doesn't hide
 * the preview, which is up to the caller through `isVisible`. A failure keeps the preview open
 * with a retry button.
 */
import type { UseMutateFunction } from "@tanstack/react-query"
import { lazy, type ReactNode, Suspense, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { logUploadRetry } from "@/analytics/accountEvents"
import { readField } from "@/api/http/errors"
import type { ApiResponse } from "@/api/http/http"
import { Button } from "@/design/Button"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { Loader } from "@/design/Loader"
import { Modal } from "@/design/overlays/Modal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import type { UploadVariables } from "@/design/useFileUpload"

/**
 * Loaded on first use, so previewing a photo doesn't pull in the video component; `Media` shows
 * its loader in the meantime.
 */
const VideoComponent = lazy(() => import("./VideoComponent"))

type PreviewProps<Answer> = {
  /** Local address of the photo or video. */
  uri: string
  assetType: "photo" | "video"
  iconType?: "validate" | "chat"
  /** The `mutate` function from `useFileUpload`. */
  uploadFile: UseMutateFunction<ApiResponse<Answer>, unknown, UploadVariables>
  onUploadStarted?: () => void
  onUploadCompleted: (answer: Answer) => void
  onCancel?: () => void
  /** Rendered inside the preview, where messages about it have to be. */
  children?: ReactNode
}

const Media = ({ uri, assetType }: Pick<PreviewProps<unknown>, "uri" | "assetType">) => {
  const loader = (
    <Stack align="center" justify="center" style={styles.media}>
      <Loader size="lg" color="primaryInverse" />
    </Stack>
  )
  // With no address there is nothing to draw, so the loader takes up the same space as the media
  // would.
  if (!uri) return loader
  if (assetType === "video")
    return (
      <Suspense fallback={loader}>
        <VideoComponent uri={uri} />
      </Suspense>
    )
  return <Image source={uri} contentFit="cover" style={styles.media} />
}

/** The progress of an upload, or the text for its failure. */
const useUpload = <Answer,>({
  uri,
  uploadFile,
  onUploadStarted,
  onUploadCompleted,
}: PreviewProps<Answer>) => {
  const { t } = useTranslation()
  const [errorText, setErrorText] = useState("")
  const [isUploading, setIsUploading] = useState(false)
  const [progress, setProgress] = useState(0)

  // Only the exact message "Network Error" gets its own text. Other errors have their message put
  // into the general text, which stays without a detail when the error has none.
  const describe = (error: unknown) => {
    const message = readField(error, "message") ?? ""
    return message === "Network Error"
      ? t("CHAT.UPLOAD.NETWORK_ERROR")
      : t("CHAT.UPLOAD.ERROR", { message })
  }

  const start = () => {
    // A retry would otherwise show the last attempt's progress until the first report of the new
    // one.
    setProgress(0)
    setIsUploading(true)
    onUploadStarted?.()
    uploadFile(
      { uri, onUploadProgress: setProgress },
      {
        // The mutation calls this before `onSettled`, so `isUploading` is still true when the
        // caller gets the answer.
        onSuccess: ({ data }) => onUploadCompleted(data),
        onError: error => setErrorText(describe(error)),
        onSettled: () => setIsUploading(false),
      },
    )
  }

  const retry = () => {
    // The layer prefers the error text to the progress, so it must be cleared for the new
    // attempt's progress to show.
    setErrorText("")
    // Not awaited: the upload doesn't wait for the logging.
    void logUploadRetry()
    start()
  }

  return { errorText, isUploading, progress, start, retry }
}

/**
 * Kept apart from the exported component so that it unmounts when hidden: each opening starts
 * without the error or progress of the last file.
 */
const VisiblePictureResultPreview = <Answer,>(props: PreviewProps<Answer>) => {
  const { t } = useTranslation()
  const { uri, assetType, iconType = "validate", onCancel, children } = props
  const { errorText, isUploading, progress, start, retry } = useUpload(props)

  // While uploading, the modal gets no close handler and the cancel and confirm buttons are
  // disabled, so the user can't cancel or send the file twice.
  return (
    <Modal
      isVisible
      withBackdrop
      animationType="fade"
      onClose={isUploading ? undefined : onCancel}
      style={styles.window}
    >
      <View style={styles.content}>
        <Media uri={uri} assetType={assetType} />
        {(isUploading || !!errorText) && (
          <Stack align="center" justify="center" gap={16} padding={16} style={styles.layer}>
            {isUploading && <Loader color="primaryInverse" />}
            <Text align="center" color={errorText ? "dangerLight" : "primaryInverse"} role="status">
              {errorText || t("CHAT.UPLOAD.IN_PROGRESS", { completed: progress })}
            </Text>
            {errorText && !isUploading ? (
              <Button variant="secondary" label={t("API_ERROR.RETRY")} onPress={retry} />
            ) : null}
          </Stack>
        )}
        {onCancel && (
          <IconButton
            name="close"
            accessibilityLabel={t("COMMON.CANCEL")}
            disabled={isUploading}
            onPress={onCancel}
            style={styles.cancel}
          />
        )}
        <IconButton
          name={iconType === "chat" ? "send_fill" : "check"}
          accessibilityLabel={t("COMMON.VALIDATE")}
          color="primaryInverse"
          disabled={isUploading}
          onPress={start}
          style={styles.send}
        />
        {children}
      </View>
    </Modal>
  )
}

/** Shows a photo or video full size and uploads it when the user confirms. */
export const PictureResultPreview = <Answer,>({
  isVisible,
  ...props
}: PreviewProps<Answer> & { isVisible: boolean }) =>
  isVisible ? <VisiblePictureResultPreview {...props} /> : null

/**
 * In a window of 400 by 800 the media are 320 wide and 440 high.
 */
const styles = StyleSheet.create({
  window: { alignItems: "center", justifyContent: "center" },
  content: { width: DEVICE_CONSTANTS.WINDOW_WIDTH * 0.8 },
  media: {
    width: "100%",
    height: DEVICE_CONSTANTS.WINDOW_HEIGHT * 0.55,
    borderRadius: borderRadius.xl,
  },
  layer: {
    ...StyleSheet.absoluteFill,
    borderRadius: borderRadius.xl,
    backgroundColor: `${colorTokens.primitives.black}${colorTokens.primitives.opacity[70]}`,
  },
  send: { position: "absolute", right: 8, bottom: -16 },
  cancel: { position: "absolute", right: 48, bottom: -16 },
})
