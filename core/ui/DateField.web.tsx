import { useFormat } from "core/language/useFormat";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { type ChangeEvent, type CSSProperties, createElement, type MouseEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { DateFieldProps } from "./DateField.types";
import { FieldFrame } from "./FieldFrame";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

/** A calendar day, from the browser's own date picker. Its field lies unseen over ours, which speaks the app's language. */
export function DateField({ value, onChange, placeholder, ...frame }: DateFieldProps) {
  const { day } = useFormat();
  const { colors } = useTheme();
  const [isFocused, setFocused] = useState(false);
  return (
    <FieldFrame {...frame} isFocused={isFocused}>
      <View style={styles.content}>
        <Text lines={1} tone={value ? "primary" : "secondary"} style={styles.text}>
          {day(value) || placeholder}
        </Text>
        <CalendarDays size={20} color={colors.textSecondary} />
      </View>
      {createElement("input", {
        type: "date",
        "aria-label": frame.label,
        value,
        disabled: frame.disabled,
        onChange: (event: ChangeEvent<HTMLInputElement>) => onChange(event.target.value),
        onClick: (event: MouseEvent<HTMLInputElement>) => event.currentTarget.showPicker?.(),
        onFocus: () => setFocused(true),
        onBlur: () => setFocused(false),
        style: unseen,
      })}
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
