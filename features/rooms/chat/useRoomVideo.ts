import { createListeners } from "core/listeners";
import { useRead } from "core/query/useRead";
import { useWebSocket } from "core/realtime";
import { useUserId } from "core/session/UserProvider";
import { channelService } from "features/channels";
import { useEffect, useState } from "react";
import type { RoomChatParams } from "../routes";
import { roomCallService } from "../video/roomCallService";

/** Emitted when the user joins a call, to leave the call of another open room. */
const callJoined = createListeners();

/** Whether the room has calls, and whether the user is in one. */
export function useRoomVideo(params: RoomChatParams) {
  const { roomId, listenerMode, autoStartCall, liveChannelId, liveId } = params;
  const userId = useUserId();
  const [state, setState] = useState<"not yet" | "open" | "closed">("not yet");
  const { data: isAvailable = false } = useRead({
    queryKey: [userId, "roomVideo", Number(roomId)],
    queryFn: async () => (await roomCallService.getRoomSfuConfig(roomId)).enabled,
    refetchOnMount: "always",
  });

  // `autoStartCall` joins the call once. After leaving it, the user isn't drawn back in.
  if (state === "not yet" && autoStartCall && !listenerMode && isAvailable) setState("open");

  const { addListener } = useWebSocket();
  useEffect(
    () =>
      addListener(({ type, roomId: room, isRemoved }) => {
        if (type === "room_changed" && isRemoved && Number(room) === Number(roomId)) setState("closed");
      }),
    [addListener, roomId],
  );

  const isOpen = state === "open";
  useEffect(() => {
    if (!isOpen) return;
    callJoined.emit();
    return callJoined.add(() => setState("closed"));
  }, [isOpen]);
  useEffect(() => {
    if (!isOpen || !liveChannelId || !liveId) return;
    // Leaves the live of the channel with the call, however the call was closed. A failure there doesn't matter here.
    return () => void channelService.leaveChannelLive(liveChannelId, liveId).catch(() => {});
  }, [isOpen, liveChannelId, liveId]);
  return { isAvailable, isOpen, open: () => setState("open"), close: () => setState("closed") };
}
