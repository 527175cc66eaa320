import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ShieldAlert from "lucide-react-native/icons/shield-alert";
import { StyleSheet, View } from "react-native";

export function VpnNotice() {
  const { t } = useTranslation();
  const { brand } = useTheme();
  return (
    <View style={[styles.notice, { backgroundColor: brand.colors.accentSoft }]}>
      <ShieldAlert size={20} color={brand.colors.focus} />
      <View style={styles.words}>
        <Text kind="label" style={styles.small}>
          {t("auth.loginScreen.vpnNotice.title")}
        </Text>
        <Text kind="caption" tone="secondary" style={styles.small}>
          {t("auth.loginScreen.vpnNotice.body")}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: "row", gap: 10, borderRadius: 16, paddingVertical: 10, paddingHorizontal: 12 },
  words: { flex: 1 },
  small: { fontSize: 12.5, lineHeight: 17 },
});
