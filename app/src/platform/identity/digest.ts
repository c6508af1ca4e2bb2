/**
 * Computes SHA-256 in plain script, so that a caller gets the result without awaiting. The text's
 * UTF-8 bytes are padded to whole blocks of 64 bytes; each block is expanded to 64 words and mixed
 * into a state of eight words, which the next block starts from. The constants are calculated
 * once, when the module loads.
 */
const ROUNDS = 64

const isPrime = (value: number) => {
  for (let factor = 2; factor * factor <= value; factor++) if (value % factor === 0) return false
  return true
}

/**
 * The first 32 bits after the binary point, as a signed word: the root of 2, 1.41421…, gives
 * 0x6a09e667.
 */
const fractionBits = (root: number) => ((root - Math.floor(root)) * 2 ** 32) | 0

/**
 * The 64th prime is 311, so the numbers below 312 are just enough.
 */
const PRIMES = Array.from({ length: 312 }, (_, at) => at)
  .filter(value => value > 1 && isPrime(value))
  .slice(0, ROUNDS)
const CONSTANTS = PRIMES.map(prime => fractionBits(Math.cbrt(prime)))
const START = PRIMES.slice(0, 8).map(prime => fractionBits(Math.sqrt(prime)))

const rotate = (word: number, by: number) => (word >>> by) | (word << (32 - by))

const toBlocks = (bytes: Uint8Array) => {
  // Nine bytes are the marker 0x80 and the 64-bit length: 55 bytes still fit one block, 56 need
  // two.
  const padded = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64)
  padded.set(bytes)
  padded[bytes.length] = 0x80
  const view = new DataView(padded.buffer)
  // The length counts bits, so its upper half is bytes × 8 / 2^32, or bytes / 2^29.
  view.setUint32(padded.length - 8, Math.floor(bytes.length / 2 ** 29))
  view.setUint32(padded.length - 4, bytes.length << 3)
  return view
}

const schedule = (blocks: DataView, offset: number) => {
  const words = new Int32Array(ROUNDS)
  for (let at = 0; at < ROUNDS; at++) {
    if (at < 16) {
      words[at] = blocks.getInt32(offset + at * 4)
      continue
    }
    const early = words[at - 15]
    const late = words[at - 2]
    // Storing into the Int32Array wraps the sum to 32 bits.
    words[at] =
      words[at - 16] +
      (rotate(early, 7) ^ rotate(early, 18) ^ (early >>> 3)) +
      words[at - 7] +
      (rotate(late, 17) ^ rotate(late, 19) ^ (late >>> 10))
  }
  return words
}

const compress = (state: number[], words: Int32Array) => {
  let [a, b, c, d, e, f, g, h] = state
  for (let at = 0; at < ROUNDS; at++) {
    const first =
      h +
      (rotate(e, 6) ^ rotate(e, 11) ^ rotate(e, 25)) +
      ((e & f) ^ (~e & g)) +
      CONSTANTS[at] +
      words[at]
    const second = (rotate(a, 2) ^ rotate(a, 13) ^ rotate(a, 22)) + ((a & b) ^ (a & c) ^ (b & c))
    ;[h, g, f, e, d, c, b, a] = [g, f, e, (d + first) | 0, c, b, a, (first + second) | 0]
  }
  return [a, b, c, d, e, f, g, h].map((word, at) => (word + state[at]) | 0)
}

/**
 * SHA-256 of a text in lower-case hexadecimal, computed synchronously, unlike the device's own. For
 * fingerprints of requests; not suited for secrets.
 */
export const digest = (text: string) => {
  const blocks = toBlocks(new TextEncoder().encode(text))
  let state = START
  for (let offset = 0; offset < blocks.byteLength; offset += 64)
    state = compress(state, schedule(blocks, offset))
  return state.map(word => (word >>> 0).toString(16).padStart(8, "0")).join("")
}
