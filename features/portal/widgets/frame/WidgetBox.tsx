import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { Blur } from "core/ui/Blur";
import { LetterGrowth } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { PortalWidgetSize } from "../../layout/portalLayout";
import { useWidgetLook } from "./widgetLook";

interface Props {
  size: PortalWidgetSize;
  /** What screen readers say in place of its texts. */
  label?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  /** Padding and the order of what is inside. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The ground on which a widget is drawn, the same for all of them. What should look like it asks `useWidgetLook`. */
export function WidgetBox({ size, label, onPress, onLongPress, style, children }: Props) {
  const { name, box } = useWidgetLook();
  const policy = useVisualPolicy();
  const [width, height] = widgetSides[size];
  const look = [styles.box, { width, height, borderRadius: size === "1x1" ? 18 : 20 }, box, style];
  const content = (
    <LetterGrowth value={1}>
      {name === "overImage" && policy.enableBlur ? (
        <Blur amount={getBlurAmountForPolicy(policy, 10)} mode="dark" />
      ) : null}
      {children}
    </LetterGrowth>
  );
  if (!onPress) {
    return (
      <View accessible={label !== undefined} accessibilityLabel={label} style={look}>
        {content}
      </View>
    );
  }
  return (
    // Without an action a long press would count as a press in the end, and it is how the canvas is edited.
    <Touchable label={label} onPress={onPress} onLongPress={onLongPress ?? ignore} style={look}>
      {content}
    </Touchable>
  );
}

const ignore = () => {};

/** Width and height. A wide one is as long as two small ones with their gap. */
const widgetSides: Record<PortalWidgetSize, [number, number]> = {
  "1x1": [80, 80],
  "2x1": [168, 80],
  "2x2": [168, 168],
};

const styles = StyleSheet.create({ box: { borderWidth: 1, overflow: "hidden" } });
