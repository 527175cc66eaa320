/*
 * Opens the chat room that belongs to a trip, under a translated name built from the trip's title,
 * and marks it as a trip's chat.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { Yatra } from "../yatraRecords";

/** Returns a function that opens the trip's chat room. */
export function useGroupChat({ chatRoomId, title }: Yatra): () => void {
  const { t } = useTranslation();
  return () =>
    open("RoomChat", {
      roomId: chatRoomId,
      roomName: t("travel.trip.chatName", { title }),
      isYatraChat: true,
      showSupportPrompt: false,
    });
}
