/*
 * Draws a card with a switch, two hour fields and a timezone field, all editing one form that the
 * parent passes in. Nothing is stored here: the switch and the zone report through `change`, while
 * each hour field gets the whole form and the name of its value. The hours stay texts while
 * typing, and `clampHour` in preferenceValues.ts turns them into numbers later.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { type Form, FormField } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import { ZoneField } from "core/ui/ZoneField";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import { defaultHours, type PreferenceValues } from "./preferenceValues";
import { SwitchPill } from "./SwitchPill";

/** Hours during which notifications are allowed. */
export function TimeWindow({ form }: { form: Form<PreferenceValues> }) {
  const { t } = useTranslation();
  const { values, change, isSending } = form;
  // `name` must be a key of `defaultHours`, so the placeholder is the number that `clampHour`
  // gives for an empty field: 8 for the start, 22 for the end. Five characters leave room for
  // "09:00".
  const hour = (name: keyof typeof defaultHours, label: string) => (
    <View style={styles.hour}>
      <FormField
        form={form}
        name={name}
        icon={Clock}
        accessibilityLabel={label}
        placeholder={String(defaultHours[name])}
        keyboardType="number-pad"
        maxLength={5}
      />
    </View>
  );
  return (
    <Card>
      <SwitchPill
        title={t("portal.sadhuSangaSmartPush.timeWindow.title")}
        value={values.useTimeWindow}
        onChange={(useTimeWindow) => change({ useTimeWindow })}
        disabled={isSending}
      />
      <View style={styles.row}>
        {hour("startHour", t("portal.serviceSchedule.timePicker.start"))}
        <View style={styles.to}>
          <Text tone="secondary">{t("portal.sadhuSangaSmartPush.timeWindow.to")}</Text>
        </View>
        {hour("endHour", t("portal.serviceSchedule.timePicker.end"))}
      </View>
      <ZoneField
        label={t("portal.sadhuSangaSmartPush.timeWindow.timezone")}
        value={values.timezone}
        onChange={(timezone) => change({ timezone })}
        disabled={isSending}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10 },
  // As high as a field, which can have a message below.
  to: { height: 52, justifyContent: "center" },
  hour: { flex: 1 },
});
