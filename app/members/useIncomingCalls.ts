import { log } from "core/log";
import { loadScreen } from "core/navigation/screens";
import { setIncomingCallPushHandler } from "features/notifications";
import { useWebSocket } from "features/realtime";
import { loadCode } from "platform/lazyCode";
import { useEffect } from "react";
import { routes } from "../routes";

type Calls = typeof import("features/calls");

/** While somebody is signed in, calls ring: from pushes, from the socket, and on the phone's own call screen. */
export function useIncomingCalls(isLoggedIn: boolean): void {
  const { addListener } = useWebSocket();
  useEffect(() => {
    if (!isLoggedIn) return;
    let isWatching = true;
    let stopWatching = () => {};
    void withCalls((calls) => {
      if (isWatching) stopWatching = calls.watchSystemCalls();
      // A phone rings at once. If the code can't be loaded now, the screen itself tries again.
      loadScreen(routes.CallScreen).catch(() => {});
    });
    setIncomingCallPushHandler(
      (push, isListed) =>
        void withCalls((calls) => (isListed ? calls.returnToCall(push) : calls.showIncomingCall(push))),
    );
    const stopListening = addListener((frame) => {
      if (frame.type === "offer" || frame.type === "hangup")
        void withCalls((calls) => calls.hearIncomingCall(frame));
    });
    return () => {
      isWatching = false;
      stopWatching();
      stopListening();
      setIncomingCallPushHandler();
    };
  }, [isLoggedIn, addListener]);
}

/** Their code isn't needed before the log-in. */
async function withCalls(work: (calls: Calls) => void): Promise<void> {
  try {
    work(await loadCode(() => import("features/calls")));
  } catch (error) {
    log.failure("[App] Incoming calls failed:", error);
  }
}
