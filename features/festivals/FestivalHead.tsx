/*
 * Shows a festival's title next to a badge that names where the entry comes from. The source "ad"
 * gets one label and every other value gets the second.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { FestivalItem } from "./festivalRecords";

/** Title and source of a festival. */
export function FestivalHead({ festival: { title, source } }: { festival: FestivalItem }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.head}>
      <Text kind="heading" isHeading={false} lines={2} style={styles.title}>
        {title}
      </Text>
      <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
        <Text kind="caption" tone="accent" style={styles.source}>
          {t(source === "ad" ? "ads.festivals.sourceAd" : "ads.festivals.sourceSadhu")}
        </Text>
      </View>
    </View>
  );
}

/**
 * The title takes the width that the badge leaves free. `flex-start` keeps the badge level with
 * the first line when the title wraps, instead of centring it between the lines.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  title: { flex: 1 },
  badge: { borderRadius: 11, paddingHorizontal: 9, paddingVertical: 3 },
  source: { fontSize: 12, lineHeight: 16, fontWeight: "700" },
});
