/*
 * Draws one support ticket as a pressable card: number, status, origin and unread count on the
 * first line, then the subject, a preview of the last message and a time. Gaps in the record are
 * filled here with fallbacks, such as the default subject or `UpdatedAt`. Pressing opens the
 * conversation by the ticket's `ID`, not by the number shown.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { SupportTicket } from "core/support/supportRecords";
import { Badge } from "core/ui/Badge";
import { Card } from "core/ui/Card";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Text } from "core/ui/Text";
import { useLargeFont } from "core/ui/useLargeFont";
import { StyleSheet, View } from "react-native";
import { nameOrigin } from "../origins";
import { TicketStatus } from "../TicketStatus";

export function TicketCard({ ticket }: { ticket: SupportTicket }) {
  const { t } = useTranslation();
  const { numericDayAndTime } = useFormat();
  const { ID, ticketNumber, status, channel, lastMessagePreview, lastMessageAt, unreadCount, UpdatedAt } =
    ticket;
  const subject = ticket.subject || t("support.ticket.defaultSubject");
  // `||` also replaces an empty string, so a ticket with ID 17 and no number is shown as "#17".
  const number = ticketNumber || `#${ID}`;
  const isLarge = useLargeFont();
  return (
    <Card onPress={() => open("SupportConversation", { conversationId: ID })}>
      <View style={styles.line}>
        <Text kind="label">{number}</Text>
        <TicketStatus status={status} />
        <Text kind="caption" tone="secondary" lines={1} style={[styles.channel, isLarge && styles.below]}>
          {nameOrigin(channel || "in_app", t).toLowerCase()}
        </Text>
        {unreadCount > 0 ? (
          <LabelledIcon name={t("chat.inbox.unreadMessages", { count: unreadCount })}>
            <Badge count={unreadCount} />
          </LabelledIcon>
        ) : null}
      </View>
      <Text kind="strong" lines={1}>
        {subject}
      </Text>
      <Text tone="secondary" lines={2}>
        {lastMessagePreview || t("support.inbox.noText")}
      </Text>
      <Text kind="caption" tone="secondary">
        {numericDayAndTime(lastMessageAt || UpdatedAt)}
      </Text>
    </Card>
  );
}

/**
 * With a large font, `below` replaces the zero basis that `flex: 1` implies. At 80% of the width
 * the origin no longer fits beside the number and wraps onto its own line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 10 },
  channel: { flex: 1 },
  below: { flexBasis: "80%" },
});
