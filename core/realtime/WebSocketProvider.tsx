import { usePresentUserId } from "core/session/UserProvider";
import { createContext, type PropsWithChildren, useContext, useEffect } from "react";
import { connect, type Realtime, realtime } from "./realtime";

export const WebSocketContext = createContext<Realtime | null>(null);

/** Keeps the line to the server open for whoever is signed in. */
export function WebSocketProvider({ children }: PropsWithChildren) {
  const userId = usePresentUserId();
  useEffect(() => (userId ? connect(userId) : undefined), [userId]);
  return <WebSocketContext value={realtime}>{children}</WebSocketContext>;
}

/** What arrives live, and what goes out by the same way. The value never changes. */
export function useWebSocket(): Realtime {
  const value = useContext(WebSocketContext);
  if (!value) throw new Error("useWebSocket must be used within a WebSocketProvider");
  return value;
}
