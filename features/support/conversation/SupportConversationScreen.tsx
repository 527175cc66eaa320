/*
 * Shows a ticket's messages with a header above and a composer below. Conversation loads the data
 * through useConversation and hands the same refetch to the composer, so a sent message appears
 * after a reload and isn't inserted locally. An unusable id and a ticket the server reports as
 * gone both lead to NotFound.
 */
import { isGone } from "core/api/failure";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import type { SupportTicket } from "core/support/supportRecords";
import { TalkList } from "core/talk/TalkList";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { TicketStatus } from "../TicketStatus";
import { Composer } from "./Composer";
import { MessageBubble } from "./MessageBubble";
import { useConversation } from "./useConversation";

interface Props {
  conversationId: number;
}

/** A ticket with its messages, and a composer. */
export default function SupportConversationScreen({ conversationId }: Props) {
  // The check is outside Conversation, so its hooks never start a request for 0, a negative number
  // or NaN.
  return conversationId > 0 ? <Conversation conversationId={conversationId} /> : <NotFound />;
}

function NotFound() {
  const { t } = useTranslation();
  return (
    <Screen title={t("support.title")}>
      <Empty title={t("support.conversation.notFound")} />
    </Screen>
  );
}

function Conversation({ conversationId }: Props) {
  const { colors } = useTheme();
  const query = useConversation(conversationId);
  // Only applies while nothing has been loaded. If a later reload fails this way, the messages
  // already shown stay on the screen.
  if (!query.data && isGone(query.error)) return <NotFound />;
  // Adds the id and createdAt for the list, and keeps the other fields because MessageBubble and
  // the callbacks below read them. The numeric ID 7 becomes "7", and a missing sending time is
  // replaced by the time of creation.
  const messages = (query.data?.messages ?? []).map((message) => ({
    ...message,
    id: String(message.ID),
    createdAt: message.sentAt || message.CreatedAt,
  }));
  // The composer is in the footer, so it is there even while the messages load. The kind of an
  // item joins direction and content, for example "outbound image", which keeps differently built
  // bubbles apart. The query returns the whole conversation at once, so there is nothing older to
  // load. The sentId is that of the last outbound message, or undefined if there is none.
  return (
    <Screen
      header={<TicketHeader id={conversationId} ticket={query.data?.ticket} />}
      footer={<Composer ticketId={conversationId} onSent={query.refetch} />}
    >
      {query.data ? (
        <TalkList
          messages={messages}
          renderMessage={(message) => <MessageBubble message={message} />}
          kindOf={({ direction, mediaUrl }) => `${direction} ${mediaUrl ? "image" : "text"}`}
          sayOf={({ direction, text }) => direction === "inbound" && text}
          sentId={messages.findLast(({ direction }) => direction === "outbound")?.id}
          hasOlder={false}
          loadOlder={async () => undefined}
          dayColors={{ text: colors.textSecondary, rule: colors.border }}
          footer={<View style={styles.end} />}
        />
      ) : (
        <ReadState query={query} />
      )}
    </Screen>
  );
}

function TicketHeader({ id, ticket }: { id: number; ticket?: SupportTicket }) {
  const { t } = useTranslation();
  const { numericDayAndTime } = useFormat();
  // Used until the ticket has loaded, and for a ticket with an empty subject. In the same way, the
  // title falls back to the id, for example "#12".
  const subject = ticket?.subject || t("support.ticket.defaultSubject");
  return (
    <Header
      title={ticket?.ticketNumber || `#${id}`}
      name={subject}
      detail={subject}
      actions={
        ticket ? (
          <View style={styles.state}>
            <TicketStatus status={ticket.status} />
            <Text kind="caption" tone="secondary">
              {numericDayAndTime(ticket.lastMessageAt || ticket.UpdatedAt)}
            </Text>
          </View>
        ) : undefined
      }
    />
  );
}

const styles = StyleSheet.create({
  end: { height: 12 },
  state: { alignItems: "flex-end", paddingRight: 10 },
});
