import {
  type LinearGradientProps,
  LinearGradient as MeasuredGradient,
} from "expo-linear-gradient/build/LinearGradient";
import { View, type ViewStyle } from "react-native";

/**
 * In browsers the kit draws every gradient twice, since its angle may depend on the size that it gets. Those that run
 * straight across or down need no size, and lists are full of them. metro.config.js puts this in the kit's place.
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
