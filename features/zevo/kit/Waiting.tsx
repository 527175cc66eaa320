/*
 * Shows a spinner and a translated loading text in one centred row. Both take their colour from
 * the LightInk context, so the row is readable on light and dark cards alike.
 */
import { useTranslation } from "core/language/useTranslation";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useInk, ZevoText } from "./ZevoText";

/** Loading indicator for a card. */
export function Waiting() {
  const { t } = useTranslation();
  return (
    <View style={styles.waiting}>
      <ActivityIndicator color={useInk()} />
      <ZevoText kind="label">{t("common.loading")}</ZevoText>
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 10, minHeight: 60 },
});
