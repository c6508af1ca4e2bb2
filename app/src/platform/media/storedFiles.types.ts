/** A file in the app's own folder, which is still there at the next start. */
export interface StoredFile {
  /** In bytes. */
  size: number
  /** In lower-case hexadecimal. */
  md5: string
  /** The local address. */
  uri: string
}
