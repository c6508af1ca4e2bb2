import { Image } from "expo-image"

/** Puts a picture into the cache from which it will be shown. */
export const prefetchPicture = async (uri: string, headers?: Record<string, string>) => {
  await Image.prefetch(uri, { headers })
}
