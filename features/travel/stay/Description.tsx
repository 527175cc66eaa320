/*
 * Shows the host's description of a stay and, in a tinted box, the temple nearby. Either part can
 * be missing.
 */
import { useTranslation } from "core/language/useTranslation";
import { Section } from "core/ui/Section";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import type { Shelter } from "../shelterRecords";

export function Description({ shelter: { description, nearTemple } }: { shelter: Shelter }) {
  const { t } = useTranslation();
  // The box takes the success colour with `22` appended as alpha, which is 34 of 255 or about 13%.
  // This works as long as the colour is written as `#RRGGBB`.
  const { colors, inks } = useTheme();
  // Without this check, a stay with neither text would show a section title over nothing.
  if (!description && !nearTemple) return null;
  return (
    <Section title={t("travel.stay.description")}>
      {description ? <Text selectable>{description}</Text> : null}
      {nearTemple ? (
        <View style={[styles.temple, { backgroundColor: `${colors.success}22` }]}>
          <MapPin size={18} color={inks.success} />
          <Text kind="strong" tone="success" style={styles.fill}>
            {t("travel.stay.nearTemple", { temple: nearTemple })}
          </Text>
        </View>
      ) : null}
    </Section>
  );
}

const styles = StyleSheet.create({
  temple: { flexDirection: "row", alignItems: "center", gap: 10, padding: 14, borderRadius: 16 },
  fill: { flex: 1 },
});
