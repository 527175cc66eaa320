import { usePresentUserId } from "core/session/UserProvider";
import { createContext, type PropsWithChildren, useContext, useEffect } from "react";
import { connect, type Realtime, realtime } from "./realtime";

export const WebSocketContext = createContext<Realtime | null>(null);

/** Keeps a WebSocket connection open while a user is signed in. */
export function WebSocketProvider({ children }: PropsWithChildren) {
  const userId = usePresentUserId();
  useEffect(() => (userId ? connect(userId) : undefined), [userId]);
  return <WebSocketContext value={realtime}>{children}</WebSocketContext>;
}

/** Returns the same object for the lifetime of the app. */
export function useWebSocket(): Realtime {
  const value = useContext(WebSocketContext);
  if (!value) throw new Error("useWebSocket must be used within a WebSocketProvider");
  return value;
}
