import { transcribe } from '@/core/speech/transcribe';
import { microphone, type Recording } from '@/platform/microphone';

const TURN_MS = 4000;
/** After so many turns in silence the recording ends: the member may have put the phone away. */
const SILENT_TURNS = 5;
/** A service that has failed so often in a row won't answer the next time. */
const FAILED_TURNS = 3;

/** Why the agent listens no more. */
export type Deafness = 'refused' | 'failed';

interface ListenerOptions {
  /** Whether another turn follows. */
  shouldLoopRecording: () => boolean;
  isQuiet: () => boolean;
  /** Until nobody else speaks. */
  quiet: () => Promise<void>;
  onListening: (isListening: boolean) => void;
  onHeard: (sentence: string) => void;
  /** Nothing was said after the agent's last words. */
  onSilence: () => void;
  /** A sentence was lost; the next one may not be. */
  onMissed: () => void;
  onEnd: (reason: Deafness) => void;
}

/** Records the advertiser turn after turn, and has each turn written down. */
export function createListener(options: ListenerOptions) {
  const { shouldLoopRecording, isQuiet, quiet, onListening, onHeard, onSilence, onMissed, onEnd } = options;
  let isActive = false;
  let isCutOff = false;
  /** The first turn asks for the microphone at once, whoever speaks. */
  let isAllowed = false;
  let silentTurns = 0;
  let failedTurns = 0;
  let running: Recording | null = null;

  function end(reason: Deafness) {
    isActive = false;
    isAllowed = false;
    silentTurns = 0;
    failedTurns = 0;
    onEnd(reason);
  }

  function startNext() {
    isActive = false;
    if (shouldLoopRecording()) void startRecording();
  }

  /** Until the microphone is open, or can't be opened. */
  async function startRecording(): Promise<void> {
    if (isActive) return;
    isActive = true;
    if (isAllowed) await quiet();
    isCutOff = false;
    if (!shouldLoopRecording()) return startNext();
    try {
      if (!microphone.record) throw new Error('no recorder');
      running = await microphone.record();
      isAllowed = true;
    } catch (error) {
      console.log('startRecording error', error);
      return end(error instanceof Error && error.name === 'NotAllowedError' ? 'refused' : 'failed');
    }
    const isWanted = shouldLoopRecording() && !isCutOff && isQuiet();
    onListening(isWanted);
    if (!isWanted) interrupt();
    void stopRecordingAndSend(running);
  }

  async function stopRecordingAndSend(recording: Recording): Promise<void> {
    const timer = setTimeout(recording.stop, TURN_MS);
    const sound = await recording.sound.catch(() => null);
    clearTimeout(timer);
    running = null;
    onListening(false);
    if (isCutOff || !shouldLoopRecording()) return startNext();
    const transcript = sound && sound.size > 0 ? await transcribe(sound, 'voice', 'file') : null;
    if (!shouldLoopRecording()) return startNext();
    if (!transcript) return end('failed');
    if ('failure' in transcript) {
      failedTurns += 1;
      if (failedTurns === FAILED_TURNS) return end('failed');
      onMissed();
      return startNext();
    }
    failedTurns = 0;
    if (transcript.text) {
      silentTurns = 0;
      onHeard(transcript.text);
    } else {
      silentTurns += 1;
      if (silentTurns === SILENT_TURNS) return end('failed');
      if (silentTurns === 1) onSilence();
    }
    startNext();
  }

  /** Drops what is being recorded. The next turn begins when it is quiet again. */
  function interrupt(): void {
    isCutOff = true;
    running?.stop();
  }

  return { startRecording, interrupt };
}
