/** The recordings of the demo content, computed when they are requested. */

const RATE = 16_000
/**
 * Size in bytes of the block that wavHeader fills. The samples follow directly after it, so the
 * offsets written there have to add up to this number.
 */
const HEADER = 44
/** In seconds: four to breathe in, six to breathe out. */
const BREATH = 10
/**
 * Has to stay above 0 and below BREATH, because swell divides by this value and by what remains of
 * the breath.
 */
const BREATH_IN = 4

/**
 * A layer adds its sound to what the buffer already holds and never replaces it, so the layers of
 * a piece mix. Only the ratio between their levels matters, as record scales the sum afterwards.
 */
type Layer = (sound: Float32Array) => void
/** The sound of a note, `time` seconds after its start. */
type Voice = (time: number, pitch: number, length: number) => number

const wave = (pitch: number, time: number) => Math.sin(2 * Math.PI * pitch * time)
/** Semitones from the A below the middle of the piano. */
const pitchOf = (semitones: number) => 220 * 2 ** (semitones / 12)

/** Rises from 0 to 1 and falls again with each breath. */
const swell = (time: number) => {
  // At 2 s the breath is 2/4 = 0.5 and the result sin²(45°) = 0.5; at 7 s it is (10 - 7)/6 = 0.5
  // again. The squared sine makes the curve flat at both ends, so the turn between breaths has no
  // audible edge.
  const moment = time % BREATH
  const breath = moment < BREATH_IN ? moment / BREATH_IN : (BREATH - moment) / (BREATH - BREATH_IN)
  return Math.sin((breath * Math.PI) / 2) ** 2
}

/** Sounds like a musical box. */
const chime: Voice = (time, pitch) =>
  Math.min(1, time * 200) *
  (wave(pitch, time) * Math.exp(-1.8 * time) + 0.3 * wave(pitch * 3, time) * Math.exp(-5 * time))

const THROAT = [1, 0.6, 0.35, 0.12, 0.05]

/** Sounds like humming. */
const hum: Voice = (time, pitch, length) => {
  // Moves the moment that is sampled by at most 0.67 ms, about five times a second, which makes
  // the pitch waver slightly.
  const tremble = time + (0.004 * Math.sin(time * 31)) / 6
  const tone = THROAT.reduce((sum, level, at) => sum + level * wave(pitch * (at + 1), tremble), 0)
  // The envelope is 0 at both ends of the note, so it starts and stops without a click. Math.min
  // keeps the sine from going negative, since a negative number to the power of 0.6 is NaN.
  return tone * Math.sin(Math.PI * Math.min(1, time / length)) ** 0.6 * 0.6
}

/** Plays a melody in a loop; null is a rest. */
const melody =
  (voice: Voice, notes: (number | null)[], beat: number, level: number): Layer =>
  sound => {
    // A hummed note lasts 15% longer than its beat and overlaps the next one; any other voice
    // rings for three seconds, whatever the beat.
    const length = voice === hum ? beat * 1.15 : 3
    for (let count = 0; count * beat * RATE < sound.length; count++) {
      const note = notes[count % notes.length]
      if (note === null || note === undefined) continue
      // Rounded because an index into the array must be whole: at a fractional one, reading gives
      // undefined and writing has no effect.
      const start = Math.round(count * beat * RATE)
      const end = Math.min(sound.length, start + length * RATE)
      for (let at = start; at < end; at++)
        sound[at]! += level * voice((at - start) / RATE, pitchOf(note), length)
    }
  }

/** Plays one chord for each breath. */
const chords =
  (list: number[][], level: number): Layer =>
  sound => {
    for (let at = 0; at < sound.length; at++) {
      const time = at / RATE
      // The chord changes exactly where swell is 0, so the change is not heard as a jump. At 25 s
      // the index is 2, the third chord; after the last one the list starts again. Dividing by the
      // number of notes below keeps chords of three and four equally loud.
      const chord = list[Math.floor(time / BREATH) % list.length] ?? []
      const tones = chord.reduce((sum, note) => sum + wave(pitchOf(note), time), 0)
      sound[at]! += level * swell(time) * (tones / chord.length)
    }
  }

/** Noise: `softness` near 1 sounds like the sea, lower values like rain. */
const air =
  (softness: number, level: number, breathes = true): Layer =>
  sound => {
    // A fixed start makes the noise the same at each computation.
    let seed = 1
    let smooth = 0
    for (let at = 0; at < sound.length; at++) {
      // The product stays below 2^53, so the arithmetic is exact, and since the modulus is prime
      // the seed never becomes 0, where it would stay.
      seed = (seed * 48271) % 2147483647
      // Scales the seed to between -1 and 1 and goes only part of the way there: 6% for a softness
      // of 0.94. That smoothing also makes the noise quieter, which the division by the square
      // root evens out; softness therefore has to stay below 1.
      smooth += (1 - softness) * (seed / 1073741823 - 1 - smooth)
      const strength = breathes ? 0.15 + 0.85 * swell(at / RATE) : 1
      sound[at]! += (level * strength * smooth) / Math.sqrt(1 - softness)
    }
  }

/** A heartbeat, as heard from inside. */
const heart =
  (level: number): Layer =>
  sound => {
    for (let at = 0; at < sound.length; at++) {
      const moment = (at / RATE) % 1
      // Two beats each second, the weaker one 0.3 s after the first. By then the first has faded
      // to about 1.5%, so it can be cut off.
      const beat = moment < 0.3 ? moment : moment - 0.3
      sound[at]! += level * wave(52, beat) * Math.exp(-14 * beat) * (moment < 0.3 ? 1 : 0.7)
    }
  }

const OPEN = [
  [-12, -5, 0],
  [-14, -7, -2],
  [-9, -2, 3],
  [-12, -5, 2],
]
const WARM = [
  [-12, -5, -1, 4],
  [-7, 0, 4, 9],
  [-10, -3, 2, 5],
  [-5, 2, 7, 11],
]

const PIECES: Record<string, { seconds: number; layers: Layer[] }> = {
  "finding-the-breath": {
    seconds: 60,
    layers: [chords(OPEN, 0.7), melody(hum, [0, null, 3, 5, null], 2, 0.12)],
  },
  "a-first-wave": { seconds: 70, layers: [chords(OPEN, 0.4), air(0.94, 0.35)] },
  "long-waves": {
    seconds: 90,
    layers: [air(0.97, 0.5), melody(hum, [-12, -9, -5, -7, null], 4, 0.22)],
  },
  "rest-in-between": {
    seconds: 60,
    layers: [chords(WARM, 0.35), melody(chime, [12, null, 7, null, 9, null, 4, null], 1.25, 0.3)],
  },
  "let-the-day-go": {
    seconds: 72,
    layers: [
      melody(chime, [7, 4, 7, 7, 4, 7, 9, 7, 5, 4, 2, null], 0.75, 0.4),
      melody(chime, [-12, null, null, -5, null, null], 0.75, 0.35),
    ],
  },
  "heavy-arms": {
    seconds: 80,
    layers: [melody(hum, [7, 5, 4, 2, 0, null], 1.7, 0.3), air(0.98, 0.2)],
  },
  "only-breathing": { seconds: 90, layers: [heart(0.6), chords(WARM, 0.35)] },
  "behind-the-door": {
    seconds: 30,
    layers: [chords(WARM, 0.6), melody(chime, [16, null, null, null], 2.5, 0.2)],
  },
  "cold-water": {
    seconds: 30,
    layers: [air(0.5, 0.12, false), melody(chime, [19, 12, null, 16, 24, null, 21], 0.6, 0.12)],
  },
  "with-kindness": {
    seconds: 45,
    layers: [melody(hum, [0, 4, 7, 9, 7, 4, 2, null], 1.25, 0.28), chords(WARM, 0.25)],
  },
}

export const RECORDINGS = Object.keys(PIECES)

const wavHeader = (samples: number) => {
  const header = Buffer.alloc(HEADER)
  header.write("RIFF", 0)
  // The size that follows this field, hence without the first 8 bytes. For 60 s there are 960,000
  // samples of two bytes, which gives 1,920,036.
  header.writeUInt32LE(HEADER - 8 + samples * 2, 4)
  header.write("WAVEfmt ", 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20) // uncompressed
  header.writeUInt16LE(1, 22) // one channel
  header.writeUInt32LE(RATE, 24)
  header.writeUInt32LE(RATE * 2, 28)
  header.writeUInt16LE(2, 32)
  header.writeUInt16LE(16, 34) // bits a sample
  header.write("data", 36)
  header.writeUInt32LE(samples * 2, 40)
  return header
}

const record = ({ seconds, layers }: { seconds: number; layers: Layer[] }) => {
  const sound = new Float32Array(seconds * RATE)
  for (const layer of layers) layer(sound)
  // Reduced step by step, as spreading a million samples into one Math.max call could exceed the
  // limit on arguments.
  const loudest = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0)
  const samples = Buffer.alloc(sound.length * 2)
  for (const [at, value] of sound.entries()) {
    // Fades in over the first second and out over the last three: 0 at the first sample, 0.5 at
    // sample 8,000.
    const fade = Math.min(1, at / RATE, (sound.length - at) / (3 * RATE))
    // Dividing by the loudest value puts the peak at 22,000 at most, within the 32,767 that 16
    // bits can hold; writeInt16LE throws beyond that. A piece needs at least one layer that
    // sounds, or this divides by 0.
    samples.writeInt16LE(Math.round((22_000 * fade * value) / loudest), at * 2)
  }
  return Buffer.concat([wavHeader(sound.length), samples])
}

const recordings = new Map<string, Buffer>()

/** A recording as a file; undefined for an unknown name. */
export const getRecording = (name: string) => {
  // Without hasOwn, a name that objects inherit, such as "toString", would count as a piece.
  const piece = Object.hasOwn(PIECES, name) && PIECES[name]
  if (!piece) return undefined
  // Computed at the first request and kept as long as the process runs. Later callers get the same
  // Buffer, so nobody may change it.
  const recording = recordings.get(name) ?? record(piece)
  recordings.set(name, recording)
  return recording
}
