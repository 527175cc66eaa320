/*
 * Draws a notice about connection trouble and lays out the app's screens beneath it. The status
 * comes from the network context, and together with the current route it decides whether the
 * notice appears. The same decision controls the safe area: while the notice is shown it takes the
 * top inset itself, and the screens below are told that theirs is zero. Unstable and reconnecting
 * notices start collapsed and open on a press, while an offline notice is fully open and can't be
 * pressed.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import WifiHigh from "lucide-react-native/icons/wifi-high";
import WifiOff from "lucide-react-native/icons/wifi-off";
import WifiSync from "lucide-react-native/icons/wifi-sync";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context";
import { useNetworkStatus } from "./NetworkStatusProvider";
import type { NetworkRuntimeSnapshot } from "./networkHealth";

/**
 * The statuses that have a notice. A new status in the snapshot also needs an icon, a tone and
 * texts, since all of these are looked up by status.
 */
type Trouble = Exclude<NetworkRuntimeSnapshot["status"], "healthy">;

const icons = { offline: WifiOff, reconnecting: WifiSync, unstable: WifiHigh };
/** The theme has no such colour. */
const blue = { light: "#2563EB", dark: "#60A5FA" };

interface Props {
  currentRouteName?: string;
  children?: ReactNode;
}

/** Banner with the network status above all screens except the call screen. */
export function NetworkStatusBanner({ currentRouteName, children }: Props) {
  const { status, showVpnHint } = useNetworkStatus();
  const insets = useSafeAreaInsets();
  // Decides both the notice and the inset for the children, so the two can't disagree. If they
  // did, the top padding would be applied twice or not at all. The check also narrows the status
  // to Trouble for the notice.
  const isShown = status !== "healthy" && currentRouteName !== "CallScreen";
  return (
    <>
      {isShown ? (
        <View style={{ paddingTop: insets.top }}>
          <Notice key={status} status={status} showVpnHint={showVpnHint} />
        </View>
      ) : null}
      {/* Below the banner, the screens need no safe area at the top. */}
      <SafeAreaInsetsContext value={isShown ? { ...insets, top: 0 } : insets}>
        {children}
      </SafeAreaInsetsContext>
    </>
  );
}

function Notice({ status, showVpnHint }: { status: Trouble; showVpnHint: boolean }) {
  const { t } = useTranslation();
  const { colors, brand, radius, spacing } = useTheme();
  // Lives only as long as one status: the parent uses the status as key, so going from "unstable"
  // to "reconnecting" starts collapsed again.
  const [isOpen, setOpen] = useState(false);
  const isOffline = status === "offline";
  // Colours the icon and the border alike. For example, "reconnecting" in dark mode gives #60A5FA.
  const tone = { offline: colors.danger, reconnecting: blue[brand.mode], unstable: colors.warning }[status];
  const Icon = icons[status];

  // Built apart from its frame, because it is placed either directly in the card or inside a
  // touchable. The VPN hint is part of the body, so it stays hidden while the notice is collapsed.
  const content = (
    <>
      <View style={[styles.line, { gap: spacing.sm }]}>
        <Icon size={20} color={tone} />
        <Text kind="label" style={styles.title}>
          {t(`networkBanner.${status}.title`)}
        </Text>
        {isOffline ? null : (
          <Text kind="label" tone="secondary">
            {t(isOpen ? "networkBanner.hide" : "common.details")}
          </Text>
        )}
      </View>
      {isOffline || isOpen ? (
        <View style={{ paddingBottom: spacing.md, gap: spacing.xs }}>
          <Text kind="caption">{t(`networkBanner.${status}.body`)}</Text>
          {showVpnHint ? <Text kind="caption">{t("networkBanner.vpnHint")}</Text> : null}
        </View>
      ) : null}
    </>
  );
  return (
    <View
      aria-live="polite"
      style={[
        brand.shadows.soft,
        { backgroundColor: brand.colors.surfaceElevated, borderColor: tone, borderRadius: radius.md },
        { marginHorizontal: spacing.sm, marginVertical: spacing.xs, paddingHorizontal: spacing.md },
        styles.card,
      ]}
    >
      {isOffline ? content : <Touchable onPress={() => setOpen(!isOpen)}>{content}</Touchable>}
    </View>
  );
}

/**
 * Only values that don't depend on the theme; colours and most spacing are added inline.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1 },
  line: { minHeight: 44, paddingVertical: 6, flexDirection: "row", alignItems: "center" },
  title: { flex: 1 },
});
