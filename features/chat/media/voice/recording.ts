import { record } from "core/files/record";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { log } from "core/log";
import type { PickedFile, Recording } from "platform/files.types";

/** Handlers of the conversation that a recording belongs to. */
interface VoiceHandlers {
  send: (voice: PickedFile) => Promise<void>;
  /** Called with a recording that was interrupted. */
  keep: (voice: PickedFile) => void;
}

/** The running recording, or the one that is about to start. */
const current = createLiveValue<{ handlers: VoiceHandlers; recording?: Recording }>();

export const useIsRecording = (): boolean => useLiveValue(current, (voice) => voice?.recording !== undefined);

/** Starts a recording for a conversation, which gets it even if another one is open at the end. */
export async function startVoice(handlers: VoiceHandlers): Promise<void> {
  if (current.get()) return;
  const own = { handlers };
  current.set(own);
  try {
    const recording = await record();
    // The user may have left during the permission dialog.
    if (current.get() === own) current.set({ handlers, recording });
    else await recording.stop();
  } catch (error) {
    if (current.get() === own) current.set(undefined);
    throw error;
  }
}

/** Ends the recording and sends it. */
export const sendVoice = () => endVoice(({ send }, voice) => send(voice));

/** Ends the recording and keeps it unsent. */
export const keepVoice = () => endVoice(({ keep }, voice) => keep(voice)).catch(noteFailure);

/** Ends the recording and discards it. */
export const discardVoice = () => endVoice(() => {}).catch(noteFailure);

/** Frees the microphone and passes the recording on. */
async function endVoice(use: (handlers: VoiceHandlers, voice: PickedFile) => unknown): Promise<void> {
  const ended = current.get();
  current.set(undefined);
  const voice = await ended?.recording?.stop();
  if (ended && voice) await use(ended.handlers, voice);
}

const noteFailure = (error: unknown) => log.failure("Failed to cancel recording:", error);
