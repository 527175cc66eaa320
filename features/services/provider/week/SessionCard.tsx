/*
 * Offers fixed choices for the session settings as rows of chips. One table drives all rows: its
 * keys are field names of the week, so the same name selects the label, the current value and the
 * field to change. Chips carry strings, so numbers are converted on the way in and back again on a
 * press.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { ChipRow } from "core/ui/ChipRow";
import type { Form } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { Week } from "./week";

/**
 * A stored value that isn't listed, such as a length of 50, matches no option and stays as it is
 * until a chip is pressed.
 */
const offered = {
  slotDuration: [30, 45, 60, 90, 120],
  breakBetween: [0, 5, 10, 15, 30],
  maxBookingsPerDay: [0, 3, 5, 8, 10],
};
type Name = keyof typeof offered;

/** Session length, break and daily limit. */
export function SessionCard({ form: { values, change } }: { form: Form<Week> }) {
  const { t } = useTranslation();
  const minutes = (count: number) => t("portal.serviceSchedule.minutes", { count });
  const titles: Record<Name, (value: number) => string> = {
    slotDuration: minutes,
    breakBetween: (value) => (value ? minutes(value) : t("portal.serviceSchedule.none")),
    // 0 means no limit, and writeWeek turns it into undefined when saving.
    maxBookingsPerDay: (value) => (value ? String(value) : t("portal.serviceSchedule.unlimited")),
  };
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("portal.serviceSchedule.sessionParams")}</Text>
      {(Object.keys(offered) as Name[]).map((name) => (
        <View key={name} role="group" aria-label={t(`portal.serviceSchedule.${name}`)} style={styles.choice}>
          <Text kind="label" tone="secondary">
            {t(`portal.serviceSchedule.${name}`)}
          </Text>
          <ChipRow
            solid="#F59E0B"
            options={offered[name].map((value) => ({ value: String(value), title: titles[name](value) }))}
            value={String(values[name])}
            onChange={(value) => change({ [name]: Number(value) })}
          />
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 16, overflow: "hidden" }, choice: { gap: 8 } });
