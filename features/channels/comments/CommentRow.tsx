/*
 * Shows one comment as the writer's picture beside a line with name and age, and the text below.
 * It keeps no state: the age is worked out from the time that useNow gives.
 */
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { ChannelComment } from "../channelRecords";

export function CommentRow({ comment: { userId, user, body, CreatedAt } }: { comment: ChannelComment }) {
  const { t } = useTranslation();
  const format = useFormat();
  const now = useNow();
  // The comment's own userId is spread last, so it wins over any ID in the user record, and the
  // translated label serves as the fallback.
  const name = resolveUserDisplayName({ ...user, ID: userId }, { fallbackLabel: t("contacts.userFallback") });
  return (
    <View style={styles.row}>
      <Avatar name={name} url={user.avatarUrl} size={36} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text kind="label" lines={1} style={styles.name}>
            {name}
          </Text>
          <Text kind="caption" tone="secondary">
            {format.timeAgo(CreatedAt, now)}
          </Text>
        </View>
        <Text>{body}</Text>
      </View>
    </View>
  );
}

/**
 * The name may shrink to one line, which leaves room for the age beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12, paddingHorizontal: 20, paddingVertical: 9 },
  texts: { flex: 1, gap: 1 },
  head: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  name: { flexShrink: 1, fontWeight: "700" },
});
