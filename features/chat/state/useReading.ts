import { useIsFocused } from "@react-navigation/native";
import { useUserId } from "core/session/UserProvider";
import { useFollowed } from "core/talk/useTalk";
import { useEffect } from "react";
import { historyWith } from "./directMessages";
import { markReadSoon, startReading } from "./reading";

/** For the screen of a conversation with a person: marks what arrives there as read while the screen has focus. */
export function useReading(peerId?: number): void {
  const userId = useUserId();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && userId && peerId) return startReading({ userId, peerId });
  }, [isFocused, userId, peerId]);
  useFollowed(historyWith({ userId, peerId }), isFocused, () => {
    if (userId && peerId) markReadSoon({ userId, peerId });
  });
}
