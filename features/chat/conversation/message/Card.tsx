/*
 * Lays out a round icon, a title above a detail line and an optional element at the end, in colors
 * handed in by the caller. The content is built once and then wrapped in a touchable or a plain
 * view, depending on whether there is an action.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { BubbleColors } from "../look/chatLook";

interface Props {
  icon: LucideIcon;
  title: string;
  detail: string;
  /** Shown after the detail. */
  mark?: ReactNode;
  end?: ReactNode;
  colors: BubbleColors;
  onPress?: () => void;
}

/** Card for a file, a video or a contact in a message. */
export function Card({ icon: Icon, title, detail, mark, end, colors, onPress }: Props) {
  const content = (
    <>
      <View style={[styles.icon, { borderColor: colors.borderColor }]}>
        <Icon size={20} color={colors.text} />
      </View>
      <View style={styles.texts}>
        <Text kind="strong" lines={1} style={{ color: colors.text }}>
          {title}
        </Text>
        <View style={styles.line}>
          <Text kind="caption" lines={1} style={[styles.detail, { color: colors.subText }]}>
            {detail}
          </Text>
          {mark}
        </View>
      </View>
      {end}
    </>
  );
  // Without an action the card is a plain view, so it gives no touch feedback that leads nowhere.
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <Touchable onPress={onPress} style={styles.card}>
      {content}
    </Touchable>
  );
}

/**
 * The texts take the width that is left: with the 44 wide icon, an end of 32 and two gaps of 10,
 * that is 250 - 96 = 154. A long detail shrinks to leave room for the mark.
 */
const styles = StyleSheet.create({
  card: { width: 250, maxWidth: "100%", flexDirection: "row", alignItems: "center", gap: 10 },
  icon: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    backgroundColor: "rgba(128,128,128,0.16)",
    alignItems: "center",
    justifyContent: "center",
  },
  texts: { flex: 1 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  detail: { flexShrink: 1 },
});
