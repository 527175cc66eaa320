import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Badge } from "core/ui/Badge";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Archive from "lucide-react-native/icons/archive";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Pin from "lucide-react-native/icons/pin";
import VolumeX from "lucide-react-native/icons/volume-x";
import { StyleSheet, View } from "react-native";
import type { Conversation } from "../inbox/Conversation";

interface Props {
  conversation: Conversation;
  name: string;
}

/** Person, last message and status of a conversation. */
export function ConversationSummary({ conversation, name }: Props) {
  const { t } = useTranslation();
  const { time } = useFormat();
  const { colors, inks, role } = useTheme();
  const { lastMessage, lastMessageAt, lastMessageSeen, unreadCount, peerUser } = conversation;
  const isOwn = conversation.lastMessageSenderId === useUserId();
  const ticks = lastMessageSeen ? "✓✓" : "✓";
  const words = lastMessage || t("chat.inbox.emptyBody");
  return (
    <>
      <Avatar
        name={name}
        url={peerUser?.avatarUrl}
        initials={[...name][0]?.toUpperCase() ?? "U"}
        ground={role.accent}
        size={54}
        square
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text kind="strong" lines={1} style={styles.name}>
            {name}
          </Text>
          <View style={styles.line}>
            {isOwn ? (
              <View aria-hidden>
                <Text kind="caption" style={{ color: lastMessageSeen ? inks.accent : inks.secondary }}>
                  {ticks}
                </Text>
              </View>
            ) : null}
            <Text kind="caption" tone="secondary">
              {time(lastMessageAt)}
            </Text>
          </View>
        </View>
        <View style={styles.line}>
          <View style={styles.about}>
            <Text
              kind={unreadCount > 0 ? "label" : "caption"}
              tone={unreadCount > 0 ? "primary" : "secondary"}
              lines={2}
              style={unreadCount > 0 && styles.unread}
            >
              {isOwn ? `${ticks} ${t("chat.inbox.you")}: ${words}` : words}
            </Text>
            <Marks conversation={conversation} />
          </View>
          {unreadCount > 0 ? (
            <LabelledIcon name={t("chat.inbox.unreadMessages", { count: unreadCount })} style={styles.count}>
              <Badge count={unreadCount} />
            </LabelledIcon>
          ) : null}
        </View>
      </View>
      <MessageCircle size={18} color={colors.textSecondary} />
    </>
  );
}

const requestMarks = {
  incoming_request: "chat.inbox.incomingRequestBadge",
  outgoing_request: "chat.inbox.outgoingRequestBadge",
  none: "chat.inbox.requestBadge",
} as const;

function Marks({ conversation }: { conversation: Conversation }) {
  const { t } = useTranslation();
  const { pinned, muted, archived, relationshipStatus = "friend" } = conversation;
  const isStranger = relationshipStatus !== "friend";
  if (!pinned && !muted && !archived && !isStranger) return null;
  return (
    <View style={styles.marks}>
      {pinned ? <Mark icon={Pin} title={t("chat.inbox.pinnedBadge")} isStrong /> : null}
      {muted ? <Mark icon={VolumeX} title={t("chat.inbox.mutedBadge")} /> : null}
      {archived ? <Mark icon={Archive} title={t("chat.inbox.archivedBadge")} /> : null}
      {isStranger ? <Mark title={t(requestMarks[relationshipStatus])} /> : null}
    </View>
  );
}

function Mark({ icon: Icon, title, isStrong }: { icon?: LucideIcon; title: string; isStrong?: boolean }) {
  const { colors, inks, brand } = useTheme();
  const ink = isStrong ? inks.accent : inks.secondary;
  return (
    <View style={[styles.mark, { backgroundColor: isStrong ? colors.accentSoft : brand.colors.divider }]}>
      {Icon ? <Icon size={12} color={ink} /> : null}
      <Text kind="caption" lines={1} style={[styles.markTitle, { color: ink }]}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  // The time wraps below if a large font size leaves the name too little room.
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 6 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 110, minWidth: 0 },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  about: { flex: 1 },
  count: { alignSelf: "flex-end" },
  unread: { fontWeight: "700" },
  marks: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6, paddingTop: 4 },
  mark: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
  },
  markTitle: { flexShrink: 1, fontSize: 12, lineHeight: 16 },
});
