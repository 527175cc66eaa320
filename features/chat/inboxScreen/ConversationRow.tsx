import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { navigateToDirectChat } from "core/people/directChat";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { SwipeRow } from "core/ui/SwipeRow";
import { CardName, Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet } from "react-native";
import type { Conversation } from "../inbox/Conversation";
import { hasMessages } from "../inbox/conversationList";
import { getConversationName } from "../inbox/findConversations";
import { ConversationSummary } from "./ConversationSummary";
import { PreferenceButtons, preferenceButtonsWidth } from "./PreferenceButtons";
import { RequestButtons } from "./RequestButtons";

interface Props {
  conversation: Conversation;
  /** Shows the actions for a friendship. */
  offersRequests: boolean;
  /** Horizontal padding of the list. */
  inset: number;
}

export function ConversationRow(props: Props) {
  const { conversation } = props;
  // The server's inbox, which has the names, doesn't list new friendships without messages.
  const isUnlisted = !conversation.peerUser && !hasMessages(conversation);
  return isUnlisted ? <UnlistedRow {...props} /> : <Row {...props} />;
}

function UnlistedRow({ conversation, ...props }: Props) {
  const { data: peerUser } = useRead(personQuery(useUserId(), conversation.peerUserId));
  return <Row {...props} conversation={peerUser ? { ...conversation, peerUser } : conversation} />;
}

function Row({ conversation, offersRequests, inset }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { peerUser, peerUserId } = conversation;
  const fallbackLabel = t("contacts.userFallback");
  const name = getConversationName(conversation, fallbackLabel);
  const openChat = () =>
    navigateToDirectChat(peerUser ?? { ID: peerUserId, spiritualName: name, karmicName: name }, {
      fallbackLabel,
    });
  return (
    <CardName value={name}>
      <SwipeRow
        buttons={<PreferenceButtons conversation={conversation} />}
        buttonsWidth={preferenceButtonsWidth}
        inset={inset}
        style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
      >
        <Touchable onPress={openChat} style={styles.summary}>
          <ConversationSummary conversation={conversation} name={name} />
        </Touchable>
        {offersRequests ? <RequestButtons conversation={conversation} /> : null}
      </SwipeRow>
    </CardName>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, borderWidth: StyleSheet.hairlineWidth, overflow: "hidden" },
  summary: { flexGrow: 1, flexDirection: "row", alignItems: "center", gap: 12, padding: 12 },
});
