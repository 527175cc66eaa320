import { View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { encode } from "uqr";

interface Props {
  value: string;
  size: number;
  /** Alternative text. */
  label: string;
  color?: string;
  background?: string;
  /** Margin around the code, which scanners need on a busy background. */
  quietZone?: number;
}

export function QrCode({ value, size, label, color = "#000000", background, quietZone = 0 }: Props) {
  const { data, size: modules } = encode(value, { border: 0 });
  // Slightly enlarged to avoid gaps between the squares.
  const square = "h1.04v1.04h-1.04z";
  const dark = data.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}${square}` : [])));
  return (
    <View
      role="img"
      aria-label={label}
      style={{ width: size, height: size, padding: quietZone, backgroundColor: background }}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${modules} ${modules}`}>
        <Path d={dark.join("")} fill={color} />
      </Svg>
    </View>
  );
}
