import { readdirSync } from "node:fs"
import { basename, join } from "node:path"

export const recordingFolder = join(import.meta.dirname, "../demo/recordings")

/** The names of the demo content's recordings; `artwork/recordings/` makes them. */
export const RECORDINGS = readdirSync(recordingFolder)
  .sort()
  .map(file => basename(file, ".flac"))
