import { canOpenAddress, openAddress } from "../page/linking"

/** Opens the user's mail app with a new mail. Returns whether there is such an app. */
export const writeMail = async (recipient: string): Promise<boolean> => {
  const address = `mailto:${recipient}`
  return (await canOpenAddress(address)) && openAddress(address)
}
