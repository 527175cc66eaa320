import { record } from "core/files/record";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { log } from "core/log";
import type { PickedFile, Recording } from "platform/files.types";

/** For whom somebody speaks. */
interface Listener {
  send: (voice: PickedFile) => Promise<void>;
  /** Takes what was said until something came between. */
  keep: (voice: PickedFile) => void;
}

/** The one recording that runs, or is about to. */
const current = createLiveValue<{ listener: Listener; recording?: Recording }>();

export const useIsRecording = (): boolean => useLiveValue(current, (voice) => voice?.recording !== undefined);

/** Begins to record for this listener, whoever is open when it ends. */
export async function startVoice(listener: Listener): Promise<void> {
  if (current.get()) return;
  const own = { listener };
  current.set(own);
  try {
    const recording = await record();
    // They may have left while the phone asked them about the microphone.
    if (current.get() === own) current.set({ listener, recording });
    else await recording.stop();
  } catch (error) {
    if (current.get() === own) current.set(undefined);
    throw error;
  }
}

/** Ends the recording and sends it. */
export const sendVoice = () => endVoice(({ send }, voice) => send(voice));

/** Ends the recording and lets it wait. */
export const keepVoice = () => endVoice(({ keep }, voice) => keep(voice)).catch(noteFailure);

/** Ends the recording and forgets it. */
export const discardVoice = () => endVoice(() => {}).catch(noteFailure);

/** The microphone is free again. */
async function endVoice(use: (listener: Listener, voice: PickedFile) => unknown): Promise<void> {
  const ended = current.get();
  current.set(undefined);
  const voice = await ended?.recording?.stop();
  if (ended && voice) await use(ended.listener, voice);
}

const noteFailure = (error: unknown) => log.failure("Failed to cancel recording:", error);
