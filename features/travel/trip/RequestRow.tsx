/*
 * Shows one person's request to join a trip, with their picture, name and message, and hands the
 * decision to its parent. The request itself holds just a user id, so the person is read
 * separately, on behalf of the signed-in user. Tapping the person opens their profile. The two
 * buttons call `onApprove` and `onReject`, and the row keeps no state about the outcome.
 */
import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { resolveUserDisplayName } from "core/people/displayNames";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import X from "lucide-react-native/icons/x";
import { StyleSheet, View } from "react-native";
import type { YatraParticipant } from "../yatraRecords";
import { joinMessage } from "./joinMessage";

interface Props {
  /**
   * A message equal to `joinMessage` is shown translated, so the comparison needs the exact text.
   * Other messages appear as they were written, and an empty one as "...".
   */
  request: YatraParticipant;
  /**
   * Blocks both buttons together, so one decision can't be followed by the opposite one while the
   * parent has this set. The profile stays reachable.
   */
  disabled: boolean;
  onApprove: () => void;
  onReject: () => void;
}

/** A request to join, with buttons to approve and reject. */
export function RequestRow({ request: { userId, message }, disabled, onApprove, onReject }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const { data: person } = useRead(personQuery(useUserId(), userId));
  // Until the person is read, or if no name can be made from the record, the row shows a text with
  // the user id. The labels of both buttons use the same name.
  const name = resolveUserDisplayName(person) || t("travel.trip.manage.user", { id: userId });
  return (
    <View style={[styles.row, { borderColor: colors.border }]}>
      <Touchable onPress={() => open("ContactProfile", { userId })} style={styles.person}>
        <Avatar name={name} url={person?.avatarUrl} size={40} />
        <View style={styles.words}>
          <Text kind="strong" lines={1}>
            {name}
          </Text>
          <Text kind="label" tone="secondary">
            {message === joinMessage ? t("travel.trip.joinMessage") : message || "..."}
          </Text>
        </View>
      </Touchable>
      <IconButton
        icon={Check}
        label={t("travel.trip.manage.approve", { name })}
        color={inks.success}
        filled
        disabled={disabled}
        onPress={onApprove}
      />
      <IconButton
        icon={X}
        label={t("travel.trip.manage.reject", { name })}
        color={inks.danger}
        filled
        disabled={disabled}
        onPress={onReject}
      />
    </View>
  );
}

/**
 * The line above each row comes from its top border, so a list of rows needs no separators of its
 * own.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  person: { flex: 1, flexDirection: "row", alignItems: "center", gap: 10 },
  words: { flex: 1 },
});
