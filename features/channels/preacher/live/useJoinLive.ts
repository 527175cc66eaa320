import { open } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import type { Channel, ChannelLiveSession } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";

/**
 * Opens the room of a running broadcast: `join.run(channel, live)`. Use one per screen, not per row, so that a user
 * can't join two rooms at once. Show it to users who may watch; the server rejects the others.
 */
export function useJoinLive() {
  const { user } = useUser();
  const ifSeen = useIfSeen();
  const join = async (
    { ID, title }: Pick<Channel, "ID" | "title">,
    { id }: Pick<ChannelLiveSession, "id">,
  ) => {
    const name = user?.spiritualName || user?.karmicName || "";
    const roomId = await channelService.joinChannelLive(ID, id, name);
    return { roomId, roomName: `${title || "Live"} · Live`, liveChannelId: ID, liveId: id };
  };
  return useAction(join, {
    // The broadcast may have ended meanwhile.
    invalidates: [channelsKeys.all(user?.ID)],
    onSuccess: (room) =>
      ifSeen(() => open("RoomChat", { ...room, autoStartCall: true, showSupportPrompt: false })),
    onFailure: (error) => showFailure(error, "portal.sadhuSangaHub.alerts.joinLiveFailed"),
  });
}
