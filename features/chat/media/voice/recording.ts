import { record } from "core/files/record";
import { log } from "core/log";
import type { PickedFile, Recording } from "platform/files.types";
import { useSyncExternalStore } from "react";

type Send = (voice: PickedFile) => Promise<void>;

/** The one recording that runs, or is about to. */
let current: { send: Send; recording?: Recording } | undefined;
const listeners = new Set<() => void>();

function change(next: typeof current): void {
  current = next;
  for (const listener of listeners) listener();
}

/** Begins to record for whom `send` knows, whoever is open when it ends. */
export async function startVoice(send: Send): Promise<void> {
  if (current) return;
  const own = { send };
  current = own;
  try {
    const recording = await record();
    // They may have left while the phone asked them about the microphone.
    if (current === own) change({ send, recording });
    else await recording.stop();
  } catch (error) {
    if (current === own) change(undefined);
    throw error;
  }
}

/** Ends the recording and sends it. */
export async function sendVoice(): Promise<void> {
  const ended = current;
  change(undefined);
  const voice = await ended?.recording?.stop();
  if (voice) await ended?.send(voice);
}

/** Ends the recording, if one runs, and forgets it. The microphone is free again. */
export async function discardVoice(): Promise<void> {
  const ended = current;
  change(undefined);
  await ended?.recording?.stop().catch((error) => log.failure("Failed to cancel recording:", error));
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const isRecording = () => current?.recording !== undefined;

export const useIsRecording = (): boolean => useSyncExternalStore(subscribe, isRecording, isRecording);
