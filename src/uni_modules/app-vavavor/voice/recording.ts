import { ref } from 'vue'
import { onHide, onShow, onUnload } from '@/platform/pages'
import { openRecorder, type Recorder } from '@/platform/recorder'
import { createRecognizer, type Recognizer } from './recognizer'
import { SpeechFailure } from './speechLine'

const NO_MICROPHONE = '无法使用麦克风，请允许使用后再试，也可以在上方输入文字'
const NO_SERVICE = '暂时无法识别语音，请稍后再试'
const PATIENCE = 8000

/** Speech into text, as long as the page is on screen. */
export function recording() {
  const state = ref<'init' | 'ing' | 'end'>('init')
  const resultText = ref('')
  const trouble = ref('')
  /** None while the microphone is refused. */
  let rec: Promise<Recorder | undefined> | undefined
  /** Of the last recording, which may still wait for its final text. */
  let asr: Recognizer | undefined

  /** Nobody who only types has to hear about a refusal. */
  const openMicrophone = () => openRecorder((samples, rate) => asr!.hear(samples, rate)).catch(() => undefined)

  async function startRecord() {
    state.value = 'ing'
    trouble.value = ''
    let heard = resultText.value
    const isLast = () => asr === recognizer
    const recognizer = createRecognizer({
      text(text) {
        // What the user has corrected meanwhile stays.
        if (isLast() && resultText.value === heard) resultText.value = heard = text
      },
      failed(failure) {
        if (isLast()) trouble.value = failure instanceof SpeechFailure ? failure.message : NO_SERVICE
      },
    })
    asr = recognizer
    const isGoing = () => isLast() && state.value === 'ing'

    const refuse = () => isGoing() && (trouble.value = NO_MICROPHONE)
    const timer = setTimeout(refuse, PATIENCE)
    // A microphone that was refused may have been allowed since.
    rec = rec!.then((recorder) => recorder ?? openMicrophone())
    const recorder = await rec
    clearTimeout(timer)
    if (!isGoing()) return
    if (!recorder) {
      refuse()
      return void (state.value = 'end')
    }
    trouble.value = ''
    await recognizer.start()
    if (isGoing()) await recorder.start()
  }

  function stopRecord() {
    state.value = 'end'
    asr!.stop()
    void rec!.then((recorder) => recorder?.stop())
  }

  function leave() {
    if (state.value === 'ing') stopRecord()
    void rec?.then((recorder) => recorder?.close())
    rec = undefined
  }

  onShow(() => (rec = openMicrophone()))
  onHide(leave)
  onUnload(leave)

  return { state, resultText, trouble, startRecord, stopRecord }
}
