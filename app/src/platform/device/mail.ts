import { canOpenAddress, openAddress } from "../page/linking"

/** Begins a mail in the user's mail app. Answers whether there is one. */
export const writeMail = async (recipient: string): Promise<boolean> => {
  const address = `mailto:${recipient}`
  return (await canOpenAddress(address)) && openAddress(address)
}
