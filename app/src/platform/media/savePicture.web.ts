/*
 * Fetches a picture with its headers and hands it to the browser as a download under a fresh name,
 * which needs no permission.
 */
import { downloadFile } from "../device/sharePicture.web"
import { getUuid } from "../identity/crypto"
import type { SavedPicture } from "./savePicture"

export const mayTakePictures = async () => true

export const savePicture = async ({ address, headers }: SavedPicture) => {
  const answer = await fetch(address, { headers })
  // `fetch` also resolves for a 404, whose body would otherwise be saved as the picture.
  if (!answer.ok) throw new Error(`${address} answered ${answer.status}`)
  downloadFile(new File([await answer.blob()], `${getUuid()}.png`))
}
