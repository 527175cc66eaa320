import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { ChipRow } from "core/ui/ChipRow";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { Week } from "./week";

const offered = {
  slotDuration: [30, 45, 60, 90, 120],
  breakBetween: [0, 5, 10, 15, 30],
  maxBookingsPerDay: [0, 3, 5, 8, 10],
};
type Name = keyof typeof offered;

interface Props {
  week: Week;
  onChange: (changes: Partial<Week>) => void;
}

/** How long a session takes, how long the break is, and how many there are in a day. */
export function SessionCard({ week, onChange }: Props) {
  const { t } = useTranslation();
  const minutes = (count: number) => t("portal.serviceSchedule.minutes", { count });
  const titles: Record<Name, (value: number) => string> = {
    slotDuration: minutes,
    breakBetween: (value) => (value ? minutes(value) : t("portal.serviceSchedule.none")),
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
            value={String(week[name])}
            onChange={(value) => onChange({ [name]: Number(value) })}
          />
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 16, overflow: "hidden" }, choice: { gap: 8 } });
