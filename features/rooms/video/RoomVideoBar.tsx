import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import type { RoomId } from "../roomService";

interface Props {
  roomId: RoomId;
  /** The person leaves the call. */
  onClose: () => void;
  /** They came to listen, without voice and video. */
  blockedByListener?: boolean;
}

/** Mounted while the call is open: it connects when it comes and disconnects when it goes. */
export function RoomVideoBar({ onClose }: Props) {
  const { t } = useTranslation();
  return <Button title={t("common.close")} onPress={onClose} />;
}
