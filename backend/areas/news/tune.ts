/**
 * Computes a looping melody sample by sample, without any sound file on disk.
 */
const rate = 8000
const notes = [523, 587, 659, 784, 880, 784, 659, 587]
const seconds = 75

/** A sound file (WAV, 8 bits, one channel) that plays a quiet tune. */
export function tune() {
  // 44 bytes of header and 8000 × 75 = 600000 samples, filled with 128, which is silence in
  // unsigned 8-bit sound.
  const file = Buffer.alloc(44 + rate * seconds, 128)
  file.write('RIFF')
  // RIFF counts the bytes after this field, hence 8 less than the file.
  file.writeUInt32LE(file.length - 8, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(rate, 24)
  file.writeUInt32LE(rate, 28)
  file.writeUInt16LE(1, 32)
  file.writeUInt16LE(8, 34)
  file.write('data', 36)
  file.writeUInt32LE(rate * seconds, 40)
  for (let sample = 0; sample < rate * seconds; sample++) {
    const time = sample / rate
    const note = notes[Math.floor(time * 2) % notes.length]
    // Each half-second note fades from 1 to about 0.02; at most 40 around 128 stays well within a
    // byte.
    const fading = Math.exp(-4 * ((time * 2) % 1))
    file[44 + sample] = 128 + 40 * fading * Math.sin(2 * Math.PI * note * time)
  }
  return file
}
