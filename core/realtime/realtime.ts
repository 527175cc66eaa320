import { list, text } from "core/api/records";
import { captureFocus } from "core/captureFocus";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import { watchLostRequests } from "core/network/networkHealth";
import { queryClient } from "core/query/queryClient";
import { logout } from "core/session/session";
import { refreshAuthTokens } from "core/session/tokens";
import { isAppInBackground, watchAppState } from "platform/appState";
import { watchArrival } from "platform/reachability";
import { Platform } from "react-native";
import type { RealtimeMessage } from "./RealtimeMessage";
import { WebSocketService } from "./WebSocketService";

export interface Realtime {
  /** Fires for every frame, and stays subscribed when the user changes. Returns an unsubscribe function. */
  addListener: (listener: (message: RealtimeMessage) => void) => () => void;
  /** Fires each time the connection opens. Frames sent while it was closed are lost: refetch the data. */
  addOpenListener: (listener: () => void) => () => void;
  sendTypingIndicator: (recipientId: number, isTyping: boolean) => void;
}

/** The call engine. Unlike other listeners it also needs the connection itself. */
export interface CallEngine {
  readonly isInCall: boolean;
  setWebSocketService(service: WebSocketService): void;
  handleSignalingMessage(message: RealtimeMessage): void | Promise<void>;
  /** Called for each new connection. Repeats messages that may have been lost. */
  catchUp(): void;
  sendHangup(): void;
}

const callFrame = /^(room_)?(offer|answer|candidate|hangup)$/;

/** After that time in the background the connection may be dead without a close event. */
const longAbsence = 30_000;
/** A connection that received something so recently is kept when a request fails. */
const trustedFor = 25_000;
/** How long the connection stays open after a call, to send the hang-up. */
const closeAfterCall = 3000;

const failure = "[WebSocketContext] A listener failed:";
const listeners = createListeners<[RealtimeMessage]>(failure);
const openListeners = createListeners(failure);
let service: WebSocketService | undefined;
let callEngine: CallEngine | undefined;
let loadCallEngine: (() => Promise<CallEngine>) | undefined;

export const realtime: Realtime = {
  addListener: listeners.add,
  addOpenListener: openListeners.add,
  sendTypingIndicator: (recipientId, isTyping) => service?.sendTypingIndicator(recipientId, isTyping),
};

/** Registers a function that loads the call engine. Called with the first connection, as its code isn't needed before. */
export function registerCallEngine(load: () => Promise<CallEngine>): void {
  loadCallEngine = load;
}

/** Opens the connection for a user who signed in. Returns a function that closes it. */
export function connect(userId: number): () => void {
  const handleMessage = (message: RealtimeMessage) => {
    receive(message);
    if (message.type === "changed")
      void queryClient.invalidateQueries({ queryKey: [userId, ...list(message.key, text)] });
  };
  const handleOpen = () => {
    openListeners.emit();
    void withCallEngine((engine) => engine.catchUp());
    // Queries that failed while the connection was down.
    void queryClient.refetchQueries({ type: "active", predicate: ({ state }) => state.status === "error" });
  };
  let leftAt: number | undefined;
  let isInBackground = isAppInBackground();
  // The server sends no pushes to a device with an open connection, so a phone closes it in the background.
  const isResting = () => isInBackground && Platform.OS !== "web" && !captureFocus.isTaken();
  const mine = new WebSocketService(userId, handleMessage, recoverSignIn, handleOpen, () => !isResting());
  service = mine;
  void mine.connect();
  void withCallEngine((engine) => engine.setWebSocketService(mine));
  const restInBackground = () => {
    if (isResting()) mine.rest();
  };
  const stops = [
    captureFocus.watch(() => {
      if (isResting()) setTimeout(restInBackground, closeAfterCall);
      else void mine.connect();
    }),
    watchArrival(() => void mine.renew()),
    watchLostRequests((lostAt) => void (mine.isOpen ? mine.renew(lostAt - trustedFor) : mine.connect())),
    watchAppState((state) => {
      isInBackground = state === "background";
      if (state !== "active") {
        leftAt ??= Date.now();
        restInBackground();
      } else {
        const absence = Date.now() - (leftAt ?? Date.now());
        leftAt = undefined;
        void (absence > longAbsence ? mine.renew() : mine.connect());
      }
    }),
  ];
  return () => {
    for (const stop of stops) stop();
    if (service === mine) service = undefined;
    if (!callEngine?.isInCall) return mine.disconnect();
    // Otherwise the peer would wait until the connection counts as lost.
    callEngine.sendHangup();
    setTimeout(() => mine.disconnect()); // after the hang-up was sent
  };
}

/** The call engine comes first, as listeners ask it about the call. */
function receive(message: RealtimeMessage): void {
  if (callFrame.test(message.type)) void withCallEngine((engine) => engine.handleSignalingMessage(message));
  listeners.emit(message);
}

/** Runs synchronously once the engine is loaded. */
async function withCallEngine(work: (engine: CallEngine) => void | Promise<void>): Promise<void> {
  try {
    callEngine ??= await loadCallEngine?.();
    if (callEngine) await work(callEngine);
  } catch (error) {
    log.failure("[WebSocketContext] The call engine failed:", error);
  }
}

/** Signs the user out if the token can't be refreshed. Returns whether it was. */
async function recoverSignIn(): Promise<boolean> {
  if (await refreshAuthTokens()) {
    log.info("[WebSocketContext] WS auth recovered via refresh");
    return true;
  }
  log.warn("[WebSocketContext] Auth refresh failed, logging out...");
  await logout();
  return false;
}
