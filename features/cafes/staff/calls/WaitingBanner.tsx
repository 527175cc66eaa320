import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import CircleAlert from "lucide-react-native/icons/circle-alert";
import { StyleSheet, View } from "react-native";

/** How many wait. Draws nothing when nobody does. */
export function WaitingBanner({ count }: { count: number }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  if (count === 0) return null;
  const text = count === 1 ? "cafe.staff.waiterCalls.alert_one" : "cafe.staff.waiterCalls.alert_many";
  return (
    <View role="status" style={[styles.banner, { backgroundColor: colors.accentSoft }]}>
      <CircleAlert size={20} color={inks.warning} />
      <Text kind="strong" tone="warning" style={styles.text}>
        {t(text, { count })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    marginHorizontal: 16,
    marginTop: 8,
    padding: 12,
    borderRadius: 14,
  },
  text: { flex: 1 },
});
