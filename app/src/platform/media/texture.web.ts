/*
 * Loads a picture as a texture whose colours are read as sRGB.
 */
import { SRGBColorSpace, TextureLoader } from "three"

export const loadTexture = async (uri: string) => {
  const texture = await new TextureLoader().loadAsync(uri)
  texture.colorSpace = SRGBColorSpace
  return texture
}
