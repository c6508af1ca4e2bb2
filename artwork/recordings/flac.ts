/** Writes sound as FLAC, which phones and browsers play: smaller than the bare samples, and the same sound. */

/** A quarter of a second at 16,000 samples a second; a recording is made of whole blocks. */
const BLOCK = 4_000
/** Parts of a block that choose for themselves how their numbers are written. */
const PARTS_POWER = 4
const HIGHEST_ORDER = 4

const createBits = () => {
  const bytes: number[] = []
  let held = 0
  let count = 0
  const write = (value: number, size: number) => {
    for (let bit = size - 1; bit >= 0; bit--) {
      held = (held << 1) | ((value >>> bit) & 1)
      if (++count < 8) continue
      bytes.push(held)
      held = count = 0
    }
  }
  return {
    bytes,
    write,
    /** As many zeros, then a one. */
    writeCount: (zeros: number) => {
      for (let left = zeros; left > 0; left -= 16) write(0, Math.min(left, 16))
      write(1, 1)
    },
    fill: () => count && write(0, 8 - count),
  }
}
type Bits = ReturnType<typeof createBits>

const checksum = (bytes: number[], size: 8 | 16, polynomial: number) => {
  const [top, mask] = [1 << (size - 1), 2 ** size - 1]
  let sum = 0
  for (const byte of bytes) {
    sum ^= byte << (size - 8)
    for (let bit = 0; bit < 8; bit++) sum = (sum & top ? (sum << 1) ^ polynomial : sum << 1) & mask
  }
  return sum
}

/** Frames are numbered as characters are in UTF-8. */
const numberOf = (frame: number) => [...Buffer.from(String.fromCodePoint(frame))]

/** What remains of a block once each sample is foretold from those before it. */
const remainders = (samples: number[]) => {
  const orders = [samples]
  for (let order = 1; order <= HIGHEST_ORDER; order++) {
    const last = orders[order - 1]!
    orders.push(last.slice(1).map((value, at) => value - last[at]!))
  }
  const sizes = orders.map(order => order.reduce((sum, value) => sum + Math.abs(value), 0))
  const order = sizes.indexOf(Math.min(...sizes))
  return { order, rest: orders[order]! }
}

/** Small numbers take few bits: their lower ones as they are, the rest by counting. */
const writePart = (bits: Bits, values: number[]) => {
  const folded = values.map(value => (value < 0 ? -2 * value - 1 : 2 * value))
  const lengths = Array.from({ length: 15 }, (_, low) =>
    folded.reduce((sum, value) => sum + (value >>> low) + 1 + low, 0),
  )
  const low = lengths.indexOf(Math.min(...lengths))
  bits.write(low, 4)
  for (const value of folded) {
    bits.writeCount(value >>> low)
    bits.write(value, low)
  }
}

const writeFrame = (samples: number[], frame: number, hidden: number) => {
  const bits = createBits()
  // Blocks of one size, named at the end; 16,000 samples a second, one channel, 16 bits.
  for (const byte of [0xff, 0xf8, 0x75, 0x08, ...numberOf(frame)]) bits.write(byte, 8)
  bits.write(BLOCK - 1, 16)
  bits.write(checksum(bits.bytes, 8, 0x07), 8)

  const { order, rest } = remainders(samples)
  bits.write(0b0_001_000 | order, 7)
  bits.write(hidden ? 1 : 0, 1)
  if (hidden) bits.writeCount(hidden - 1)
  for (const value of samples.slice(0, order)) bits.write(value, 16 - hidden)
  bits.write(0, 2)
  bits.write(PARTS_POWER, 4)
  const length = BLOCK / 2 ** PARTS_POWER
  // The first part lacks the samples that nothing foretells.
  for (let end = length; end <= BLOCK; end += length)
    writePart(bits, rest.slice(Math.max(0, end - length - order), end - order))
  bits.fill()
  const sum = checksum(bits.bytes, 16, 0x8005)
  return Buffer.from([...bits.bytes, sum >> 8, sum & 255])
}

/** `hidden` of the lower bits are left out. */
export const writeFlac = (sound: Int16Array, rate: number, hidden = 0) => {
  if (sound.length % BLOCK || rate !== 16_000)
    throw new Error("A recording lasts whole quarters of a second, at 16,000 samples each second.")
  const frames: Buffer[] = []
  for (let start = 0; start < sound.length; start += BLOCK) {
    const block = Array.from(sound.subarray(start, start + BLOCK), value =>
      Math.round(value / 2 ** hidden),
    )
    frames.push(writeFrame(block, frames.length, hidden))
  }

  const description = createBits()
  for (const size of [BLOCK, BLOCK]) description.write(size, 16)
  // The frames' sizes and the sound's digest may be left open.
  description.write(0, 24)
  description.write(0, 24)
  description.write(rate, 20)
  description.write(0, 3)
  description.write(15, 5)
  description.write(0, 4)
  description.write(sound.length, 32)
  for (let byte = 0; byte < 16; byte++) description.write(0, 8)

  // Where each second begins, for players that jump.
  const seconds = Math.ceil((frames.length * BLOCK) / rate)
  const places = Buffer.alloc(seconds * 18)
  let offset = 0
  for (const [frame, { length }] of frames.entries()) {
    const second = (frame * BLOCK) / rate
    if (Number.isInteger(second)) {
      places.writeBigUInt64BE(BigInt(frame * BLOCK), second * 18)
      places.writeBigUInt64BE(BigInt(offset), second * 18 + 8)
      places.writeUInt16BE(BLOCK, second * 18 + 16)
    }
    offset += length
  }
  const header = (type: number, { length }: { length: number }) =>
    Buffer.from([type, length >> 16, (length >> 8) & 255, length & 255])
  return Buffer.concat([
    Buffer.from("fLaC"),
    header(0, description.bytes),
    Buffer.from(description.bytes),
    header(0x80 | 3, places),
    places,
    ...frames,
  ])
}
