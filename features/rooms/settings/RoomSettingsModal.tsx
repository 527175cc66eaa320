import { useTranslation } from "core/language/useTranslation";
import { Sheet } from "core/ui/Sheet";
import type { RoomId } from "../roomService";

interface Props {
  roomId: RoomId;
  roomName?: string;
  /** The chat then reads the room again. */
  onClose: () => void;
}

/** Mount it only while it is open. */
export function RoomSettingsModal({ roomName = "", onClose }: Props) {
  const { t } = useTranslation();
  return (
    <Sheet title={`${roomName} - ${t("common.settings")}`} onClose={onClose}>
      {null}
    </Sheet>
  );
}
