import type { ResizedImage, ResizeOptions } from "./imageResizer"

const readSize = async (uri: string) => {
  const image = new Image()
  await new Promise((resolve, reject) => {
    image.onload = resolve
    image.onerror = () => reject(new Error("The browser can't read this picture"))
    image.src = uri
  })
  return { width: image.naturalWidth, height: image.naturalHeight }
}

export const resizeImage = async (
  uri: string,
  { longestSide = 1920, quality = 0.6 }: ResizeOptions = {},
): Promise<ResizedImage> => {
  const [size, file] = await Promise.all([readSize(uri), fetch(uri).then(answer => answer.blob())])
  const factor = Math.min(1, longestSide / Math.max(size.width, size.height))
  const width = Math.round(size.width * factor)
  const height = Math.round(size.height * factor)
  // Decoding, scaling and packing run beside the page, which stays usable meanwhile.
  const bitmap = await createImageBitmap(file, {
    resizeWidth: width,
    resizeHeight: height,
    resizeQuality: "high",
  })
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext("2d")
  if (!context) throw new Error("The browser can't draw this picture")
  // JPEG knows no transparency and would turn it black.
  context.fillStyle = "white"
  context.fillRect(0, 0, width, height)
  context.drawImage(bitmap, 0, 0)
  bitmap.close()
  const packed = await canvas.convertToBlob({ type: "image/jpeg", quality })
  return { uri: URL.createObjectURL(packed), width, height }
}
