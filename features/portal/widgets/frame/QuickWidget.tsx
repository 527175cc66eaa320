/*
 * Lays out the small square tile shared by the shortcuts on the portal: a badge with an icon above
 * a title and a hint. It only arranges content and picks colours from the current look, while
 * WidgetBox supplies the size, the frame and the touch handling.
 */
import { goldLook } from "core/theme/goldLook";
import { Text } from "core/ui/Text";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { WidgetBox } from "./WidgetBox";
import { useWidgetLook } from "./widgetLook";

/**
 * The two handlers are not named in the component. They reach WidgetBox through the rest
 * properties, as would any property added here without being taken out.
 */
interface Props {
  icon: LucideIcon;
  /**
   * Fill of the badge behind a white icon. The gold look replaces both colours.
   */
  color: string;
  title: string;
  /** Describes what a press or a long press does. */
  hint: string;
  /**
   * Drawn in front of the hint, and left out if not given.
   */
  hintIcon?: LucideIcon;
  onPress: () => void;
  onLongPress?: () => void;
}

/** Small widget that opens a section of the app. */
export function QuickWidget({ icon: Icon, color, title, hint, hintIcon: HintIcon, ...actions }: Props) {
  const { name, ink, faintInk, textShadow } = useWidgetLook();
  const isGold = name === "gold";
  return (
    <WidgetBox size="1x1" style={styles.widget} {...actions}>
      <View style={[styles.badge, isGold ? styles.gold : { backgroundColor: color }]}>
        <Icon size={18} color={isGold ? ink : "#FFFFFF"} />
      </View>
      <View>
        <Text kind="strong" lines={1} style={[styles.title, { color: ink }, textShadow]}>
          {title}
        </Text>
        <View style={styles.hint}>
          {HintIcon ? <HintIcon size={11} color={faintInk} /> : null}
          <Text kind="caption" lines={1} style={[styles.words, { color: faintInk }, textShadow]}>
            {hint}
          </Text>
        </View>
      </View>
    </WidgetBox>
  );
}

/**
 * The content fills 75 of the 80 points in height: 16 padding, 2 border, 28 badge, 16 title and 13
 * hint. Larger lines would soon be clipped by the box.
 */
const styles = StyleSheet.create({
  widget: { padding: 8, justifyContent: "space-between" },
  badge: { width: 28, height: 28, borderRadius: 10, alignItems: "center", justifyContent: "center" },
  gold: { backgroundColor: goldLook.ground, borderColor: goldLook.rim, borderWidth: 1 },
  title: { fontSize: 12, lineHeight: 16 },
  hint: { flexDirection: "row", alignItems: "center", gap: 3 },
  words: { fontSize: 11, lineHeight: 13, flexShrink: 1 },
});
