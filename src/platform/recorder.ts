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
  // It plays nothing, but some browsers run only what leads to the loudspeaker.
  context.createMediaStreamSource(microphone).connect(node).connect(context.destination)
  await context.suspend()
  return { start: () => context.resume(), stop: () => context.suspend(), close }
}
