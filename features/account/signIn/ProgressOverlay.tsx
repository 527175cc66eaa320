/*
 * Lays a translucent veil over its parent, with a spinner and the provider's own text on a card in
 * the middle. It keeps no state and has no way to close itself, so it stays until the parent stops
 * rendering it.
 */
import { useTranslation } from "core/language/useTranslation";
import type { AuthProvider } from "core/session/user";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { ActivityIndicator, StyleSheet, View } from "react-native";

/** Shows which provider is being waited for. Touches pass through, in case it never responds. */
export function ProgressOverlay({ provider }: { provider: AuthProvider }) {
  const { t } = useTranslation();
  const { colors, brand } = useTheme();
  // The text key is built from the provider, so each provider that can be awaited needs a text
  // under "progress".
  return (
    <View style={[StyleSheet.absoluteFill, styles.veil]} accessibilityLiveRegion="polite">
      <View style={[styles.card, brand.shadows.medium, { backgroundColor: colors.surfaceElevated }]}>
        <ActivityIndicator size="large" color={colors.focusRing} />
        <Text kind="strong" align="center">
          {t(`auth.loginScreen.progress.${provider}`)}
        </Text>
        <Text kind="caption" tone="secondary" align="center">
          {t("auth.loginScreen.progress.subtitle")}
        </Text>
      </View>
    </View>
  );
}

/**
 * `pointerEvents` on the veil covers the card inside it as well, so the form underneath stays
 * usable.
 */
const styles = StyleSheet.create({
  veil: {
    pointerEvents: "none",
    alignItems: "center",
    justifyContent: "center",
    padding: 24,
    backgroundColor: "rgba(250, 244, 232, 0.72)",
  },
  card: { maxWidth: 320, borderRadius: 24, padding: 24, alignItems: "center", gap: 10 },
});
