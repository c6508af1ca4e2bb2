import { Image } from "react-native"
import { SRGBColorSpace, Texture } from "three"

/** The phone's GL reads the picture from its file by itself when it is handed over like plain data. */
export const loadTexture = async (uri: string) => {
  const { width, height } = await Image.getSize(uri)
  const texture = new Texture<unknown>({ data: { localUri: uri }, width, height })
  texture.colorSpace = SRGBColorSpace
  texture.unpackAlignment = 1
  texture.needsUpdate = true
  return Object.assign(texture, { isDataTexture: true })
}
