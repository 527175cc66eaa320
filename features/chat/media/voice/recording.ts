import { record } from "core/files/record";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { log } from "core/log";
import type { PickedFile, Recording } from "platform/files.types";

type Send = (voice: PickedFile) => Promise<void>;

/** The one recording that runs, or is about to. */
const current = createLiveValue<{ send: Send; recording?: Recording }>();

/** Begins to record for whom `send` knows, whoever is open when it ends. */
export async function startVoice(send: Send): Promise<void> {
  if (current.get()) return;
  const own = { send };
  current.set(own);
  try {
    const recording = await record();
    // They may have left while the phone asked them about the microphone.
    if (current.get() === own) current.set({ send, recording });
    else await recording.stop();
  } catch (error) {
    if (current.get() === own) current.set(undefined);
    throw error;
  }
}

/** Ends the recording and sends it. */
export async function sendVoice(): Promise<void> {
  const ended = current.get();
  current.set(undefined);
  const voice = await ended?.recording?.stop();
  if (voice) await ended?.send(voice);
}

/** Ends the recording, if one runs, and forgets it. The microphone is free again. */
export async function discardVoice(): Promise<void> {
  const ended = current.get();
  current.set(undefined);
  await ended?.recording?.stop().catch((error) => log.failure("Failed to cancel recording:", error));
}

export const useIsRecording = (): boolean => useLiveValue(current, (voice) => voice?.recording !== undefined);
