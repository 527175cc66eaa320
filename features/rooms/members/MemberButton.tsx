/*
 * Draws a small button with an icon and a title, in bright colours for the main action and
 * outlined otherwise. While busy, a spinner replaces the content, but the label for screen readers
 * stays.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import { ActivityIndicator, StyleSheet } from "react-native";

interface Props {
  icon: LucideIcon;
  title: string;
  /** Name of the person, for screen readers. */
  name: string;
  onPress: () => void;
  /** Highlights the main action. */
  isMain?: boolean;
  busy: boolean;
  disabled?: boolean;
}

export function MemberButton({ icon: Icon, title, name, onPress, isMain, busy, disabled }: Props) {
  const { brand, colors, inks } = useTheme();
  // One colour for the icon, title and spinner, so that each is readable on the chosen background.
  const ink = isMain ? inkOnBright : inks.secondary;
  const look = isMain
    ? { backgroundColor: brand.colors.primary, borderColor: brand.colors.primary }
    : { borderColor: colors.border };
  // The person's name tells apart the same action on different rows, as in "Remove: Anna". The
  // tests find buttons by this label.
  return (
    <Touchable
      label={`${title}: ${name}`}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      style={[styles.button, look]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <>
          <Icon size={16} color={ink} />
          <Text kind="label" lines={1} style={{ color: ink }}>
            {title}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    paddingHorizontal: 12,
    borderRadius: 14,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
  },
});
