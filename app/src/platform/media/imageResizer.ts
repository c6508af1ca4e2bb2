import { Image } from "expo-image"
import { ImageManipulator, SaveFormat } from "expo-image-manipulator"

export type ResizeOptions = {
  /** In pixels; a smaller picture keeps its size. */
  longestSide?: number
  /** From 0 to 1. */
  quality?: number
}

export type ResizedImage = { uri: string; width: number; height: number }

/** A JPEG copy that is quick to send, upright and without the place where it was taken. */
export const resizeImage = async (
  uri: string,
  { longestSide = 1920, quality = 0.6 }: ResizeOptions = {},
): Promise<ResizedImage> => {
  // Loading at the wanted size never holds all pixels of a large photo in memory.
  const image = await Image.loadAsync({ uri }, { maxWidth: longestSide, maxHeight: longestSide })
  const rendered = await ImageManipulator.manipulate(image).renderAsync()
  return rendered.saveAsync({ compress: quality, format: SaveFormat.JPEG })
}
