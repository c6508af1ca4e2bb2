/** This much holds the first picture of most videos. */
const BEGINNING = { range: "bytes=0-300000" }

/**
 * Lets a detached video element decode the beginning and copies its picture to a canvas of the
 * same size. Resolves with a JPEG as a data address, which outlives the blob.
 */
const drawFirstPicture = (address: string) =>
  new Promise<string>((resolve, reject) => {
    const video = document.createElement("video")
    video.muted = true
    video.playsInline = true
    video.preload = "auto"
    video.onerror = () => reject(new Error("The video has no picture"))
    // The first picture can be drawn from this event on; with the metadata alone the canvas could
    // stay blank.
    video.onloadeddata = () => {
      const canvas = document.createElement("canvas")
      canvas.width = video.videoWidth
      canvas.height = video.videoHeight
      canvas.getContext("2d")?.drawImage(video, 0, 0)
      resolve(canvas.toDataURL("image/jpeg", 0.7))
    }
    video.src = address
  })

export const getVideoThumbnail = async (uri: string, headers?: Record<string, string>) => {
  const answer = await fetch(uri, { headers: { ...headers, ...BEGINNING } })
  // Accepts 206 for the requested part as well as 200 from a server that ignores ranges and sends
  // the whole video.
  if (!answer.ok) throw new Error(`${uri} answered ${answer.status}`)
  const address = URL.createObjectURL(await answer.blob())
  try {
    // Without `await` the address would be revoked before the video element has read it.
    return await drawFirstPicture(address)
  } finally {
    URL.revokeObjectURL(address)
  }
}
