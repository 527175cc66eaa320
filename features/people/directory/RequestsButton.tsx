/*
 * Draws a compact button that opens the FriendRequests screen and passes the number of requests to
 * a badge.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Badge } from "core/ui/Badge";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet, View } from "react-native";

/** Opens the incoming friend requests. */
export function RequestsButton({ count }: { count: number }) {
  const { t } = useTranslation();
  // The label adds the number only above zero: for 3 requests it is the title followed by ", 3",
  // for none the title alone.
  const title = t("contacts.requestsInFriends");
  return (
    <Touchable
      label={count > 0 ? `${title}, ${count}` : title}
      onPress={() => open("FriendRequests")}
      style={styles.button}
    >
      <MaxFontScale value={1.2}>
        <Text kind="label" lines={2} align="right" style={styles.title}>
          ✉️ {title}
        </Text>
      </MaxFontScale>
      <View style={styles.badge}>
        <Badge count={count} />
      </View>
    </Touchable>
  );
}

/**
 * The title may shrink and the badge may not, so a long translation wraps instead of squeezing the
 * number.
 */
const styles = StyleSheet.create({
  button: {
    maxWidth: "45%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingHorizontal: 10,
  },
  title: { flexShrink: 1 },
  badge: { flexShrink: 0 },
});
