/*
 * Draws a fixed 60-point square for a dish: the image if its address leads to a source, otherwise
 * an icon on the same soft background, so a row keeps its layout either way.
 */
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import { cafeService } from "../cafeService";

/** A dish's picture, or a sign where it has none. */
export function DishPicture({ url }: { url: string }) {
  const { colors, inks } = useTheme();
  // An empty result selects the icon. The source also serves as recyclingKey, so a view reused for
  // another dish drops the old image first.
  const source = cafeService.getImageUrl(url);
  return (
    <View aria-hidden style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
      {source ? (
        <Image
          source={source}
          recyclingKey={source}
          style={StyleSheet.absoluteFill}
          transition={120}
          alt=""
        />
      ) : (
        <Utensils size={24} color={inks.accent} strokeWidth={1.6} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: 60,
    height: 60,
    borderRadius: 14,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
});
