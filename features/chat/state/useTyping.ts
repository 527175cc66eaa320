import { id } from "core/api/records";
import { useWebSocket } from "features/realtime";
import { useEffect, useState } from "react";
import type { Pair } from "./directMessages";

/** Whether somebody is typing to the signed-in person. */
export function useTyping({ userId, peerId }: Partial<Pair>): boolean {
  const { addListener } = useWebSocket();
  const [typing, setTyping] = useState<number>();

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = addListener(({ type, senderId, recipientId, isTyping }) => {
      if (type !== "typing" || id(senderId) !== peerId || id(recipientId) !== userId) return;
      clearTimeout(timer);
      setTyping(isTyping ? peerId : undefined);
      // They may have lost their line while typing.
      if (isTyping) timer = setTimeout(() => setTyping(undefined), 3000);
    });
    return () => {
      stopListening();
      clearTimeout(timer);
      setTyping(undefined);
    };
  }, [userId, peerId, addListener]);

  return typing !== undefined && typing === peerId;
}
