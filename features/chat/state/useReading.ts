import { useIsFocused } from "@react-navigation/native";
import { useUserId } from "core/session/UserProvider";
import { useWebSocket } from "features/realtime";
import { useEffect } from "react";
import { startReading } from "./reading";

/** For the screen that shows the conversation with a person: while it has focus, what arrives there is read. */
export function useReading(peerId?: number): void {
  const userId = useUserId();
  const isFocused = useIsFocused();
  const { addOpenListener } = useWebSocket();
  useEffect(() => {
    if (isFocused && userId && peerId) return startReading({ userId, peerId }, addOpenListener);
  }, [isFocused, userId, peerId, addOpenListener]);
}
