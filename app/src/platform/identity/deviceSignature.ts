import { digest } from "./digest"
import { getInstallId } from "./installId"

/** Lets the servers tell that a request comes whole from the app on a given device. */
export const DeviceAuth = {
  generateSignature: (value: unknown) => {
    const installId = getInstallId()
    return `${installId}.${digest(`${installId}.${JSON.stringify(value)}`)}`
  },
}
