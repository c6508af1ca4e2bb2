import { readEntry } from "@/api/session/credentials"
import {
  decryptBufferEcies,
  generateEciesKey,
  getEciesPublicKey,
} from "@/platform/identity/deviceKey"
import { secureStorage } from "@/platform/identity/secureStorage"

/**
 * Turns an address into a name for secure storage, which allows only letters, digits, ".", "-" and
 * "_".
 */
export const normalizeEmail = (email: string) =>
  email
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .replace("@", "--")
    .replace("+", "__")
    .replace(/[^A-Za-z0-9_.-]+/g, "")

const idEntry = (email: string) => `DEVICE_ID-${normalizeEmail(email)}`
const keyEntry = (deviceId: string) => `ECIES-${deviceId}`

/** The key that replaces the SMS code for one account on this device. */
export class ECIES {
  constructor(
    readonly deviceId: string,
    readonly eciesDescription: string,
    readonly email: string,
  ) {}

  static async getDeviceId(email: string) {
    const deviceId = email && (await readEntry(idEntry(email)))
    return deviceId && (await readEntry(keyEntry(deviceId))) ? deviceId : ""
  }

  /** The stored record of a device id, or a new one that isn't stored yet. */
  static async getDeviceECIES(deviceId: string, email: string) {
    if (!deviceId) return undefined
    const key = (await readEntry(keyEntry(deviceId))) || (await generateEciesKey())
    return key ? new ECIES(deviceId, key, email) : undefined
  }

  async save() {
    await secureStorage.setItem(idEntry(this.email), this.deviceId)
    await secureStorage.setItem(keyEntry(this.deviceId), this.eciesDescription)
  }

  getPublicKey() {
    return getEciesPublicKey(this.eciesDescription)
  }

  decryptBufferEcies(encryptedMessage: string) {
    return decryptBufferEcies(this.eciesDescription, encryptedMessage).catch(() => undefined)
  }

  async delete() {
    await secureStorage.removeItem(idEntry(this.email))
    await secureStorage.removeItem(keyEntry(this.deviceId))
  }
}
