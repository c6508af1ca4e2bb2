/** Device packages name local files now by their path, now by their address. */
export const toFileAddress = (pathOrAddress: string) =>
  `file://${pathOrAddress.replace("file://", "")}`
