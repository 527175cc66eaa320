/*
 * Chooses between joining first and going straight in, behind one enter function. Both paths end
 * in goIn, which closes the caller's dialog before it navigates; a failed join closes it too, then
 * shows the error.
 */
import { open } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useAction } from "core/query/useAction";
import { showFailure } from "core/ui/showFailure";
import type { ListedRoom } from "../Room";
import { roomService } from "../roomService";

/** Joins a room if necessary, and opens it. `onEnd` is called in either case. */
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
      // Handed on to goIn, so the choice made before the request survives it.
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
  // Without an ID, goIn only calls onEnd.
  return { enter: ID && canJoin ? joining.run : goIn, isJoining: joining.isRunning };
}
