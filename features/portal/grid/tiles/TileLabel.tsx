import { Text } from "core/ui/Text";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { PortalLabelVisuals } from "./iconLook";

interface Props {
  look: PortalLabelVisuals;
  fontSize: number;
  maxWidth: number;
  lines?: number;
  isBold?: boolean;
  /** Where the ground asks for a pill. */
  pillStyle?: ViewStyle;
  children: string;
}

/** The name below a tile. */
export function TileLabel({ look, fontSize, maxWidth, lines = 1, isBold, pillStyle, children }: Props) {
  return (
    <View style={look.pillStyle ? [styles.pill, look.pillStyle, pillStyle] : styles.plain}>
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

const styles = StyleSheet.create({
  plain: { marginTop: 6 },
  pill: { marginTop: 4, borderRadius: 8, paddingHorizontal: 8, paddingVertical: 3 },
});
