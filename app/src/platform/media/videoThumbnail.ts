import { ImageManipulator, SaveFormat } from "expo-image-manipulator"
import { createVideoPlayer } from "expo-video"

const LONGEST_SIDE = 800

/**
 * Returns the first picture of a video as a local file. Only the needed part of the video is
 * loaded.
 */
export const getVideoThumbnail = async (uri: string, headers?: Record<string, string>) => {
  const player = createVideoPlayer({ uri, headers })
  try {
    const size = { maxWidth: LONGEST_SIDE, maxHeight: LONGEST_SIDE }
    const [frame] = await player.generateThumbnailsAsync(0, size)
    if (!frame) throw new Error("The video has no picture")
    const picture = await ImageManipulator.manipulate(frame).renderAsync()
    return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.7 })).uri
  } finally {
    player.release()
  }
}
