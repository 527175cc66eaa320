import { queryClient } from "core/query/queryClient";
import { type RealtimeMessage, useWebSocket } from "core/realtime";
import { useUserId } from "core/session/UserProvider";
import { catchUpAll } from "core/talk/history";
import { useNotifications } from "features/notifications";
import { type PropsWithChildren, useEffect, useEffectEvent } from "react";
import { chatsOf } from "../assistant/chats/AssistantChats";
import { stopAllUploads } from "../media/uploads";
import { readAssistantMessage, receiveFrame } from "./liveMessages";

/** Keeps the conversations of the signed-in user up to date. Screens read them with `useChat`. */
export function ChatProvider({ children }: PropsWithChildren) {
  const userId = useUserId();
  const { addListener, addOpenListener } = useWebSocket();
  const { announce } = useNotifications();
  const notify = useEffectEvent(announce);

  useEffect(() => {
    if (userId) void chatsOf(userId).load();
    return stopAllUploads; // uploads end with the session that started them
  }, [userId]);

  useEffect(() => {
    if (!userId) return;
    const receive = (frame: RealtimeMessage) => {
      const fromAssistant = readAssistantMessage(frame);
      if (fromAssistant) chatsOf(userId).receive(fromAssistant);
      else receiveFrame(userId, frame, notify);
    };
    const stops = [
      addListener(receive),
      addOpenListener(() => {
        catchUpAll(userId);
        void queryClient.invalidateQueries({ queryKey: [userId, "conversations"] });
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [userId, addListener, addOpenListener]);

  return children;
}
