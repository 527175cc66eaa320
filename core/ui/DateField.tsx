import DateTimePicker, { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { readDate, writeDay } from "core/language/formats";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { useState } from "react";
import { Platform } from "react-native";
import { Button } from "./Button";
import type { DateFieldProps } from "./DateField.types";
import { FieldButton } from "./FieldButton";
import { Sheet } from "./Sheet";
import { useTheme } from "./useTheme";

/** A calendar day, from the phone's own date picker. */
export function DateField({ value, onChange, ...field }: DateFieldProps) {
  const { day } = useFormat();
  const [isOpen, setOpen] = useState(false);
  const openPicker = () => {
    if (Platform.OS === "android") openAndroidPicker(value, onChange);
    else setOpen(true);
  };
  return (
    <>
      <FieldButton {...field} text={day(value)} icon={CalendarDays} onPress={openPicker} />
      {isOpen ? (
        <Wheels title={field.label} value={value} onChange={onChange} onClose={() => setOpen(false)} />
      ) : null}
    </>
  );
}

function openAndroidPicker(value: string, onChange: (day: string) => void) {
  DateTimePickerAndroid.open({
    value: findStart(value),
    mode: "date",
    onChange: ({ type }, date) => {
      if (type === "set" && date) onChange(writeDay(date));
    },
  });
}

interface WheelsProps {
  title: string;
  value: string;
  onChange: (day: string) => void;
  onClose: () => void;
}

function Wheels({ title, value, onChange, onClose }: WheelsProps) {
  const { t, language } = useTranslation();
  const { dark } = useTheme();
  const [date, setDate] = useState(() => findStart(value));
  const finish = () => {
    onClose();
    onChange(writeDay(date));
  };
  return (
    <Sheet title={title} onClose={onClose} footer={<Button title={t("common.done")} onPress={finish} />}>
      <DateTimePicker
        value={date}
        mode="date"
        display="spinner"
        locale={language}
        themeVariant={dark ? "dark" : "light"}
        onChange={(_, picked) => picked && setDate(picked)}
      />
    </Sheet>
  );
}

const findStart = (value: string): Date => (value ? readDate(value) : new Date());
