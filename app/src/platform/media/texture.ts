import { Image } from "react-native"
import { SRGBColorSpace, Texture } from "three"

/** Marked as plain data, which makes the phone's GL read the picture from its file. */
export const loadTexture = async (uri: string) => {
  const { width, height } = await Image.getSize(uri)
  const texture = new Texture<unknown>({ data: { localUri: uri }, width, height })
  texture.colorSpace = SRGBColorSpace
  texture.unpackAlignment = 1
  texture.needsUpdate = true
  return Object.assign(texture, { isDataTexture: true })
}
