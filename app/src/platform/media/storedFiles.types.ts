/** A file in the app's own folder, which outlives the run of the app. */
export interface StoredFile {
  /** In bytes. */
  size: number
  /** In lower-case hexadecimal. */
  md5: string
  /** Where this device reads it. */
  uri: string
}
