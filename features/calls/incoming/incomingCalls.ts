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
import type { CallScreenParams } from "../routes";
import { findCallUUID } from "./callUUID";
import { findCallerId, identifyCaller } from "./identifyCaller";
import {
  endShownCall,
  endShownCalls,
  findShownCall,
  forgetShownCall,
  rememberMissed,
  type ShownCall,
  setUpSystemScreen,
  showOnSystemScreen,
} from "./systemScreen";

/** Rings for a call that a push announces. Its offer may still be on the way. */
export function showIncomingCall(push: unknown): void {
  void ring(readPush(push));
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
  if (frame.type !== "offer") return;
  const { senderId, callerName, payload, roomId } = frame as unknown as Json;
  log.info(`Incoming WebRTC Call from: ${id(senderId)}`);
  const callUUID = findCallUUID({ uuid: payload?.roomId || roomId });
  heard.add(callUUID);
  void ring({ senderId, callerName }, callUUID);
}

/** The calls whose offers have come: a push that is late rings for nobody. */
const heard = new Set<string>();

async function ring(notice: Json, callUUID = findCallUUID(notice)): Promise<void> {
  const userId = getSession().user?.ID;
  if (!userId) return;
  const callerId = findCallerId(notice);
  const isBusy = () => webRTCService.isInCall && webRTCService.peerId !== callerId;
  const wasBusy = isBusy();
  const caller = await identifyCaller(notice, userId);
  const isOnSystem = await setUpSystemScreen();
  const call = { ...caller, callUUID };
  const isWanted = () => getSession().user?.ID === userId && isLetThrough(call);
  if (!isWanted()) {
    // The engine has told the caller.
    if (wasBusy || isBusy()) void rememberMissed(call);
    // A push that can wake an iPhone has brought the call onto its screen already.
    return findSystemCalls()?.end(callUUID);
  }

  const { targetId, callerName } = caller;
  // Two people who call each other at once have their call already.
  if (isPresent(targetId)) return;
  if (!isOnSystem) return openCall({ isIncoming: true, targetId, callerName, callUUID }, isWanted);
  // The newer call takes the place of one that rings.
  endShownCalls((shownId) => shownId !== targetId, true);
  showOnSystemScreen(call);
  if (!(await webRTCService.waitForOffer(targetId))) endShownCall(callUUID);
}

/**
 * The engine decides who gets through: nobody during a call, and nobody who has hung up meanwhile. Only a push can come
 * before its offer, and then the engine holds nobody yet.
 */
function isLetThrough({ targetId, callUUID }: ShownCall): boolean {
  const { peerId } = webRTCService;
  return peerId === targetId || (peerId === undefined && !heard.has(callUUID));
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
