import { digest } from "./digest"
import { getInstallId } from "./installId"

/**
 * Signs requests, so that the servers know that they come unchanged from the app on this device.
 */
export const DeviceAuth = {
  generateSignature: (value: unknown) => {
    const installId = getInstallId()
    return `${installId}.${digest(`${installId}.${JSON.stringify(value)}`)}`
  },
}
