/*
 * Shows the release that `useAndroidUpdate` found as a dialog above the app, and nothing while
 * there is none. It keeps no state of its own: the release and both actions come from the hook's
 * result, passed in as props. Closing the layer and the "later" button share the same `dismiss`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Layer } from "core/ui/Layer";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { useAndroidUpdate } from "./useAndroidUpdate";

/** Offers to download a newer build of the app. */
export function AndroidUpdatePrompt({ release, dismiss, download }: ReturnType<typeof useAndroidUpdate>) {
  const { t } = useTranslation();
  const { colors, brand, radius, spacing } = useTheme();
  // Has to stay below the hooks, which React needs in the same order at each render, also when a
  // release appears later.
  if (!release) return null;

  // A release is accepted without `appVersion`, which is then an empty string, so the heading
  // falls back to the `versionCode`.
  const { appVersion, versionCode, releaseNotes } = release;
  // The set removes repeated lines, because each note also serves as its React key. "Maps\n\n Maps
  // \nCalls" becomes "Maps" and "Calls"; the first three are shown.
  const notes = new Set(
    releaseNotes
      .split("\n")
      .map((line) => line.trim())
      .filter(Boolean),
  );
  return (
    <Layer onClose={dismiss}>
      <View style={[styles.ground, { backgroundColor: colors.overlay, padding: spacing.xl }]}>
        <View
          accessibilityViewIsModal
          role="dialog"
          aria-label={t("app.update.title")}
          style={[
            styles.card,
            brand.shadows.medium,
            {
              backgroundColor: colors.background,
              borderRadius: radius.xl,
              padding: spacing.xl,
              gap: spacing.sm,
            },
          ]}
        >
          <Text kind="label" tone="accent" style={styles.caption}>
            {t("app.update.caption")}
          </Text>
          <Text kind="title" isHeading>
            {t("app.update.title")}
          </Text>
          <Text kind="strong">{appVersion || `versionCode ${versionCode}`}</Text>
          <Text tone="secondary">{t("app.update.body")}</Text>
          {[...notes].slice(0, 3).map((note) => (
            <View key={note} style={[styles.line, { gap: spacing.sm }]}>
              <Text tone="accent">•</Text>
              <Text style={styles.note}>{note}</Text>
            </View>
          ))}
          <View style={[styles.line, { gap: spacing.sm, paddingTop: spacing.sm }]}>
            <Button kind="secondary" title={t("app.update.later")} onPress={dismiss} style={styles.button} />
            <Button
              title={t("app.update.download")}
              onPress={download.run}
              busy={download.isRunning}
              style={styles.button}
            />
          </View>
        </View>
      </View>
    </Layer>
  );
}

/**
 * `line` serves both the notes and the row of buttons. `flex: 1` makes a long note wrap beside its
 * bullet, while the buttons start from the width of their titles and then share what is left.
 */
const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: "center", justifyContent: "center" },
  card: { width: "100%", maxWidth: 360 },
  caption: { textTransform: "uppercase" },
  line: { flexDirection: "row" },
  note: { flex: 1 },
  button: { flexGrow: 1, flexShrink: 1 },
});
