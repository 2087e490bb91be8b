import worklet from './recorderWorklet.js?url&no-inline'

export type Recorder = Awaited<ReturnType<typeof openRecorder>>

/** Asks for the microphone and holds it until it is closed; the samples come while it records. */
export async function openRecorder(report: (samples: Int16Array, rate: number) => void) {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true })
  const context = new AudioContext()
  const close = () => {
    microphone.getTracks().forEach((track) => track.stop())
    return context.close()
  }
  try {
    await context.audioWorklet.addModule(worklet)
  } catch (error) {
    await close()
    throw error
  }
  const node = new AudioWorkletNode(context, 'recorder', { channelCount: 1, channelCountMode: 'explicit' })
  node.port.onmessage = ({ data }: MessageEvent<Int16Array>) => report(data, context.sampleRate)
  const source = context.createMediaStreamSource(microphone)
  // It plays nothing, but some browsers run only what leads to the loudspeaker.
  source.connect(node).connect(context.destination)
  await context.suspend()
  // Browsers clear away the parts that nobody holds while it rests, and then it hears nothing more.
  return { start: () => context.resume(), stop: () => context.suspend(), close, parts: [source, node] }
}
