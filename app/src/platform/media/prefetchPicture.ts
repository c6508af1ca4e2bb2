import { Image } from "expo-image"

/** Loads a picture into the cache of the picture component. */
export const prefetchPicture = async (uri: string, headers?: Record<string, string>) => {
  await Image.prefetch(uri, { headers })
}
