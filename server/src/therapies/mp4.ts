/** Writes H.264 pictures of one length each as an MP4 file, its table first, so that it plays while it loads. */

export interface Frame {
  data: Buffer
  isKey: boolean
}

interface Film {
  width: number
  height: number
  framesPerSecond: number
  /** The decoder's settings, as the encoder gives them. */
  settings: Buffer
  frames: Frame[]
}

/**
 * Units per second for all times in the file. At 12 pictures a second, each lasts 600 / 12 = 50
 * units; a rate that divides 600 keeps this whole.
 */
const TIME_SCALE = 600

/**
 * Writes big-endian, as MP4 demands, and throws if a value doesn't fit into its bytes.
 */
const numbers = (bytes: 2 | 4, ...values: number[]) => {
  const buffer = Buffer.alloc(bytes * values.length)
  for (const [index, value] of values.entries()) buffer.writeUIntBE(value, index * bytes, bytes)
  return buffer
}
const u16 = (...values: number[]) => numbers(2, ...values)
const u32 = (...values: number[]) => numbers(4, ...values)

/**
 * The size counts its own four bytes and the four of the type, hence the 8: a box with 16 bytes of
 * content says 24.
 */
const box = (type: string, ...parts: Buffer[]) => {
  const size = parts.reduce((sum, { length }) => sum + length, 8)
  return Buffer.concat([u32(size), Buffer.from(type, "latin1"), ...parts])
}
/** A box that begins with its version and flags. */
const fullBox = (type: string, flags: number, ...parts: Buffer[]) => box(type, u32(flags), ...parts)

/**
 * The identity matrix, which neither turns nor scales. Its last number has 30 binary places, the
 * others 16.
 */
const UPRIGHT = u32(0x10000, 0, 0, 0, 0x10000, 0, 0, 0, 0x40000000)

export const writeMp4 = ({ width, height, framesPerSecond, settings, frames }: Film) => {
  const frameLength = TIME_SCALE / framesPerSecond
  const length = frames.length * frameLength
  // MP4 counts samples from 1, so key frames at indexes 0 and 9 are listed as 1 and 10.
  const keys = frames.flatMap(({ isKey }, index) => (isKey ? [index + 1] : []))

  const sample = box(
    "avc1",
    u32(0),
    u16(0, 1),
    Buffer.alloc(16),
    u16(width, height),
    u32(0x480000, 0x480000, 0),
    u16(1),
    Buffer.alloc(32),
    u16(24, 0xffff),
    box("avcC", settings),
  )
  // `start` is where the first picture's bytes lie in the file. It takes four bytes whatever its
  // value, so the box is equally long for each.
  const movie = (start: number) =>
    box(
      "moov",
      fullBox(
        "mvhd",
        0,
        u32(0, 0, TIME_SCALE, length, 0x10000),
        u16(0x100),
        Buffer.alloc(10),
        UPRIGHT,
        Buffer.alloc(24),
        u32(2),
      ),
      box(
        "trak",
        fullBox(
          "tkhd",
          3,
          u32(0, 0, 1, 0, length, 0, 0),
          u16(0, 0, 0, 0),
          UPRIGHT,
          u32(width * 0x10000, height * 0x10000),
        ),
        box(
          "mdia",
          fullBox("mdhd", 0, u32(0, 0, TIME_SCALE, length), u16(0x55c4, 0)),
          fullBox("hdlr", 0, u32(0), Buffer.from("vide"), u32(0, 0, 0), Buffer.from("film\0")),
          box(
            "minf",
            fullBox("vmhd", 1, u16(0, 0, 0, 0)),
            box("dinf", fullBox("dref", 0, u32(1), fullBox("url ", 1))),
            box(
              "stbl",
              fullBox("stsd", 0, u32(1), sample),
              fullBox("stts", 0, u32(1, frames.length, frameLength)),
              fullBox("stss", 0, u32(keys.length, ...keys)),
              fullBox("stsc", 0, u32(1, 1, frames.length, 1)),
              fullBox("stsz", 0, u32(0, frames.length, ...frames.map(({ data }) => data.length))),
              fullBox("stco", 0, u32(1, start)),
            ),
          ),
        ),
      ),
    )
  const type = box("ftyp", Buffer.from("isom"), u32(0x200), Buffer.from("isomiso2avc1mp41"))
  // The table stands before the data but has to name its position, so it is built once with 0 just
  // to measure it. The 8 skips the header of "mdat".
  const start = type.length + movie(0).length + 8
  // The pictures follow each other without gaps as one chunk, so the table needs a single offset
  // and their sizes.
  return Buffer.concat([type, movie(start), box("mdat", ...frames.map(({ data }) => data))])
}
