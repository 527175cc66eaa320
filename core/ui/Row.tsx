import type { LucideIcon } from "lucide-react-native";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { IconTile } from "./IconTile";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useLargeFont } from "./useLargeFont";
import { type Tone, useTheme } from "./useTheme";

interface Props {
  title: string;
  detail?: string;
  /** Content before the text: an icon, or an element such as an avatar. */
  icon?: LucideIcon;
  start?: ReactNode;
  /** Content after the text, replacing the arrow. */
  end?: ReactNode;
  tone?: Tone;
  onPress?: () => void;
  selected?: boolean;
  /** For a row that expands: whether the content below it is open. */
  expanded?: boolean;
  disabled?: boolean;
}

/** Row of a list or menu. With a large font size the icon is left out. */
export function Row({
  title,
  detail,
  icon: Icon,
  start,
  end,
  tone = "primary",
  onPress,
  selected,
  expanded,
  disabled,
}: Props) {
  const { colors } = useTheme();
  const isLarge = useLargeFont();
  const Chevron = expanded ? ChevronDown : ChevronRight;
  const look = [styles.row, isLarge && styles.wrapping];
  const content = (
    <>
      {Icon && !isLarge && <IconTile icon={Icon} tone={tone === "primary" ? "accent" : tone} />}
      {start}
      <View style={[styles.texts, isLarge && styles.wide]}>
        <Text kind="strong" tone={tone} lines={2}>
          {title}
        </Text>
        {detail ? (
          <Text kind="caption" tone="secondary" lines={2}>
            {detail}
          </Text>
        ) : null}
      </View>
      {end ?? (onPress ? <Chevron size={20} color={colors.textSecondary} /> : null)}
    </>
  );
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Touchable onPress={onPress} selected={selected} expanded={expanded} disabled={disabled} style={look}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 60, paddingVertical: 8, flexDirection: "row", alignItems: "center", gap: 14 },
  texts: { flex: 1, gap: 1 },
  // With a large font size the value wraps below the text if there is no room next to it.
  wrapping: { flexWrap: "wrap", justifyContent: "flex-end" },
  wide: { minWidth: 160 },
});
