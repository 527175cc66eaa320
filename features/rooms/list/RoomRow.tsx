/*
 * Turns a tap on a room's card into either the join dialog or direct entry, and a long press into
 * a menu of options. One state value says which dialog is open, so two can't show together. The
 * entrance hook is given the same closing function as the dialogs, so joining clears that state
 * whether it succeeds or fails.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import ImageIcon from "lucide-react-native/icons/image";
import UserRoundPlus from "lucide-react-native/icons/user-round-plus";
import { useState } from "react";
import { InviteFriendModal } from "../members/InviteFriendModal";
import { EditRoomImageModal } from "../pictures/EditRoomImageModal";
import type { ListedRoom } from "../Room";
import { OpenRoomJoinModal } from "./OpenRoomJoinModal";
import { RoomCard } from "./RoomCard";
import { useEntrance } from "./useEntrance";

interface Props {
  room: ListedRoom;
  /** Whether it is on the tab of open rooms, where the user chooses how to join. */
  isOpenTab: boolean;
}

/** A room in the list, with the dialogs that it opens. */
export function RoomRow({ room, isOpenTab }: Props) {
  const { t } = useTranslation();
  const vibrate = usePressFeedback();
  const [opened, setOpened] = useState<"entrance" | "picture" | "members">();
  const close = () => setOpened(undefined);
  const { enter, isJoining } = useEntrance(room, close);

  // On the tab of open rooms, the tap doesn't join yet: the dialog later calls enter with the
  // user's choice. Elsewhere, listener mode is off.
  const press = () => {
    vibrate();
    if (isOpenTab) setOpened("entrance");
    else enter(false);
  };
  const isOwner = room.myRole === "owner";
  const picture = { value: "picture" as const, title: t("chat.editImage"), icon: ImageIcon };
  const members = { value: "members" as const, title: t("chat.inviteFriends"), icon: UserRoundPlus };
  // An owner can choose between picture and members, an admin only members. The chosen value goes
  // straight into the state, so the values must match the names of the dialogs.
  const showOptions = async () => {
    const choices = isOwner ? [picture, members] : [members];
    setOpened(await dialog.choose({ title: room.name, message: t("chat.roomOptions"), choices }));
  };
  return (
    <>
      <RoomCard
        room={room}
        isJoining={isJoining}
        onPress={press}
        onLongPress={isOwner || room.myRole === "admin" ? showOptions : undefined}
      />
      {opened === "entrance" ? (
        <OpenRoomJoinModal roomName={room.name} isJoining={isJoining} onJoin={enter} onClose={close} />
      ) : null}
      {opened === "picture" ? (
        <EditRoomImageModal roomId={room.ID} currentImageUrl={room.imageUrl} onClose={close} />
      ) : null}
      {opened === "members" ? <InviteFriendModal roomId={room.ID} onClose={close} /> : null}
    </>
  );
}
