/*
 * Shows the trip's requirements in a tinted box under a heading with an icon. The text is
 * selectable, so that it can be copied, and the box disappears when there is none.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Info from "lucide-react-native/icons/info";
import { StyleSheet, View } from "react-native";

/** What participants should know and bring. */
export function Requirements({ text }: { text: string }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // Stays below the hooks, which have to run in the same order on every render.
  if (!text) return null;
  return (
    <View style={[styles.box, { backgroundColor: colors.accentSoft }]}>
      <View style={styles.line}>
        <Info size={20} color={inks.accent} />
        <Text kind="heading" style={styles.title}>
          {t("travel.trip.important")}
        </Text>
      </View>
      <Text selectable>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, gap: 8, borderRadius: 18 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { flex: 1 },
});
