import DateTimePicker, { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { readDate, writeDay } from "core/language/formats";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { useState } from "react";
import { Platform } from "react-native";
import { Button } from "./Button";
import { ClearButton } from "./ClearButton";
import type { DateFieldProps } from "./DateField.types";
import { FieldButton } from "./FieldButton";
import { Sheet } from "./Sheet";
import { useTheme } from "./useTheme";

/** A calendar day or a moment, from the phone's own picker. */
export function DateField(props: DateFieldProps) {
  const { value, onChange, withTime, latest, isClearable, icon = CalendarDays, ...field } = props;
  const { day, dayAndTime } = useFormat();
  const [isOpen, setOpen] = useState(false);
  const finish = (date: Date) => onChange(withTime ? date.toISOString() : writeDay(date));
  const openPicker = () => {
    if (Platform.OS === "android") openAndroidPicker(findStart(value), finish, withTime, latest);
    else setOpen(true);
  };
  return (
    <>
      <FieldButton
        {...field}
        text={withTime ? dayAndTime(value) : day(value)}
        icon={icon}
        onPress={openPicker}
        end={isClearable && value ? <ClearButton onPress={() => onChange("")} /> : undefined}
      />
      {isOpen ? (
        <Wheels
          title={field.label}
          start={findStart(value)}
          withTime={withTime}
          latest={latest}
          onFinish={finish}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

/** Android asks for the day and the time one after the other. */
function openAndroidPicker(start: Date, onFinish: (date: Date) => void, withTime?: boolean, latest?: string) {
  const ask = (mode: "date" | "time", value: Date, onPick: (date: Date) => void) =>
    DateTimePickerAndroid.open({
      value,
      mode,
      maximumDate: findEnd(latest),
      onChange: ({ type }, date) => {
        if (type === "set" && date) onPick(date);
      },
    });
  ask("date", start, withTime ? (day) => ask("time", day, onFinish) : onFinish);
}

interface WheelsProps extends Pick<DateFieldProps, "withTime" | "latest"> {
  title: string;
  start: Date;
  onFinish: (date: Date) => void;
  onClose: () => void;
}

function Wheels({ title, start, withTime, latest, onFinish, onClose }: WheelsProps) {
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
        maximumDate={findEnd(latest)}
        mode={withTime ? "datetime" : "date"}
        display="spinner"
        locale={language}
        themeVariant={dark ? "dark" : "light"}
        onChange={(_, picked) => picked && setDate(picked)}
      />
    </Sheet>
  );
}

const findStart = (value: string): Date => (value ? readDate(value) : new Date());
const findEnd = (latest?: string): Date | undefined => (latest ? readDate(latest) : undefined);
