/*
 * Loads a picture ahead of its use: through the media fetch if it needs headers, which an image
 * element can't send, otherwise by decoding it once.
 */
import { fetchMediaAhead } from "./fetchedMedia"

export const prefetchPicture = async (uri: string, headers?: Record<string, string>) => {
  if (headers) return fetchMediaAhead(uri, headers)
  const picture = new Image()
  picture.src = uri
  await picture.decode()
}
