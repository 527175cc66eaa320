import { log } from "core/log";
import { findSystemCalls } from "platform/systemCalls";
import type { SystemCall } from "platform/systemCalls.types";

interface ShownCall extends SystemCall {
  targetId?: number;
}

/** What the phone's own call screen shows, under the ids by which it speaks of them. */
const shown = new Map<string, ShownCall>();
let isReady = false;

/** Tried again with every call, and whenever the app is opened, until the phone agrees. */
export async function setUpSystemScreen(): Promise<boolean> {
  const system = findSystemCalls();
  if (!system || isReady) return isReady;
  try {
    await system.setUp("Selvara VoIP");
    isReady = true;
  } catch (error) {
    log.failure("[App] The phone's call screen can't be set up:", error);
  }
  return isReady;
}

/** A push and an offer of the same call ring once. */
export function showOnSystemScreen(call: ShownCall): void {
  const isKnown = [...shown.values()].some(({ targetId }) => targetId && targetId === call.targetId);
  if (isKnown || shown.has(call.callUUID)) return;
  shown.set(call.callUUID, call);
  findSystemCalls()?.show(call);
}

export const findShownCall = (callUUID: string): ShownCall | undefined => shown.get(callUUID);

/** For calls that the phone itself has ended. */
export const forgetShownCall = (callUUID: string): boolean => shown.delete(callUUID);

/** For calls that ended anywhere else. */
export function endShownCall(callUUID = ""): void {
  if (shown.delete(callUUID)) findSystemCalls()?.end(callUUID);
}

/** Gives those that it has ended. */
export function endShownCalls(isMeant: (callerId?: number) => boolean): ShownCall[] {
  const calls = [...shown.values()].filter(({ targetId }) => isMeant(targetId));
  for (const { callUUID } of calls) endShownCall(callUUID);
  return calls;
}
