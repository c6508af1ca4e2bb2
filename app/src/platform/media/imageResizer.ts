import { Image } from "expo-image"
import { ImageManipulator, SaveFormat } from "expo-image-manipulator"

export type ResizeOptions = {
  /** In pixels. Smaller pictures aren't enlarged. */
  longestSide?: number
  /** From 0 to 1. */
  quality?: number
}

/** In pixels. */
export type ImageSize = { width: number; height: number }

export type ResizedImage = { uri: string; width: number; height: number }

/** Makes a small JPEG copy for sending, upright and without location data. */
export const resizeImage = async (
  uri: string,
  { longestSide = 1920, quality = 0.6 }: ResizeOptions = {},
): Promise<ResizedImage> => {
  // Loading at the wanted size never holds all pixels of a large photo in memory.
  const image = await Image.loadAsync({ uri }, { maxWidth: longestSide, maxHeight: longestSide })
  const rendered = await ImageManipulator.manipulate(image).renderAsync()
  return rendered.saveAsync({ compress: quality, format: SaveFormat.JPEG })
}

/** Makes a copy of exactly this size, cropped on both sides where the shapes differ. */
export const cropImage = async (uri: string, { width, height }: ImageSize) => {
  const image = await Image.loadAsync({ uri }, { maxWidth: 1920, maxHeight: 1920 })
  const upright = await ImageManipulator.manipulate(image).renderAsync()
  const scale = Math.max(width / upright.width, height / upright.height)
  const scaled = {
    width: Math.ceil(upright.width * scale),
    height: Math.ceil(upright.height * scale),
  }
  const cropped = await ImageManipulator.manipulate(upright)
    .resize(scaled)
    .crop({
      originX: Math.floor((scaled.width - width) / 2),
      originY: Math.floor((scaled.height - height) / 2),
      width,
      height,
    })
    .renderAsync()
  return cropped.saveAsync({ compress: 0.8, format: SaveFormat.JPEG })
}
