/*
 * Lays out an icon beside a column with an optional strong title and an optional quieter text. The
 * column takes the remaining width, so long text wraps beside the icon. ZevoText picks its ink
 * from the surrounding card, whereas the icon keeps the colour passed in.
 */
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "./colors";
import { ZevoText } from "./ZevoText";

interface Props {
  icon: LucideIcon;
  color?: string;
  /** Shown above the text in a larger font size. */
  title?: string;
  /**
   * An empty string counts as no text and renders nothing.
   */
  children?: string;
}

export function IconLine({ icon: Icon, color = ZEVO_COLORS.gold, title, children }: Props) {
  return (
    <View style={styles.line}>
      <Icon size={20} color={color} style={styles.icon} />
      <View style={styles.texts}>
        {title ? <ZevoText kind="strong">{title}</ZevoText> : null}
        {children ? (
          <ZevoText kind="label" quiet style={styles.text}>
            {children}
          </ZevoText>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 12 },
  icon: { marginTop: 1 },
  texts: { flex: 1, gap: 4 },
  text: { fontWeight: "400", lineHeight: 21 },
});
