/*
 * Shows a tile's name, either as plain text or on a pill, as the current tile look decides.
 */
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useTileLook } from "./useTileLook";

interface Props {
  fontSize: number;
  maxWidth: number;
  lines?: number;
  isBold?: boolean;
  children: string;
}

/** Name below a tile. */
export function TileLabel({ fontSize, maxWidth, lines = 1, isBold, children }: Props) {
  const { label: look } = useTileLook();
  // The look's text style comes last, so it can override size and weight. A font size of 11 gives
  // a line height of 14.
  return (
    <View style={look.pillStyle ? [styles.pill, look.pillStyle] : styles.plain}>
      <Text
        kind="caption"
        align="center"
        lines={lines}
        style={[
          { fontSize, lineHeight: Math.round(fontSize * 1.3), fontWeight: isBold ? "700" : "600", maxWidth },
          look.textStyle,
        ]}
      >
        {children}
      </Text>
    </View>
  );
}

/**
 * The pill's margin of 4 and padding of 2 add up to the plain margin of 6, so the text starts
 * equally far below the tile in both.
 */
const styles = StyleSheet.create({
  plain: { marginTop: 6 },
  pill: { marginTop: 4, borderRadius: 8, paddingHorizontal: 5, paddingVertical: 2 },
});
