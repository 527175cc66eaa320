import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { StyleSheet } from "react-native";

/** Tells seekers what a complete profile opens to them. */
export function LockedServiceHint() {
  const { t } = useTranslation();
  const { role, godModeEnabled, isProfileComplete } = useUser().user ?? {};
  const isSeeker = !role || role === "user";
  if (!isSeeker || godModeEnabled || isProfileComplete) return null;
  return (
    <Card style={styles.hint}>
      <Text kind="strong">{t("portal.seekerTravelLocked.title")}</Text>
      <Text kind="caption" tone="secondary">
        {t("portal.seekerTravelLocked.subtitle")}
      </Text>
      <Button
        kind="secondary"
        title={t("portal.seekerTravelLocked.action")}
        onPress={() => open("EditProfile")}
        style={styles.button}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  hint: { marginHorizontal: 12, marginBottom: 8, gap: 4 },
  button: { minHeight: 44, marginTop: 6 },
});
