/*
 * Shows a shield icon beside a short title and an explanation about VPNs. It doesn't detect
 * whether a VPN is on; it appears wherever a parent renders it.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ShieldAlert from "lucide-react-native/icons/shield-alert";
import { StyleSheet, View } from "react-native";

interface Props {
  /** The section of its texts. */
  section?: "auth.loginScreen" | "registration";
}

/**
 * The section is the first part of both text keys: "registration" leads to
 * "registration.vpnNotice.title" and its "body".
 */
export function VpnNotice({ section = "auth.loginScreen" }: Props) {
  const { t } = useTranslation();
  const { brand } = useTheme();
  return (
    <View style={[styles.notice, { backgroundColor: brand.colors.accentSoft }]}>
      <ShieldAlert size={20} color={brand.colors.focus} />
      <View style={styles.words}>
        <Text kind="label" style={styles.small}>
          {t(`${section}.vpnNotice.title`)}
        </Text>
        <Text kind="caption" tone="secondary" style={styles.small}>
          {t(`${section}.vpnNotice.body`)}
        </Text>
      </View>
    </View>
  );
}

/**
 * `words` takes the width that the icon leaves, so long texts wrap instead of running out of the
 * notice.
 */
const styles = StyleSheet.create({
  notice: { flexDirection: "row", gap: 10, borderRadius: 16, paddingVertical: 10, paddingHorizontal: 12 },
  words: { flex: 1 },
  small: { fontSize: 12.5, lineHeight: 17 },
});
