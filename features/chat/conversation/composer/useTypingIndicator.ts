import { useWebSocket } from "core/realtime";
import { useEffect, useState } from "react";

/** Sends typing indicators to a person. Call the returned function with each change of the text. */
export function useTypingIndicator(peerId?: number): (text: string) => void {
  const { sendTypingIndicator } = useWebSocket();
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());

  const forget = () => {
    for (const timer of timers) clearTimeout(timer);
    timers.clear();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: cancels the timers when another chat opens
  useEffect(() => forget, [peerId]);

  return (text) => {
    if (!peerId) return;
    forget();
    if (!text.trim()) return sendTypingIndicator(peerId, false);
    timers.add(setTimeout(sendTypingIndicator, 120, peerId, true));
    timers.add(setTimeout(sendTypingIndicator, 1600, peerId, false));
  };
}
