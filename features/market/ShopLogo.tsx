import { getMediaUrl } from "core/api/media";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";

interface Props {
  /** As the server gives it. */
  url: string;
  size?: number;
}

/** A shop's sign in a circle. */
export function ShopLogo({ url, size = 44 }: Props) {
  const { colors, inks } = useTheme();
  const source = getMediaUrl(url);
  return (
    <View
      aria-hidden
      style={[
        styles.sign,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.accentSoft },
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
        <Store size={size / 2} color={inks.accent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sign: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
