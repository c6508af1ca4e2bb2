export type PickedMedia = {
  /** The address of a local file. */
  uri: string
  mimeType: string
}

export type PickerErrorCode = "E_NO_LIBRARY_PERMISSION" | "E_PICKER_CANCELLED"

export class PickerError extends Error {
  override name = "PickerError"
  constructor(readonly code: PickerErrorCode) {
    super(code)
  }
}
