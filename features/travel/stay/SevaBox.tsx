/*
 * Draws a bordered box about helping in exchange for a stay, and draws nothing if the host doesn't
 * offer it.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import { StyleSheet, View } from "react-native";
import type { Shelter } from "../shelterRecords";

/** Explains that guests can help instead of paying. */
export function SevaBox({ shelter: { sevaExchange, sevaDescription } }: { shelter: Shelter }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // The flag alone decides. A description left over from an earlier offer stays hidden while the
  // flag is off, and an offer without a description falls back to the general hint.
  if (!sevaExchange) return null;
  return (
    <View style={[styles.box, { borderColor: colors.danger }]}>
      <View style={styles.line}>
        <Heart size={20} color={inks.danger} fill={inks.danger} />
        <Text kind="heading" tone="danger" style={styles.fill}>
          {t("travel.stay.seva")}
        </Text>
      </View>
      <Text selectable>{sevaDescription || t("travel.stay.sevaHint")}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, gap: 8, borderRadius: 18, borderWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  fill: { flex: 1 },
});
