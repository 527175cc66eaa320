import { useFormat } from "core/language/useFormat";
import { readWallTime, writeWallTime } from "core/language/wallTime";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import {
  type ChangeEvent,
  type CSSProperties,
  createElement,
  type MouseEvent,
  useEffect,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { ClearButton } from "./ClearButton";
import type { DateFieldProps } from "./DateField.types";
import { FieldFrame } from "./FieldFrame";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

/**
 * Picks a calendar day, a date with time, or a time, with the browser's picker. The native input is transparent and
 * lies above our own text, which uses the language of the app.
 */
export function DateField(props: DateFieldProps) {
  const { value, onChange, placeholder, withTime, zone = "", isTime, latest, isClearable, ...others } = props;
  const { icon: Icon = CalendarDays, ...frame } = others;
  const { day, dayAndTime } = useFormat();
  const { colors } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  const isFaulty = !!frame.error;
  useEffect(() => {
    if (isFaulty) input.current?.focus();
  }, [isFaulty]);
  const type = isTime ? "time" : withTime ? "datetime-local" : "date";
  const shown = isTime ? value : withTime ? dayAndTime(value, zone) : day(value);
  return (
    <FieldFrame {...frame} isFocused={isFocused}>
      <View style={styles.content}>
        <Text lines={1} tone={value ? "primary" : "secondary"} style={styles.text}>
          {shown || placeholder}
        </Text>
        <Icon size={20} color={colors.textSecondary} />
      </View>
      {createElement("input", {
        ref: input,
        type,
        "aria-label": frame.label,
        value: withTime && value ? writeWallTime(Date.parse(value), zone) : value,
        disabled: frame.disabled,
        max: latest ?? lastDay[type],
        onChange: ({ target }: ChangeEvent<HTMLInputElement>) => {
          if (target.validity.rangeOverflow) return; // typed
          onChange(
            withTime && target.value
              ? new Date(readWallTime(target.value, zone)).toISOString()
              : target.value,
          );
        },
        onClick: (event: MouseEvent<HTMLInputElement>) => event.currentTarget.showPicker?.(),
        onFocus: () => setFocused(true),
        onBlur: () => setFocused(false),
        style: unseen,
      })}
      {isClearable && value ? <ClearButton onPress={() => onChange("")} /> : null}
    </FieldFrame>
  );
}

/** Without a maximum, browsers accept years of six digits, and take the digits of the next part for them. */
const lastDay = { time: undefined, date: "9999-12-31", "datetime-local": "9999-12-31T23:59" };

const unseen: CSSProperties = {
  position: "absolute",
  inset: 0,
  width: "100%",
  boxSizing: "border-box",
  opacity: 0,
  cursor: "pointer",
};

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: 16, flexDirection: "row", alignItems: "center", gap: 10 },
  text: { flex: 1 },
});
