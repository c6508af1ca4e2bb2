/*
 * Lets the user choose a file through a hidden input and returns an address for it. Photos and
 * cropped pictures become JPEG copies, while a video keeps its own bytes and type.
 */
import { cropImage, type ImageSize, resizeImage } from "./imageResizer"
import { type PickedMedia, PickerError } from "./photoLibrary.types"

const chooseFile = (accept: string) =>
  new Promise<File>((resolve, reject) => {
    const input = document.createElement("input")
    input.type = "file"
    input.accept = accept
    input.hidden = true
    // Serves both events: after a cancellation there is no file, and the promise rejects.
    const finish = () => {
      input.remove()
      const file = input.files?.[0]
      if (file) resolve(file)
      else reject(new PickerError("E_PICKER_CANCELLED"))
    }
    input.onchange = finish
    input.oncancel = finish
    document.body.append(input)
    input.click()
  })

export const pickMedia = async (): Promise<PickedMedia> => {
  const file = await chooseFile("image/*,video/*")
  const uri = URL.createObjectURL(file)
  // This address is handed to the caller and so isn't revoked here.
  if (file.type.startsWith("video/")) return { uri, mimeType: file.type }
  try {
    // The `await` has to stay inside `try`: with a bare promise, `finally` would revoke the
    // original while it is still being read.
    return { uri: (await resizeImage(uri)).uri, mimeType: "image/jpeg" }
  } finally {
    URL.revokeObjectURL(uri)
  }
}

export const pickPicture = async (size: ImageSize) => {
  const uri = URL.createObjectURL(await chooseFile("image/*"))
  try {
    return (await cropImage(uri, size)).uri
  } finally {
    URL.revokeObjectURL(uri)
  }
}
