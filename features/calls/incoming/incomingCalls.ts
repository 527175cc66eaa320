import { id, type Json } from "core/api/records";
import { log } from "core/log";
// biome-ignore lint/style/noRestrictedImports: a new call takes the place of the one that has just ended, whoever began it
import { navigationRef, open, replaceWith } from "core/navigation/open";
import { registerForCalls } from "core/session/pushToken";
import { getSession } from "core/session/session";
import { watchAppState } from "platform/appState";
import { findSystemCalls } from "platform/systemCalls";
import { getPresentCall } from "../call/presentCall";
import { webRTCService } from "../engine/WebRTCService";
import { callHistoryService } from "../history/callHistoryService";
import type { CallScreenParams } from "../routes";
import { findCallUUID } from "./callUUID";
import { findCallerId, identifyCaller } from "./identifyCaller";
import {
  endShownCalls,
  findShownCall,
  forgetShownCall,
  setUpSystemScreen,
  showOnSystemScreen,
} from "./systemScreen";

/** Rings for a call that a push announces. Its offer may still be on the way. */
export function showIncomingCall(push: unknown): void {
  void ring(readPush(push), false);
}

/** From an earlier push back to its call, if that still rings. An old one leads to the call history. */
export function returnToCall(push: unknown): void {
  const callerId = findCallerId(readPush(push));
  if (callerId && callerId === webRTCService.peerId) showIncomingCall(push);
  else open("CallsHome");
}

const readPush = (push: unknown): Json => (typeof push === "object" && push !== null ? (push as Json) : {});

/** Rings for a call that arrives over the socket. Takes every frame, after the engine has seen it. */
export function hearIncomingCall(frame: { type: string }): void {
  const { senderId, callerName, payload, roomId } = frame as unknown as Json;
  const callerId = id(senderId);
  if (frame.type === "hangup") endShownCalls((shownId) => shownId === callerId);
  if (frame.type !== "offer") return;
  log.info(`Incoming WebRTC Call from: ${callerId}`);
  const notice = { senderId, callerName, uuid: payload?.roomId || roomId };
  if (webRTCService.isInCall && webRTCService.peerId !== callerId) void rememberMissed(notice);
  else void ring(notice, true);
}

/** The engine has told the caller. */
async function rememberMissed(notice: Json): Promise<void> {
  const userId = getSession().user?.ID;
  if (!userId) return;
  const { targetId, callerName = "" } = await identifyCaller(notice, userId);
  await callHistoryService
    .addEntry(userId, {
      id: findCallUUID(notice),
      userId: targetId,
      name: callerName,
      type: "missed",
      durationSec: 0,
    })
    .catch((error) => log.failure("Failed to keep a missed call:", error));
}

async function ring(notice: Json, isOffer: boolean): Promise<void> {
  const userId = getSession().user?.ID;
  if (!userId) return;
  const caller = await identifyCaller(notice, userId);
  const isOnSystem = await setUpSystemScreen();
  const isWanted = () => getSession().user?.ID === userId && isLetThrough(caller.targetId, isOffer);
  const callUUID = findCallUUID(notice);
  // A push that can wake an iPhone has brought the call onto its screen already.
  if (!isWanted()) return findSystemCalls()?.end(callUUID);

  const { targetId, callerName } = caller;
  // Two people who call each other at once have their call already.
  if (isPresent(targetId)) return;
  if (isOnSystem) {
    // The newer call takes the place of one that rings. Where that has a screen of ours, it remembers by itself.
    for (const call of endShownCalls((shownId) => shownId !== targetId))
      void rememberMissed(call as unknown as Json);
    return showOnSystemScreen({ ...caller, callUUID });
  }
  openCall({ isIncoming: true, targetId, callerName, callUUID }, isWanted);
}

/**
 * The engine decides who gets through: nobody during a call, and nobody who has hung up meanwhile. Only a push can come
 * before its offer, and then the engine holds nobody yet.
 */
function isLetThrough(callerId: number | undefined, isOffer: boolean): boolean {
  const { peerId } = webRTCService;
  return peerId === callerId || (peerId === undefined && !isOffer);
}

let stopWaiting = () => {};

/** While the app starts and has no screens yet, the latest call waits for them. */
function openCall(params: CallScreenParams, isWanted = () => true): void {
  stopWaiting();
  if (!navigationRef.isReady()) {
    stopWaiting = navigationRef.addListener("ready", () => {
      if (isWanted()) openCall(params);
    });
    return;
  }
  // A push and an offer tell of the same call.
  if (isPresent(params.targetId)) return;
  if (getPresentCall()?.isOver) replaceWith("CallScreen", params);
  else open("CallScreen", params);
}

function isPresent(personId?: number): boolean {
  const present = getPresentCall();
  return present !== undefined && !present.isOver && present.peerId === personId;
}

/** Follows what people do on the phone's own call screen, where there is one. */
export function watchSystemCalls(): () => void {
  const system = findSystemCalls();
  if (!system) return () => {};
  void setUpSystemScreen();
  if (!system.watchPushes) log.warn("[App] This build gets no VoIP pushes");
  const stops = [
    watchAppState((state) => {
      if (state === "active") void setUpSystemScreen();
    }),
    system.watch(answer, end),
    system.watchPushes?.(showIncomingCall, registerForCalls),
  ];
  return () => {
    for (const stop of stops) stop?.();
  };
}

function answer(callUUID: string): void {
  const { targetId, callerName } = findShownCall(callUUID) ?? {};
  openCall({
    isIncoming: true,
    callUUID,
    autoAccept: true,
    presentedByCallKeep: true,
    targetId,
    callerName,
  });
}

/** Who declines a second caller goes on talking with the first. */
function end(callUUID: string): void {
  const call = findShownCall(callUUID);
  forgetShownCall(callUUID);
  const isOurs = call ? call.targetId === webRTCService.peerId : callUUID === getPresentCall()?.callUUID;
  if (isOurs) webRTCService.sendHangup();
}
