/*
 * Shows a card that leads to the profile editor, or nothing if the user has no use for it. It
 * keeps no state: the decision is made anew on each render from the current user.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { column } from "core/ui/column";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { StyleSheet, View } from "react-native";

/** Tells users without a role what completing their profile unlocks. */
export function LockedServiceHint() {
  const { t } = useTranslation();
  // The empty object lets the fields be read without a user. All three are then undefined, which
  // counts as a seeker with an incomplete profile, so the hint is shown.
  const { role, godModeEnabled, isProfileComplete } = useUser().user ?? {};
  const { inks } = useTheme();
  // The role "user" is treated like having no role.
  const isSeeker = !role || role === "user";
  // One reason is enough to hide the hint, for example a role other than "user" even while the
  // profile is incomplete.
  if (!isSeeker || godModeEnabled || isProfileComplete) return null;
  return (
    <View style={styles.place}>
      <Card style={styles.hint}>
        <Text kind="label">{t("portal.seekerTravelLocked.title")}</Text>
        <Text kind="caption" tone="secondary">
          {t("portal.seekerTravelLocked.subtitle")}
        </Text>
        <Touchable onPress={() => open("EditProfile")} style={styles.action}>
          <Text kind="label" tone="accent">
            {t("portal.seekerTravelLocked.action")}
          </Text>
          <ChevronRight size={18} color={inks.accent} />
        </Touchable>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...column, paddingHorizontal: 12, paddingTop: 4 },
  hint: { paddingTop: 12, paddingBottom: 0, gap: 2 },
  action: { flexDirection: "row", alignItems: "center", alignSelf: "flex-start", gap: 2 },
});
