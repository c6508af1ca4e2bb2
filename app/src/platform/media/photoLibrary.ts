import type { ImagePickerAsset } from "expo-image-picker"
import { toFileAddress } from "./fileAddress"
import { resizeImage } from "./imageResizer"
import { type PickedMedia, PickerError } from "./photoLibrary.types"

const openLibrary = async () => {
  const { launchImageLibraryAsync } = await import("expo-image-picker")
  // Packed anew below: the picker itself would hold every pixel of a large photo in memory.
  return launchImageLibraryAsync({ mediaTypes: ["images", "videos"], quality: 1 })
}

const isRefusal = (error: unknown) =>
  error instanceof Error && "code" in error && /PERMISSION/.test(String(error.code))

const toMedia = async ({ type, uri, mimeType }: ImagePickerAsset): Promise<PickedMedia> =>
  type === "video"
    ? { uri: toFileAddress(uri), mimeType: mimeType ?? "video/mp4" }
    : { uri: toFileAddress((await resizeImage(uri)).uri), mimeType: "image/jpeg" }

/** Lets the user choose a photo, of which a copy quick to send is made, or a video. */
export const pickMedia = async (): Promise<PickedMedia> => {
  const result = await openLibrary().catch(error => {
    throw isRefusal(error) ? new PickerError("E_NO_LIBRARY_PERMISSION") : error
  })
  const asset = result.assets?.[0]
  if (!asset) throw new PickerError("E_PICKER_CANCELLED")
  return toMedia(asset)
}
