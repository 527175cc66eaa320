import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import { ActivityIndicator, StyleSheet } from "react-native";

interface Props {
  icon: LucideIcon;
  title: string;
  /** Whom it is about, for those who can't see the row. */
  name: string;
  onPress: () => void;
  /** The one for which people open the list. */
  isMain?: boolean;
  busy: boolean;
  disabled?: boolean;
}

export function MemberButton({ icon: Icon, title, name, onPress, isMain, busy, disabled }: Props) {
  const { brand } = useTheme();
  return (
    <Touchable
      label={`${title}: ${name}`}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      style={[styles.button, { backgroundColor: isMain ? brand.colors.primary : brand.colors.secondary }]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={inkOnBright} />
      ) : (
        <>
          <Icon size={16} color={inkOnBright} />
          <Text kind="label" lines={1} style={styles.title}>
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
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
  },
  title: { color: inkOnBright },
});
