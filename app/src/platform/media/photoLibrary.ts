import type { ImagePickerAsset, ImagePickerOptions } from "expo-image-picker"
import { toFileAddress } from "./fileAddress"
import { cropImage, type ImageSize, resizeImage } from "./imageResizer"
import { type PickedMedia, PickerError } from "./photoLibrary.types"

const openLibrary = async (options: ImagePickerOptions) => {
  const { launchImageLibraryAsync } = await import("expo-image-picker")
  // Compressed below: the picker would load every pixel of a large photo into memory.
  return launchImageLibraryAsync({ quality: 1, ...options })
}

const isRefusal = (error: unknown) =>
  error instanceof Error && "code" in error && /PERMISSION/.test(String(error.code))

const toMedia = async ({ type, uri, mimeType }: ImagePickerAsset): Promise<PickedMedia> =>
  type === "video"
    ? { uri: toFileAddress(uri), mimeType: mimeType ?? "video/mp4" }
    : { uri: toFileAddress((await resizeImage(uri)).uri), mimeType: "image/jpeg" }

const pick = async (options: ImagePickerOptions) => {
  const result = await openLibrary(options).catch(error => {
    throw isRefusal(error) ? new PickerError("E_NO_LIBRARY_PERMISSION") : error
  })
  return result.assets?.[0] ?? Promise.reject(new PickerError("E_PICKER_CANCELLED"))
}

/** Lets the user pick a video, or a photo, of which a small copy is made. */
export const pickMedia = async (): Promise<PickedMedia> =>
  toMedia(await pick({ mediaTypes: ["images", "videos"] }))

/** Lets the user pick a photo and crop it. Resolves with the address of the copy. */
export const pickPicture = async ({ width, height }: ImageSize) => {
  const { uri } = await pick({
    mediaTypes: ["images"],
    allowsEditing: true,
    aspect: [width, height],
  })
  return toFileAddress((await cropImage(uri, { width, height })).uri)
}
