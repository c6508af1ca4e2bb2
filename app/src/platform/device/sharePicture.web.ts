import type { SharedPicture } from "./sharePicture"

/** Puts a file among the browser's downloads. */
export const downloadFile = (file: File) => {
  const link = document.createElement("a")
  link.href = URL.createObjectURL(file)
  link.download = file.name
  link.click()
  URL.revokeObjectURL(link.href)
}

/** Where the browser has no share sheet for files, the picture is saved. */
export const sharePicture = async ({ address, headers, fileName, message }: SharedPicture) => {
  const answer = await fetch(address, { headers })
  if (!answer.ok) throw new Error(`${address} answered ${answer.status}`)
  const blob = await answer.blob()
  const file = new File([blob], fileName, { type: blob.type })
  if (navigator.canShare?.({ files: [file] }))
    await navigator.share({ files: [file], text: message })
  else downloadFile(file)
}
