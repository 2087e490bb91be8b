const BATCH = 1024

/** Gathers the microphone's sound in batches of 16-bit samples. */
class Recorder extends AudioWorkletProcessor {
  batch = new Int16Array(BATCH)
  length = 0

  process([[sound = []]]) {
    for (const sample of sound) {
      this.batch[this.length++] = Math.max(-1, Math.min(1, sample)) * 32767
      if (this.length < BATCH) continue
      this.port.postMessage(this.batch)
      this.length = 0
    }
    return true
  }
}

registerProcessor('recorder', Recorder)
