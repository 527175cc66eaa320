import { useTranslation } from "core/language/useTranslation";
import { Sheet } from "core/ui/Sheet";
import type { RoomId } from "../roomService";

interface Props {
  roomId: RoomId;
  onClose: () => void;
}

/** Who belongs to a room, and whom one could invite. Mount it only while it is open. */
export function InviteFriendModal({ onClose }: Props) {
  const { t } = useTranslation();
  return (
    <Sheet title={t("chat.inviteFriends")} onClose={onClose}>
      {null}
    </Sheet>
  );
}
