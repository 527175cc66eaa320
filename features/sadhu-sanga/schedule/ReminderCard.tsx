/*
 * Draws an accented card with a clock, two texts and a button that opens the settings screen by
 * its route name. It takes no props and reads no preferences, so it looks the same whatever the
 * user has set up.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";

/** Link to the notification settings. */
export function ReminderCard() {
  const { t } = useTranslation();
  const { inks, colors } = useTheme();
  return (
    <Card style={{ backgroundColor: colors.accentSoft }}>
      <View style={styles.line}>
        <Clock size={24} color={inks.accent} />
        <View style={styles.fill}>
          <Text kind="strong">{t("portal.sadhuSangaSchedule.notice.title")}</Text>
          <Text kind="label">{t("portal.sadhuSangaSchedule.notice.text")}</Text>
        </View>
      </View>
      <Button
        kind="secondary"
        title={t("portal.sadhuSangaSchedule.notice.button")}
        onPress={() => open("SadhuSangaSmartPush")}
      />
    </Card>
  );
}

/**
 * `fill` takes the width left beside the icon, so a long text wraps there instead of running past
 * the card.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 12 },
  fill: { flex: 1, gap: 2 },
});
