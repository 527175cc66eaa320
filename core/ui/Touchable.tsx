import { createContext, type ReactNode, useContext } from "react";
import type { AccessibilityRole, StyleProp, ViewStyle } from "react-native";
import { Pressable } from "./Pressable";

/**
 * Name of the surrounding card, added to the labels of its buttons for screen readers, if all cards have the same
 * buttons.
 */
export const CardName = createContext("");

interface TouchableProps {
  /** Accessible name, which replaces the content for screen readers. For icons without text. */
  label?: string;
  /** Accessibility hint: the result of a press, if the label doesn't say it. */
  hint?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  busy?: boolean;
  selected?: boolean;
  /** Whether the content that it toggles is open. */
  expanded?: boolean;
  role?: AccessibilityRole;
  /** A double tap switches the toggle only once, not back again. */
  isSteady?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Base of everything pressable: gives immediate feedback, and is at least as large as a fingertip. */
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
      // A busy button stays enabled to keep the focus.
      disabled={disabled}
      style={({ pressed }) => [
        { minHeight: 44, minWidth: 44, opacity: disabled ? 0.45 : pressed ? 0.72 : 1 },
        style,
      ]}
      // Without the event, which an action with optional parameters would take for its first one.
      onPress={onPress && !busy ? () => onPress() : undefined}
      onLongPress={onLongPress && !busy ? () => onLongPress() : undefined}
    >
      {children}
    </Pressable>
  );
}

const isChecked = (role: AccessibilityRole) => role === "checkbox" || role === "radio" || role === "switch";
