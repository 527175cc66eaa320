import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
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
import { showProblem } from "./showProblem";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

/**
 * Picks a calendar day, a date with time, or a time, with the browser's picker. The native input is transparent and
 * lies above our own text, which uses the language of the app.
 */
export function DateField(props: DateFieldProps) {
  const { value, onChange, placeholder, withTime, zone = "", isTime, isClearable, ...others } = props;
  // Without a maximum, browsers accept years of six digits, and take the digits of the next part for them.
  const { earliest = "1900-01-01", latest = "9999-12-31", icon: Icon = CalendarDays, ...frame } = others;
  const { t } = useTranslation();
  const { day, dayAndTime } = useFormat();
  const { colors } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  const isFaulty = !!frame.error;
  useEffect(() => {
    if (isFaulty) input.current?.focus();
  }, [isFaulty]);
  /** What the input holds while it has focus. A half-typed year is a date, too: 0019. */
  const [typed, setTyped] = useState<string>();
  const isPossible = (text: string) =>
    isTime || !text || (text >= earliest && text.slice(0, latest.length) <= latest);
  const write = (text: string) =>
    onChange(withTime && text ? new Date(readWallTime(text, zone)).toISOString() : text);
  const leave = () => {
    setFocused(false);
    setTyped(undefined);
    if (!typed || isPossible(typed)) return;
    // Browsers take the year "90" for 0090.
    const centuries = typed < "0050" ? ["20", "19"] : ["19", "20"];
    const whole = centuries.map((century) => typed.replace(/^00/, century)).find(isPossible);
    if (whole) write(whole);
    else void showProblem(t("common.wrongDate"));
  };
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
        value: typed ?? (withTime && value ? writeWallTime(Date.parse(value), zone) : value),
        disabled: frame.disabled,
        max: isTime ? undefined : withTime ? `${latest}T23:59` : latest,
        onChange: ({ target }: ChangeEvent<HTMLInputElement>) => {
          setTyped(target.value);
          if (isPossible(target.value)) write(target.value);
        },
        onClick: (event: MouseEvent<HTMLInputElement>) => event.currentTarget.showPicker?.(),
        onFocus: () => setFocused(true),
        onBlur: leave,
        style: unseen,
      })}
      {isClearable && value ? <ClearButton onPress={() => onChange("")} /> : null}
    </FieldFrame>
  );
}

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
