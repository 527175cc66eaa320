/*
 * Draws a pressable circle around a single icon. `Touchable` gets the label and the selected, busy
 * and disabled states, while the drawing here depends on `busy`, `selected` and `filled`. While
 * busy, a spinner in the same colour takes the icon's place.
 */
import type { LucideIcon } from "lucide-react-native";
import { ActivityIndicator, StyleSheet } from "react-native";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  icon: LucideIcon;
  /** Accessible name. */
  label: string;
  onPress: () => void;
  /** Adds a background, to stand out on pictures and colours. */
  filled?: boolean;
  color?: string;
  size?: number;
  /** Fills the icon, e.g. the heart of a liked post. */
  selected?: boolean;
  busy?: boolean;
  disabled?: boolean;
  testID?: string;
}

export function IconButton(props: Props) {
  const { icon: Icon, label, onPress, filled, color, size = 22, selected, busy, disabled, testID } = props;
  const { colors } = useTheme();
  // One colour for the outline, the fill of a selected icon and the spinner, so these can't
  // differ.
  const ink = color ?? colors.textPrimary;
  return (
    <Touchable
      testID={testID}
      label={label}
      onPress={onPress}
      selected={selected}
      busy={busy}
      disabled={disabled}
      style={[
        styles.button,
        filled && { backgroundColor: colors.surface, borderColor: colors.border, borderWidth: 1 },
      ]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <Icon size={size} color={ink} fill={selected ? ink : "none"} />
      )}
    </Touchable>
  );
}

/**
 * The size is fixed, so a smaller `size` shrinks only the icon, not the area to press, and the
 * layout stays put when the spinner appears.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
