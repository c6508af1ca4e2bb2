/** Turns a local path into an address. Device packages give either. */
export const toFileAddress = (pathOrAddress: string) =>
  `file://${pathOrAddress.replace("file://", "")}`
