import { id, type Json } from "core/api/records";
import { log } from "core/log";
// biome-ignore lint/style/noRestrictedImports: a new call replaces the screen of the one that has ended
import { navigationRef, open, replaceWith } from "core/navigation/open";
import { registerForCalls } from "core/session/pushToken";
import { getSession } from "core/session/session";
import { watchAppState } from "platform/appState";
import { findSystemCalls } from "platform/systemCalls";
import { getPresentCall, isCarriedOut } from "../call/presentCall";
import { webRTCService } from "../engine/WebRTCService";
import type { CallScreenParams } from "../routes";
import { findCallUUID } from "./callUUID";
import { findCallerId, identifyCaller } from "./identifyCaller";
import {
  dismissPush,
  endShownCall,
  findShownCall,
  rememberMissed,
  type ShownCall,
  setUpSystemScreen,
  showOnSystemScreen,
} from "./systemScreen";

const reopenAfter = 1000;

/** Rings for a call announced by a push. Its offer may arrive later. */
export function showIncomingCall(push: unknown): void {
  void ring(readPush(push));
}

/** Called for a press on an earlier push. Opens its call if that still rings, else the call history. */
export function returnToCall(push: unknown): void {
  const callerId = findCallerId(readPush(push));
  if (callerId && callerId === webRTCService.peerId) showIncomingCall(push);
  else open("CallsHome");
}

const readPush = (push: unknown): Json => (typeof push === "object" && push !== null ? (push as Json) : {});

/** Called for each WebSocket frame after the engine has handled it. Rings if it is an offer. */
export function hearIncomingCall(frame: { type: string }): void {
  if (frame.type !== "offer") return;
  const { senderId, callerName, payload, roomId } = frame as unknown as Json;
  log.info(`Incoming WebRTC Call from: ${id(senderId)}`);
  const callUUID = findCallUUID({ uuid: payload?.roomId || roomId });
  if (offered.has(callUUID)) return; // repeated after a reconnect
  offered.add(callUUID);
  void ring({ senderId, callerName }, callUUID);
}

/** The ids of the calls whose offers have arrived. A push that comes later must not ring again. */
const offered = new Set<string>();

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
    // The engine has told the caller that we are busy.
    if (wasBusy || isBusy()) void rememberMissed(call);
    return dismissPush(callUUID);
  }

  const { targetId, callerName } = caller;
  // The call is open already if both users called each other.
  if (isPresent(targetId)) return dismissPush(callUUID);
  if (!isOnSystem) return openCall({ isIncoming: true, targetId, callerName, callUUID }, isWanted);
  showOnSystemScreen(call);
  const isCalled = await webRTCService.waitForOffer(targetId);
  if (!isCalled && findShownCall(callUUID)) endShownCall();
}

/**
 * The engine decides whether a call rings: not during another call, and not after its caller has hung up. It doesn't know the
 * call of a push whose offer hasn't arrived.
 */
function isLetThrough({ targetId, callUUID }: ShownCall): boolean {
  const { peerId } = webRTCService;
  return peerId === targetId || (peerId === undefined && !offered.has(callUUID));
}

const isSignedIn = () => getSession().user !== undefined;

/** The latest call. It replaces one that still waits to be opened. */
let latest: CallScreenParams | undefined;

/**
 * Opens the call screen, and retries until it is mounted: the app may still be starting, or the user may press "Back" at the
 * same moment.
 */
async function openCall(params: CallScreenParams, isWanted = isSignedIn): Promise<void> {
  latest = params;
  // The call may be open already: both a push and an offer announce it.
  while (latest === params && !isCarriedOut(params) && isWanted() && !isPresent(params.targetId)) {
    if (navigationRef.isReady()) {
      if (getPresentCall()?.isOver) replaceWith("CallScreen", params);
      else open("CallScreen", params);
    }
    await new Promise((resolve) => setTimeout(resolve, reopenAfter));
  }
}

function isPresent(personId?: number): boolean {
  const present = getPresentCall();
  return present !== undefined && !present.isOver && present.peerId === personId;
}

/** Handles answers and hang-ups on the system's call screen, if there is one. Returns an unsubscribe function. */
export function watchSystemCalls(): () => void {
  const system = findSystemCalls();
  if (!system) return () => {};
  void setUpSystemScreen();
  if (!system.watchPushes) log.warn("[App] This build receives no VoIP pushes");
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
  const answered = { autoAccept: true, presentedByCallKeep: true };
  void openCall({ isIncoming: true, callUUID, targetId, callerName, ...answered });
}

/** Declining a second caller must not end the call with the first one. */
function end(callUUID: string): void {
  const call = findShownCall(callUUID);
  if (call) endShownCall();
  const isOurs = call ? call.targetId === webRTCService.peerId : callUUID === getPresentCall()?.callUUID;
  if (isOurs) webRTCService.sendHangup();
}
