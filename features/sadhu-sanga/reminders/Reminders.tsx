/*
 * Offers two switches, for a reminder one hour and ten minutes before a start. They are
 * independent, so both, one or neither can be on. Each reports a change that holds only its own
 * field, and the state shown comes back from the parent through `values`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { FieldsProps } from "./fields";

/** How long before a start to remind. */
export function Reminders({ values, onChange, disabled }: FieldsProps) {
  const { t } = useTranslation();
  return (
    <Card>
      <Text kind="heading">{t("portal.sadhuSangaSmartPush.reminders.title")}</Text>
      <View style={styles.row}>
        <Reminder
          title={t("portal.sadhuSangaSmartPush.reminders.oneHour")}
          value={values.reminder1h}
          onChange={(reminder1h) => onChange({ reminder1h })}
          disabled={disabled}
        />
        <Reminder
          title={t("portal.sadhuSangaSmartPush.reminders.tenMinutes")}
          value={values.reminder10m}
          onChange={(reminder10m) => onChange({ reminder10m })}
          disabled={disabled}
        />
      </View>
      <Text kind="caption" tone="secondary">
        {t("portal.sadhuSangaSmartPush.reminders.hint")}
      </Text>
    </Card>
  );
}

interface ReminderProps {
  title: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled: boolean;
}

/**
 * Reports the opposite of the value it was given and doesn't change by itself, so its look follows
 * only when the parent passes the new value. Sighted users see the state by colour alone, so
 * `role` and `selected` have to state it for screen readers.
 */
function Reminder({ title, value, onChange, disabled }: ReminderProps) {
  const { colors } = useTheme();
  return (
    <Touchable
      role="switch"
      selected={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      style={[
        styles.reminder,
        { backgroundColor: value ? colors.accentSoft : colors.surface },
        { borderColor: value ? colors.accent : colors.border },
      ]}
    >
      <Text kind="label" align="center" tone={value ? "accent" : "secondary"}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * `flex: 1` gives both switches the same width. A row stretches its children by default, so they
 * also stay equally high when one title wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10 },
  reminder: {
    flex: 1,
    minHeight: 48,
    borderRadius: 14,
    borderWidth: 1,
    padding: 8,
    justifyContent: "center",
  },
});
