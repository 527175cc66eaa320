import { captureFocus } from "core/captureFocus";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { findSystemCalls } from "platform/systemCalls";
import type { SystemCall } from "platform/systemCalls.types";
import { callHistoryService } from "../history/callHistoryService";

export interface ShownCall extends SystemCall {
  targetId?: number;
  /** Releases the capture focus, which pauses music and keeps the app connected in the background. */
  releaseFocus?: () => void;
}

/** The call on the system's call screen. It stays there until it ends. */
let shown: ShownCall | undefined;
let isReady = false;

/** Returns whether the system's call screen can be used. Retried for each call and whenever the app is opened. */
export async function setUpSystemScreen(): Promise<boolean> {
  const system = findSystemCalls();
  if (!system || isReady) return isReady;
  try {
    await system.setUp("Selvara VoIP");
    isReady = true;
  } catch (error) {
    log.failure("[App] Setting up the system's call screen failed:", error);
  }
  return isReady;
}

/** Replaces another caller, who is added to the missed calls. The push and the offer of one call ring only once. */
export function showOnSystemScreen(call: ShownCall): void {
  const { callUUID, targetId } = call;
  if (shown?.callUUID === callUUID || (targetId && shown?.targetId === targetId)) {
    dismissPush(callUUID);
    return;
  }
  endShownCall(true);
  shown = { ...call, releaseFocus: captureFocus.take() };
  findSystemCalls()?.show(call);
}

/** Removes the call of a VoIP push, which iOS shows before our code runs, unless it is the one that we show. */
export function dismissPush(callUUID: string): void {
  if (shown?.callUUID !== callUUID) findSystemCalls()?.end(callUUID);
}

export const findShownCall = (callUUID: string): ShownCall | undefined =>
  shown?.callUUID === callUUID ? shown : undefined;

/** Called when a call opens its own screen: only a call that was answered on the system's screen stays there, too. */
export function endOtherShownCall(callUUID?: string, peerId?: number): void {
  if (shown?.callUUID !== callUUID) endShownCall(shown?.targetId !== peerId);
}

/** Does nothing if there is no call. */
export function endShownCall(isMissed = false): void {
  if (!shown) return;
  if (isMissed) void rememberMissed(shown);
  shown.releaseFocus?.();
  findSystemCalls()?.end(shown.callUUID);
  shown = undefined;
}

/** For calls without a screen of our own. Otherwise the screen adds an entry with the same id, which has precedence. */
export async function rememberMissed({ callUUID, targetId, callerName }: ShownCall): Promise<void> {
  const ownerId = getSession().user?.ID;
  if (!ownerId) return;
  await callHistoryService
    .addEntry(ownerId, { id: callUUID, userId: targetId, name: callerName, type: "missed", durationSec: 0 })
    .catch((error) => log.failure("Failed to save a missed call:", error));
}
