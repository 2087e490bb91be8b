/*
 * Plays the server side of speech recognition over one WebSocket. Text messages carry commands
 * that start or stop a task, and binary ones carry 16-bit samples, of which every loud chunk
 * uncovers more of a given sentence. The counters live in the closure of `listen`, so each
 * connection has its own.
 */
import { randomUUID } from 'node:crypto'
import type { WebSocket } from 'ws'

const SECOND = 16000
const LONGEST = 60 * SECOND
/** Quieter samples are the noise of a room. */
const LOUD = 300
const CHARACTERS_A_SECOND = 4

interface Command {
  header: { name: string; task_id: string }
}

/** Follows one speech, which is understood bit by bit while somebody speaks; silence has no text. */
export function listen(socket: WebSocket, isWelcome: boolean, sentence: () => string) {
  let task = ''
  let heard = 0
  let spoken = 0

  function tell(name: string, more?: { result: string }, status = 20000000, status_text = 'Gateway:SUCCESS') {
    const header = { namespace: 'SpeechRecognizer', name, status, status_text, task_id: task, message_id: randomUUID() }
    socket.send(JSON.stringify({ header, payload: more }))
  }

  function refuse(status: number, reason: string) {
    tell('TaskFailed', undefined, status, reason)
    socket.close()
  }

  function hear(sound: Buffer) {
    const samples = sound.length / 2
    heard += samples
    // Sound that comes before a start command finds `task` still empty and is refused too.
    if (!task || heard > LONGEST) return refuse(40000000, task ? 'Speech too long' : 'Not started')
    const isLoud = Array.from({ length: samples }, (_, place) => sound.readInt16LE(2 * place)).some(
      (sample) => Math.abs(sample) > LOUD,
    )
    if (!isLoud) return
    spoken += samples
    // Half a second of loud sound is 8000 samples, and 8000 / 16000 * 4 uncovers two characters.
    tell('RecognitionResultChanged', {
      result: sentence().slice(0, Math.ceil((spoken / SECOND) * CHARACTERS_A_SECOND)),
    })
  }

  function obey({ header: { name, task_id } }: Command) {
    if (name === 'StartRecognition') {
      task = task_id
      if (isWelcome) tell('RecognitionStarted')
      else refuse(40000001, 'The token has expired')
    }
    if (name === 'StopRecognition') tell('RecognitionCompleted', { result: spoken ? sentence() : '' })
  }

  socket.on('message', (data: Buffer, isSound) => {
    try {
      if (isSound) hear(data)
      else obey(JSON.parse(String(data)) as Command)
    } catch {
      // Broken JSON and a command without a header end here, with no TaskFailed sent.
      socket.close()
    }
  })
  socket.on('error', () => socket.terminate())
}
