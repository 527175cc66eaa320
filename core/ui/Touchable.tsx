import { createContext, type ReactNode, useContext } from "react";
import type { AccessibilityRole, StyleProp, ViewStyle } from "react-native";
import { Pressable } from "./Pressable";

/** Set around cards that all have the same buttons: screen readers say whose each of them is. */
export const CardName = createContext("");

interface TouchableProps {
  /** What screen readers say in place of all that stands in it: for signs without words. */
  label?: string;
  /** What comes of a press, where the label doesn't tell. */
  hint?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  busy?: boolean;
  selected?: boolean;
  /** Whether what it opens and closes is open. */
  expanded?: boolean;
  role?: AccessibilityRole;
  /** A double tap switches it once, and not back again. */
  isSteady?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Whatever can be pressed: answers the finger at once, and is never smaller than a fingertip. */
export function Touchable({
  label,
  hint,
  role = "button",
  disabled,
  busy,
  selected,
  expanded,
  isSteady,
  testID,
  style,
  onPress,
  onLongPress,
  children,
}: TouchableProps) {
  const card = useContext(CardName);
  const isNamed = !card || !label || label.includes(card);
  return (
    <Pressable
      testID={testID}
      isSteady={isSteady}
      accessibilityRole={role}
      accessibilityLabel={isNamed ? label : `${label}: ${card}`}
      accessibilityHint={hint}
      aria-disabled={disabled || busy}
      aria-busy={busy}
      aria-selected={selected}
      aria-expanded={expanded}
      aria-checked={isChecked(role) ? selected : undefined}
      // What is busy keeps the focus of whoever pressed it.
      disabled={disabled}
      style={({ pressed }) => [
        { minHeight: 44, minWidth: 44, opacity: disabled ? 0.45 : pressed ? 0.72 : 1 },
        style,
      ]}
      // Alone, or an action with optional arguments would take the system's event for one.
      onPress={onPress && !busy ? () => onPress() : undefined}
      onLongPress={onLongPress && !busy ? () => onLongPress() : undefined}
    >
      {children}
    </Pressable>
  );
}

const isChecked = (role: AccessibilityRole) => role === "checkbox" || role === "radio" || role === "switch";
