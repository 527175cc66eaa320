import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { Blur } from "core/ui/Blur";
import { MaxFontScale } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { PortalWidgetSize } from "../../layout/portalLayout";
import { useWidgetLook } from "./widgetLook";

interface Props {
  size: PortalWidgetSize;
  /** Label for screen readers, which replaces the texts. */
  label?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  /** Padding and layout of the content. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Box that all widgets share. Their content gets matching colours from `useWidgetLook`. */
export function WidgetBox({ size, label, onPress, onLongPress, style, children }: Props) {
  const { name, box } = useWidgetLook();
  const policy = useVisualPolicy();
  const [width, height] = widgetSides[size];
  const look = [styles.box, { width, height, borderRadius: size === "1x1" ? 18 : 20 }, box, style];
  const content = (
    <MaxFontScale value={1}>
      {name === "overImage" && policy.enableBlur ? (
        <Blur amount={getBlurAmountForPolicy(policy, 10)} mode="dark" />
      ) : null}
      {children}
    </MaxFontScale>
  );
  if (!onPress) {
    return (
      <View accessible={label !== undefined} accessibilityLabel={label} style={look}>
        {content}
      </View>
    );
  }
  return (
    // Without a handler a long press would count as a press when released. Long presses also start edit mode.
    <Touchable label={label} onPress={onPress} onLongPress={onLongPress ?? ignore} style={look}>
      {content}
    </Touchable>
  );
}

const ignore = () => {};

/** Width and height in points. A wide widget is as wide as two small ones with their gap. */
const widgetSides: Record<PortalWidgetSize, [number, number]> = {
  "1x1": [80, 80],
  "2x1": [168, 80],
  "2x2": [168, 168],
};

const styles = StyleSheet.create({ box: { borderWidth: 1, overflow: "hidden" } });
