import {
  type LinearGradientProps,
  LinearGradient as MeasuredGradient,
} from "expo-linear-gradient/build/LinearGradient";
import { View, type ViewStyle } from "react-native";

/**
 * Replaces expo-linear-gradient in browsers (see metro.config.js). That package renders each gradient twice, as its
 * angle may depend on the size. Horizontal and vertical ones don't need the size, and lists contain many of them.
 */
export function LinearGradient(props: LinearGradientProps) {
  const { colors, locations, start, end, style, ...view } = props;
  const [fromX, fromY] = readPoint(start) ?? [0, 0];
  const [toX, toY] = readPoint(end) ?? [0, 1];
  if (fromX !== toX && fromY !== toY) return <MeasuredGradient {...props} />;
  const angle = 90 + (Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI;
  const stops = colors.map((color, index) => {
    const place = locations?.[index];
    return place === undefined ? String(color) : `${String(color)} ${100 * place}%`;
  });
  const backgroundImage = `linear-gradient(${angle}deg, ${stops.join(", ")})`;
  return <View {...view} style={[style, { backgroundImage } as ViewStyle]} />;
}

const readPoint = (point: LinearGradientProps["start"]) =>
  point && ("x" in point ? ([point.x, point.y] as const) : point);
