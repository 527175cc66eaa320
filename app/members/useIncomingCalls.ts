import { log } from "core/log";
import { loadScreen } from "core/navigation/screens";
import { useWebSocket } from "core/realtime";
import { setIncomingCallPushHandler } from "features/notifications";
import { loadCode } from "platform/lazyCode";
import { useEffect } from "react";
import { Platform } from "react-native";
import { routes } from "../routes";

type Calls = typeof import("features/calls");

/** Handles incoming calls while the user is signed in: from pushes, the WebSocket, and the phone's own call screen. */
export function useIncomingCalls(isLoggedIn: boolean, hasStarted: boolean): void {
  const { addListener } = useWebSocket();
  // On phones at once: the call may have been accepted on the native call screen. Browsers render the first screen
  // before.
  const isReady = isLoggedIn && (hasStarted || Platform.OS !== "web");
  useEffect(() => {
    if (!isReady) return;
    let isWatching = true;
    let stopWatching = () => {};
    void withCalls((calls) => {
      if (isWatching) stopWatching = calls.watchSystemCalls();
      // Preloaded, because a call has to ring at once. If this fails, the screen itself tries again.
      loadScreen(routes.CallScreen).catch(() => {});
    });
    return () => {
      isWatching = false;
      stopWatching();
    };
  }, [isReady]);

  useEffect(() => {
    if (!isLoggedIn) return;
    setIncomingCallPushHandler(
      (push, isListed) =>
        void withCalls((calls) => (isListed ? calls.returnToCall(push) : calls.showIncomingCall(push))),
    );
    const stopListening = addListener((frame) => {
      if (frame.type === "offer" || frame.type === "hangup")
        void withCalls((calls) => calls.hearIncomingCall(frame));
    });
    return () => {
      stopListening();
      setIncomingCallPushHandler();
    };
  }, [isLoggedIn, addListener]);
}

/** Loads the code for calls, which isn't needed before the log-in. */
async function withCalls(work: (calls: Calls) => void): Promise<void> {
  try {
    work(await loadCode(() => import("features/calls")));
  } catch (error) {
    log.failure("[App] Incoming calls failed:", error);
  }
}
