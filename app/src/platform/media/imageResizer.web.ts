/*
 * Resizes and crops pictures in the browser. Both functions read the picture's size and its bytes
 * side by side, let `createImageBitmap` cut and scale, and pass the bitmap to `pack`, which
 * encodes a JPEG. The result is an object URL, which holds the copy in memory until it is revoked.
 */
import type { ImageSize, ResizedImage, ResizeOptions } from "./imageResizer"

export type { ImageSize }

const readSize = async (uri: string) => {
  const image = new Image()
  await new Promise((resolve, reject) => {
    image.onload = resolve
    image.onerror = () => reject(new Error("The browser can't read this picture"))
    image.src = uri
  })
  return { width: image.naturalWidth, height: image.naturalHeight }
}

/** Draws a part of a picture at this size and encodes it. */
const pack = async (bitmap: ImageBitmap, quality: number): Promise<ResizedImage> => {
  // Read before `close()`, which frees the pixels and sets both sides to 0.
  const { width, height } = bitmap
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext("2d")
  if (!context) throw new Error("The browser can't draw this picture")
  // JPEG has no transparency and would show black.
  context.fillStyle = "white"
  context.fillRect(0, 0, width, height)
  context.drawImage(bitmap, 0, 0)
  bitmap.close()
  const packed = await canvas.convertToBlob({ type: "image/jpeg", quality })
  return { uri: URL.createObjectURL(packed), width, height }
}

const read = (uri: string) => Promise.all([readSize(uri), fetch(uri).then(answer => answer.blob())])

export const resizeImage = async (
  uri: string,
  { longestSide = 1920, quality = 0.6 }: ResizeOptions = {},
): Promise<ResizedImage> => {
  const [size, file] = await read(uri)
  // The 1 keeps small pictures from being enlarged. With a longest side of 1920, 4000x3000 gives
  // the factor 0.48 and so 1920x1440, while 800x600 stays as it is.
  const factor = Math.min(1, longestSide / Math.max(size.width, size.height))
  // Decoding, scaling and packing run beside the page, which stays usable meanwhile.
  const bitmap = await createImageBitmap(file, {
    resizeWidth: Math.round(size.width * factor),
    resizeHeight: Math.round(size.height * factor),
    resizeQuality: "high",
  })
  return pack(bitmap, quality)
}

export const cropImage = async (uri: string, { width, height }: ImageSize) => {
  const [size, file] = await read(uri)
  // The larger ratio makes the cut fit inside the picture on both sides. For 500x500 out of
  // 4000x2000 the ratios are 0.125 and 0.25: the cut is 500 / 0.25 = 2000 pixels square and starts
  // 1000 from the left and 0 from the top.
  const scale = Math.max(width / size.width, height / size.height)
  const [cutWidth, cutHeight] = [Math.floor(width / scale), Math.floor(height / scale)]
  const left = Math.floor((size.width - cutWidth) / 2)
  const top = Math.floor((size.height - cutHeight) / 2)
  const bitmap = await createImageBitmap(file, left, top, cutWidth, cutHeight, {
    resizeWidth: width,
    resizeHeight: height,
    resizeQuality: "high",
  })
  return pack(bitmap, 0.8)
}
