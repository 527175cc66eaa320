/*
 * Passes socket frames on to the message state, and notes when the connection opens so that gaps
 * can be filled.
 */
import type { Contact } from "core/directory/contact";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { type RealtimeMessage, useWebSocket } from "features/realtime";
import { useEffect, useEffectEvent } from "react";
import { noteBreak } from "./directMessages";
import { readAssistantMessage, receiveFrame } from "./liveMessages";

/** Follows the socket for as long as somebody is signed in. */
export function useLiveMessages(
  userId: number | undefined,
  peer: Contact | undefined,
  showFromAssistant: (item: DisplayMessage) => void,
): void {
  const { addListener, addOpenListener } = useWebSocket();

  // Sees the latest `peer` and callback without being a dependency of the effect, so changing
  // conversations doesn't interrupt the subscription. Messages from the assistant are shown only
  // while no person is open.
  const receive = useEffectEvent((frame: RealtimeMessage) => {
    if (!userId) return;
    const fromAssistant = readAssistantMessage(frame);
    if (!fromAssistant) receiveFrame(userId, frame, peer);
    else if (!peer) showFromAssistant(fromAssistant);
  });

  useEffect(() => {
    if (!userId) return;
    const stops = [addListener(receive), addOpenListener(() => noteBreak(userId))];
    return () => {
      for (const stop of stops) stop();
    };
  }, [userId, addListener, addOpenListener]);
}
