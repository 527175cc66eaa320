/*
 * Offers a row that opens the trip's chat, and draws nothing for a trip without a chat room. While
 * the trip is blocked the row stays visible but disabled.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import MessagesSquare from "lucide-react-native/icons/messages-square";
import type { Yatra } from "../yatraRecords";
import { isBlocked } from "./rights";
import { useGroupChat } from "./useGroupChat";

/** Link to the trip's chat room, for participants. */
export function GroupChatCard({ yatra }: { yatra: Yatra }) {
  const { t } = useTranslation();
  // Called before the early return, because hooks must run on every render.
  const openChat = useGroupChat(yatra);
  if (!yatra.chatRoomId) return null;
  return (
    <Card>
      <Row
        icon={MessagesSquare}
        title={t("travel.trip.groupChat")}
        detail={t("travel.trip.groupChatHint")}
        onPress={openChat}
        disabled={isBlocked(yatra)}
      />
    </Card>
  );
}
