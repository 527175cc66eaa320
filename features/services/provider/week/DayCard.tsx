/*
 * Edits one weekday of the weekly form: its on/off switch, its time windows, and buttons to add a
 * window or copy the day to others. No schedule data is held here. Each edit builds a new day with
 * a helper from week.ts and passes it to form.change as a patch keyed by weekday. The only local
 * state is which bound of which window is being picked, and it is cleared when the time sheet
 * closes.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import type { Form } from "core/ui/FormField";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import Copy from "lucide-react-native/icons/copy";
import Plus from "lucide-react-native/icons/plus";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { DaySchedule, WeekDay } from "../../serviceRecords";
import { TimeSheet } from "./TimeSheet";
import { WindowRow } from "./WindowRow";
import { addWindow, type Bound, copyDay, removeWindow, setBound, switchDay, type Week } from "./week";

interface Props {
  day: WeekDay;
  form: Form<Week>;
}

/** Switch and time windows of a day. */
export function DayCard({ day, form }: Props) {
  const { t } = useTranslation();
  const schedule = form.values[day];
  // The patch has this day as its single key, so the other days and the session settings are not
  // part of the change.
  const change = (schedule: DaySchedule) => form.change({ [day]: schedule });
  return (
    <Card style={styles.card}>
      <SwitchRow
        title={t(`portal.serviceSchedule.days.${day}`)}
        value={schedule.enabled}
        onChange={() => change(switchDay(schedule))}
      />
      {schedule.enabled ? (
        <>
          <Windows schedule={schedule} onChange={change} />
          <Tools day={day} form={form} />
        </>
      ) : (
        <View style={styles.off}>
          <Text kind="strong">{t("portal.serviceSchedule.dayOffTitle")}</Text>
          <Text kind="label" tone="secondary">
            {t("portal.serviceSchedule.dayOffText")}
          </Text>
        </View>
      )}
    </Card>
  );
}

interface WindowsProps {
  schedule: DaySchedule;
  onChange: (schedule: DaySchedule) => void;
}

function Windows({ schedule, onChange }: WindowsProps) {
  // Stores the position and bound instead of a copy of the window, so the sheet shows the current
  // times from the schedule.
  const [picking, setPicking] = useState<{ place: number; bound: Bound }>();
  const { slots } = schedule;
  // Also undefined if the position no longer exists, such as place 1 once a single window is left.
  // The sheet is not rendered then.
  const window = picking && slots[picking.place];
  return (
    <>
      {slots.map((window, place) => (
        <WindowRow
          // biome-ignore lint/suspicious/noArrayIndexKey: windows have no id, and their rows no state
          key={place}
          window={window}
          onPick={(bound) => setPicking({ place, bound })}
          onRemove={slots.length > 1 ? () => onChange(removeWindow(schedule, place)) : undefined}
        />
      ))}
      {picking && window ? (
        <TimeSheet
          bound={picking.bound}
          window={window}
          onPick={(time) => onChange(setBound(schedule, picking.place, picking.bound, time))}
          onClose={() => setPicking(undefined)}
        />
      ) : null}
    </>
  );
}

/**
 * Takes the whole form, as copying writes to other days, while adding changes the given day alone.
 */
function Tools({ day, form: { values, change } }: Props) {
  const { t } = useTranslation();
  const add = () => {
    const more = addWindow(values[day]);
    // An object is the changed day, a string the reason for refusal. A day ending at 18:00 gets
    // 19:00-20:00, but one ending at 22:00 gives "late", because the new window would end at
    // midnight.
    if (typeof more === "object") return change({ [day]: more });
    const reason = more === "full" ? "maxSlots" : "invalidLateInterval";
    void dialog.alert({
      title: t("portal.serviceSchedule.alerts.limitTitle"),
      message: t(`portal.serviceSchedule.alerts.${reason}`),
    });
  };
  const copy = async () => {
    const isWanted = await dialog.confirm({
      title: t("portal.serviceSchedule.copy.title"),
      message: t("portal.serviceSchedule.copy.message", { day: t(`portal.serviceSchedule.days.${day}`) }),
      yes: t("portal.serviceSchedule.copy.confirm"),
    });
    // Copying replaces the windows of the other days that are on, so a refusal has to return
    // before the change.
    if (!isWanted) return;
    change(copyDay(values, day));
    await dialog.alert({ title: t("common.success"), message: t("portal.serviceSchedule.alerts.copied") });
  };
  return (
    <View style={styles.tools}>
      <View style={styles.tool}>
        <Chip icon={Plus} title={t("portal.serviceSchedule.addInterval")} onPress={add} />
      </View>
      <View style={styles.tool}>
        <Chip icon={Copy} title={t("portal.serviceSchedule.duplicate")} onPress={copy} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  off: { alignItems: "center", gap: 4, paddingVertical: 20 },
  tools: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tool: { flexGrow: 1 },
});
