/*
 * Draws a full-width row button whose icon, border and faint background all derive from one
 * colour. While busy, a spinner takes the icon's place.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import { ActivityIndicator, StyleSheet } from "react-native";

interface Props {
  title: string;
  /**
   * The component itself, not an element, so that the button can set its size and colour.
   */
  icon: LucideIcon;
  /** "#RRGGBB" */
  color: string;
  onPress: () => void;
  busy?: boolean;
}

/** Button with its own colour, to tell it apart from its neighbours. */
export function TintedButton({ title, icon: Icon, color, onPress, busy }: Props) {
  // Appending `1F` adds an opacity: hex 1F is 31, and 31 / 255 is about 12%. "#DC2626" becomes
  // "#DC26261F". A named or three-digit colour would give an invalid value.
  return (
    <Touchable
      label={title}
      onPress={onPress}
      busy={busy}
      style={[styles.button, { backgroundColor: `${color}1F`, borderColor: color }]}
    >
      {busy ? <ActivityIndicator color={color} /> : <Icon size={20} color={color} />}
      <Text kind="strong" style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * A minimum height rather than a fixed one lets the button grow when a long title wraps.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
  },
  title: { flex: 1 },
});
