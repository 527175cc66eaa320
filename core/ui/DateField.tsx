import DateTimePicker, { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { readDate, writeDay, writeTime } from "core/language/formats";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { moveWallTime } from "core/language/wallTime";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { useState } from "react";
import { Platform } from "react-native";
import { Button } from "./Button";
import { ClearButton } from "./ClearButton";
import type { DateFieldProps } from "./DateField.types";
import { FieldButton } from "./FieldButton";
import { Sheet } from "./Sheet";
import { useTheme } from "./useTheme";

/** Picks a calendar day, a date with time, or a time, with the native picker. */
export function DateField(props: DateFieldProps) {
  const { value, onChange, withTime, zone = "", isTime, earliest, latest, isClearable, ...others } = props;
  const { icon = CalendarDays, ...field } = others;
  const range = findRange(earliest, latest);
  const { day, dayAndTime } = useFormat();
  const [isOpen, setOpen] = useState(false);
  const mode = isTime ? "time" : withTime ? "datetime" : "date";
  // The native picker only supports the device's time zone, so the local time is converted before and after.
  const writeMoment = (date: Date) => moveWallTime(date, "", zone);
  const write = { time: writeTime, datetime: writeMoment, date: writeDay }[mode];
  const finish = (date: Date) => onChange(write(date));
  const start = zone ? new Date(moveWallTime(findStart(value), zone, "")) : findStart(value);
  const openPicker = () => {
    if (Platform.OS === "android") openAndroidPicker(start, finish, mode, range);
    else setOpen(true);
  };
  return (
    <>
      <FieldButton
        {...field}
        text={isTime ? value : withTime ? dayAndTime(value, zone) : day(value)}
        icon={icon}
        onPress={openPicker}
        end={isClearable && value ? <ClearButton onPress={() => onChange("")} /> : undefined}
      />
      {isOpen ? (
        <Wheels
          title={field.label}
          start={start}
          mode={mode}
          range={range}
          onFinish={finish}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

type Mode = "date" | "datetime" | "time";

/** Android has separate dialogs for date and time. */
function openAndroidPicker(start: Date, onFinish: (date: Date) => void, mode: Mode, range: Range) {
  const ask = (mode: "date" | "time", value: Date, onPick: (date: Date) => void) =>
    DateTimePickerAndroid.open({
      value,
      mode,
      ...range,
      onChange: ({ type }, date) => {
        if (type === "set" && date) onPick(date);
      },
    });
  if (mode === "time") return ask("time", start, onFinish);
  ask("date", start, mode === "datetime" ? (day) => ask("time", day, onFinish) : onFinish);
}

interface WheelsProps {
  title: string;
  mode: Mode;
  start: Date;
  range: Range;
  onFinish: (date: Date) => void;
  onClose: () => void;
}

function Wheels({ title, start, mode, range, onFinish, onClose }: WheelsProps) {
  const { t, language } = useTranslation();
  const { dark } = useTheme();
  const [date, setDate] = useState(start);
  const finish = () => {
    onClose();
    onFinish(date);
  };
  return (
    <Sheet title={title} onClose={onClose} footer={<Button title={t("common.done")} onPress={finish} />}>
      <DateTimePicker
        value={date}
        {...range}
        mode={mode}
        display="spinner"
        locale={language}
        themeVariant={dark ? "dark" : "light"}
        onChange={(_, picked) => picked && setDate(picked)}
      />
    </Sheet>
  );
}

/** Initial value of the picker: the field's value, or now if it is empty. */
function findStart(value: string): Date {
  const start = /^\d\d:\d\d$/.test(value) ? new Date(`${writeDay(new Date())}T${value}`) : readDate(value);
  return Number.isNaN(start.getTime()) ? new Date() : start;
}

const findRange = (earliest = "1900-01-01", latest?: string) => ({
  minimumDate: readDate(earliest),
  maximumDate: latest ? readDate(latest) : undefined,
});
type Range = ReturnType<typeof findRange>;
