import { captureFocus } from "core/captureFocus";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { findSystemCalls } from "platform/systemCalls";
import type { SystemCall } from "platform/systemCalls.types";
import { callHistoryService } from "../history/callHistoryService";

export interface ShownCall extends SystemCall {
  targetId?: number;
  /** As long as it is shown, music is silent and the line stands, though the phone is in a pocket. */
  giveBack?: () => void;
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
  shown.set(call.callUUID, { ...call, giveBack: captureFocus.take() });
  findSystemCalls()?.show(call);
}

export const findShownCall = (callUUID: string): ShownCall | undefined => shown.get(callUUID);

/** For calls that the phone itself has ended. */
export function forgetShownCall(callUUID: string): boolean {
  shown.get(callUUID)?.giveBack?.();
  return shown.delete(callUUID);
}

/** For calls that ended anywhere else. */
export function endShownCall(callUUID: string): void {
  if (forgetShownCall(callUUID)) findSystemCalls()?.end(callUUID);
}

export function endShownCalls(isMeant: (callerId?: number) => boolean, isMissed = false): void {
  for (const call of [...shown.values()].filter(({ targetId }) => isMeant(targetId))) {
    if (isMissed) void rememberMissed(call);
    endShownCall(call.callUUID);
  }
}

/** For calls that had no screen of ours. One that had says more, before or after. */
export async function rememberMissed({ callUUID, targetId, callerName }: ShownCall): Promise<void> {
  const ownerId = getSession().user?.ID;
  if (!ownerId) return;
  await callHistoryService
    .addEntry(ownerId, { id: callUUID, userId: targetId, name: callerName, type: "missed", durationSec: 0 })
    .catch((error) => log.failure("Failed to keep a missed call:", error));
}
