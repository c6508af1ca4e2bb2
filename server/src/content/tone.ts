const RATE = 8000
const HEADER = 44
/** In for four seconds, out for six: the pace that calms. */
const BREATH = 10
const BREATH_IN = 4
/** Open fifths and octaves, one for each breath in turn. */
const CHORDS = [
  [110, 165, 220],
  [98, 147, 196],
  [131, 196, 262],
  [110, 165, 247],
]

const wavHeader = (samples: number) => {
  const header = Buffer.alloc(HEADER)
  header.write("RIFF", 0)
  header.writeUInt32LE(HEADER - 8 + samples, 4)
  header.write("WAVEfmt ", 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20) // uncompressed
  header.writeUInt16LE(1, 22) // one channel
  header.writeUInt32LE(RATE, 24)
  header.writeUInt32LE(RATE, 28)
  header.writeUInt16LE(1, 32)
  header.writeUInt16LE(8, 34) // bits a sample
  header.write("data", 36)
  header.writeUInt32LE(samples, 40)
  return header
}

/** Soft chords that swell while one breathes in and fade while one breathes out. */
export const breathingTone = (seconds: number): Buffer => {
  const samples = Math.round(seconds * RATE)
  const sound = Buffer.alloc(samples)
  for (let sample = 0; sample < samples; sample++) {
    const time = sample / RATE
    const moment = time % BREATH
    const chord = CHORDS[Math.floor(time / BREATH) % CHORDS.length] ?? []
    const breath =
      moment < BREATH_IN ? moment / BREATH_IN : (BREATH - moment) / (BREATH - BREATH_IN)
    const wave = chord.reduce((sum, pitch) => sum + Math.sin(2 * Math.PI * pitch * time), 0)
    sound[sample] = 128 + Math.round(100 * Math.sin((breath * Math.PI) / 2) ** 2 * (wave / 3))
  }
  return Buffer.concat([wavHeader(samples), sound])
}
