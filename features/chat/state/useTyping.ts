import { id } from "core/api/records";
import { useWebSocket } from "core/realtime";
import { useEffect, useEffectEvent, useState } from "react";
import type { Pair } from "./directMessages";

/** Whether somebody is typing to the signed-in person. `lastId` names their last message: with the next one they are done. */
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
      // They may have lost their line while typing.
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
