import { ImageManipulator, SaveFormat } from "expo-image-manipulator"
import { createVideoPlayer } from "expo-video"

const LONGEST_SIDE = 800

/** The first picture of a video, as a local file. The player itself reads no more than it needs. */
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
