/*
 * Shows a dish's picture in a box of the given size, or cutlery on a tinted background when the
 * dish has no picture.
 */
import { FillingPicture } from "core/ui/FillingPicture";
import { useTheme } from "core/ui/useTheme";
import Utensils from "lucide-react-native/icons/utensils";
import { type DimensionValue, StyleSheet, View } from "react-native";
import { cafeService } from "./cafeService";

interface Props {
  url: string;
  width: DimensionValue;
  height: number;
  /**
   * Left out, the corners stay square.
   */
  radius?: number;
}

export function DishPicture({ url, width, height, radius }: Props) {
  const { colors } = useTheme();
  // The icon takes a third of the height but at most 96: a height of 120 gives 40, and 360 gives
  // 96 instead of 120.
  return (
    <View
      style={[styles.picture, { width, height, borderRadius: radius, backgroundColor: colors.accentSoft }]}
    >
      {url ? (
        <FillingPicture address={cafeService.getImageUrl(url)} />
      ) : (
        <Utensils size={Math.min(height / 3, 96)} strokeWidth={1.4} color={colors.textSecondary} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
