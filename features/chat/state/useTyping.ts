import { id } from "core/api/records";
import { useWebSocket } from "core/realtime";
import { useEffect, useEffectEvent, useState } from "react";
import type { Pair } from "./directMessages";

/** Whether the other person is typing. `lastId` is the id of their last message: a new one ends the typing. */
export function useTyping({ userId, peerId }: Partial<Pair>, lastId = ""): boolean {
  const { addListener } = useWebSocket();
  const [typingSince, setTypingSince] = useState<string>();
  const change = useEffectEvent((isTyping: boolean) => setTypingSince(isTyping ? lastId : undefined));

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = addListener(({ type, senderId, recipientId, isTyping }) => {
      if (type !== "typing" || id(senderId) !== peerId || id(recipientId) !== userId) return;
      clearTimeout(timer);
      change(isTyping === true);
      // They may have lost their connection while typing.
      if (isTyping) timer = setTimeout(() => setTypingSince(undefined), 3000);
    });
    return () => {
      stopListening();
      clearTimeout(timer);
      setTypingSince(undefined);
    };
  }, [userId, peerId, addListener]);

  return typingSince === lastId;
}
