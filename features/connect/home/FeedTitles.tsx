/*
 * Draws the headings of the two feed sections, which share one row layout. The first can end with
 * a count, the second ends with an icon.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import UsersRound from "lucide-react-native/icons/users-round";
import { StyleSheet, View } from "react-native";

/** The count is undefined until the feed has loaded. */
export function OpportunitiesTitle({ count }: { count: number | undefined }) {
  const { t } = useTranslation();
  // The check is against undefined, not falsiness, so a loaded feed without matches shows 0.
  return (
    <View style={styles.line}>
      <Text kind="heading" style={styles.title}>
        {t("portal.connect.sections.opportunities")}
      </Text>
      {count === undefined ? null : (
        <Text kind="heading" isHeading={false} tone="accent">
          {count}
        </Text>
      )}
    </View>
  );
}

export function CommunitiesTitle() {
  const { t } = useTranslation();
  const { inks } = useTheme();
  return (
    <View style={[styles.line, styles.next]}>
      <Text kind="heading" style={styles.title}>
        {t("portal.connect.sections.communities")}
      </Text>
      <UsersRound size={20} color={inks.accent} />
    </View>
  );
}

/**
 * The title takes all the free width, which pushes the count or icon to the end of the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  next: { marginTop: 14 },
  title: { flex: 1 },
});
