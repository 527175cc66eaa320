import { open } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useAction } from "core/query/useAction";
import { showFailure } from "core/ui/showFailure";
import type { ListedRoom } from "../Room";
import { roomService } from "../roomService";

/** The way into a room, which some have to join first. `onEnd` is called whether they got in or not. */
export function useEntrance({ ID, name, canJoin }: ListedRoom, onEnd: () => void) {
  const ifSeen = useIfSeen();
  const goIn = (listenerMode: boolean) => {
    onEnd();
    const room = { roomId: ID, roomName: name, listenerMode, showSupportPrompt: true };
    if (ID) ifSeen(() => open("RoomChat", room));
  };
  const joining = useAction(
    async (listenerMode: boolean) => {
      await roomService.joinRoom(ID);
      return listenerMode;
    },
    {
      whileOpen: true,
      onSuccess: goIn,
      onFailure(error) {
        onEnd();
        showFailure(error, "chat.rooms.joinFailed");
      },
    },
  );
  return { enter: ID && canJoin ? joining.run : goIn, isJoining: joining.isRunning };
}
