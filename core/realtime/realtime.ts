import { list, text } from "core/api/records";
import { captureFocus } from "core/captureFocus";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import { watchLostRequests } from "core/network/networkHealth";
import { queryClient } from "core/query/queryClient";
import { logout } from "core/session/session";
import { refreshAuthTokens } from "core/session/tokens";
import { watchAppState } from "platform/appState";
import { watchArrival } from "platform/reachability";
import { Platform } from "react-native";
import type { RealtimeMessage } from "./RealtimeMessage";
import { WebSocketService } from "./WebSocketService";

export interface Realtime {
  /** Hears every frame that arrives, whoever is signed in. Returns an unsubscribe function. */
  addListener: (listener: (message: RealtimeMessage) => void) => () => void;
  /** Told each time the line stands. What was sent while it was down never comes by it: ask the server. */
  addOpenListener: (listener: () => void) => () => void;
  sendTypingIndicator: (recipientId: number, isTyping: boolean) => void;
}

/** The part of calls that needs the connection itself, not only its messages. */
export interface CallEngine {
  readonly isInCall: boolean;
  setWebSocketService(service: WebSocketService): void;
  handleSignalingMessage(message: RealtimeMessage): void | Promise<void>;
  /** Sends what is left unsaid since the last connection. */
  catchUp(): void;
  sendHangup(): void;
}

const callFrame = /^(room_)?(offer|answer|candidate|hangup)$/;

/** Phones cut the lines of an app that is out of sight for longer, and don't tell it. */
const longAbsence = 30_000;
/** A request may fail for reasons of its own, so a line that has given a sign of life shortly before is believed. */
const trust = 25_000;
/** How long the last words of a call have to go out. */
const farewell = 3000;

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

/** The engine is loaded with the first connection: its code isn't needed before the log-in. */
export function registerCallEngine(load: () => Promise<CallEngine>): void {
  loadCallEngine = load;
}

/** Opens the line for a person who signed in. Returns a function that closes it. */
export function connect(userId: number): () => void {
  const hear = (message: RealtimeMessage) => {
    receive(message);
    if (message.type === "changed")
      void queryClient.invalidateQueries({ queryKey: [userId, ...list(message.key, text)] });
  };
  const hearOpen = () => {
    openListeners.tell();
    void withCallEngine((engine) => engine.catchUp());
    // What couldn't be read again while the line was down doesn't stay old until the next time.
    void queryClient.refetchQueries({ type: "active", predicate: ({ state }) => state.status === "error" });
  };
  let leftAt: number | undefined;
  let isPutAway = false;
  // As long as the line stands, the server sends no pushes here, though the phone soon stops listening.
  const isResting = () => isPutAway && Platform.OS !== "web" && !captureFocus.isTaken();
  const mine = new WebSocketService(userId, hear, recoverSignIn, hearOpen, () => !isResting());
  service = mine;
  void mine.connect();
  void withCallEngine((engine) => engine.setWebSocketService(mine));
  const restIfPutAway = () => {
    if (isResting()) mine.rest();
  };
  const stops = [
    captureFocus.watch(() => {
      if (isResting()) setTimeout(restIfPutAway, farewell);
      else void mine.connect();
    }),
    watchArrival(() => void mine.renew()),
    watchLostRequests((lostAt) => void (mine.isOpen ? mine.renew(lostAt - trust) : mine.connect())),
    watchAppState((state) => {
      isPutAway = state === "background";
      if (state !== "active") {
        leftAt ??= Date.now();
        restIfPutAway();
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
    // Or the other would wait for somebody who has signed out.
    callEngine.sendHangup();
    setTimeout(() => mine.disconnect()); // it goes out first
  };
}

/** The call engine first: whoever shows that it rings finds the call there. */
function receive(message: RealtimeMessage): void {
  if (callFrame.test(message.type)) void withCallEngine((engine) => engine.handleSignalingMessage(message));
  listeners.tell(message);
}

/** Once the engine is loaded, messages reach it at once. */
async function withCallEngine(work: (engine: CallEngine) => void | Promise<void>): Promise<void> {
  try {
    callEngine ??= await loadCallEngine?.();
    if (callEngine) await work(callEngine);
  } catch (error) {
    log.failure("[WebSocketContext] The call engine failed:", error);
  }
}

/** After a refused refresh the tokens are gone, and only a new sign-in helps. */
async function recoverSignIn(): Promise<boolean> {
  if (await refreshAuthTokens()) {
    log.info("[WebSocketContext] WS auth recovered via refresh");
    return true;
  }
  log.warn("[WebSocketContext] Auth refresh failed, logging out...");
  await logout();
  return false;
}
