/*
 * Draws a square with rounded corners that holds a cafe's logo, or a cup icon when getImageUrl
 * yields no address. The whole sign is hidden from screen readers.
 */
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Coffee from "lucide-react-native/icons/coffee";
import { StyleSheet, View } from "react-native";
import { cafeService } from "./cafeService";

interface Props {
  /** As the server gives it. */
  url: string;
  size?: number;
}

/** A cafe's sign, or a cup where it has none. */
export function CafeLogo({ url, size = 64 }: Props) {
  const { colors, inks } = useTheme();
  // The fallback depends on this result, not on the raw url.
  const source = cafeService.getImageUrl(url);
  // Everything scales with the size: 64 gives corners of 16 and a cup of 32. The recycling key
  // keeps a reused view from showing the previous cafe's logo while the new one loads.
  return (
    <View
      aria-hidden
      style={[
        styles.sign,
        { width: size, height: size, borderRadius: size / 4, backgroundColor: colors.accentSoft },
      ]}
    >
      {source ? (
        <Image
          source={source}
          recyclingKey={source}
          style={StyleSheet.absoluteFill}
          transition={120}
          alt=""
        />
      ) : (
        <Coffee size={size / 2} color={inks.accent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sign: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
