/*
 * Shows one friend request: the sender's avatar, name, place and time, with the buttons that
 * answer it. The avatar opens the sender's profile.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { AnswerButtons } from "./AnswerButtons";
import type { FriendRequest } from "./friendRequestService";
import { useAnswer } from "./useAnswer";

export function RequestRow({ request }: { request: FriendRequest }) {
  const { t } = useTranslation();
  const { dayMonthAndTime } = useFormat();
  const { colors, brand } = useTheme();
  // Called in the row and not in the buttons, because the avatar needs the state as well: it can't
  // be pressed while an answer is running.
  const answer = useAnswer(request);
  const { senderId, senderName, avatarUrl, createdAt } = request;
  // The name may be empty. The initial is taken from `senderName` and not from this fallback, so
  // an unknown sender gets "?" and not the first letter of the word for unknown. Spreading the
  // string splits it by code points, which keeps an emoji at the start whole.
  const name = senderName || t("common.unknown");
  // Without a place, its line is left out and the row has two lines of text.
  const place = usePlaceNames().place(request);
  return (
    <View style={[styles.row, { backgroundColor: colors.surfaceElevated }]}>
      <Touchable
        label={`${t("contacts.viewProfile")}: ${name}`}
        disabled={answer.isRunning}
        onPress={() => open("ContactProfile", { userId: senderId })}
      >
        <Avatar
          name={name}
          url={avatarUrl}
          initials={[...senderName][0]?.toUpperCase() ?? "?"}
          ground={brand.colors.secondary}
          size={50}
        />
      </Touchable>
      <View style={styles.texts}>
        <Text kind="strong" lines={1}>
          {name}
        </Text>
        {place ? (
          <Text kind="caption" tone="secondary" lines={1}>
            {place}
          </Text>
        ) : null}
        <Text kind="caption" tone="secondary" lines={1}>
          {dayMonthAndTime(createdAt)}
        </Text>
      </View>
      <AnswerButtons name={name} answer={answer} />
      <View style={[styles.line, { backgroundColor: colors.border }]} />
    </View>
  );
}

/**
 * The dividing line is positioned absolutely, so it takes no room or gap among the row's items. It
 * starts at 70, past the avatar, which ends at 12 + 50 = 62.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 12,
  },
  texts: { flex: 1 },
  line: {
    position: "absolute",
    left: 70,
    right: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
  },
});
