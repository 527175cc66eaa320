import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { Text } from "core/ui/Text";
import { ZoneField } from "core/ui/ZoneField";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import type { FieldsProps } from "./fields";
import { defaultHours } from "./preferenceValues";
import { SwitchPill } from "./SwitchPill";

/** Hours during which notifications are allowed. */
export function TimeWindow({ values, onChange, disabled }: FieldsProps) {
  const { t } = useTranslation();
  const hour = (name: keyof typeof defaultHours, label: string) => (
    <View style={styles.hour}>
      <Field
        icon={Clock}
        accessibilityLabel={label}
        value={values[name]}
        onChange={(hour) => onChange({ [name]: hour })}
        placeholder={String(defaultHours[name])}
        keyboardType="number-pad"
        maxLength={2}
        disabled={disabled}
      />
    </View>
  );
  return (
    <Card>
      <SwitchPill
        title={t("portal.sadhuSangaSmartPush.timeWindow.title")}
        value={values.useTimeWindow}
        onChange={(useTimeWindow) => onChange({ useTimeWindow })}
        disabled={disabled}
      />
      <View style={styles.row}>
        {hour("startHour", t("portal.serviceSchedule.timePicker.start"))}
        <Text tone="secondary">{t("portal.sadhuSangaSmartPush.timeWindow.to")}</Text>
        {hour("endHour", t("portal.serviceSchedule.timePicker.end"))}
      </View>
      <ZoneField
        label={t("portal.sadhuSangaSmartPush.timeWindow.timezone")}
        value={values.timezone}
        onChange={(timezone) => onChange({ timezone })}
        disabled={disabled}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  hour: { flex: 1 },
});
