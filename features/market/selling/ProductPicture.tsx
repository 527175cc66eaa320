/*
 * Draws a product's main image in a box, with a small status label over the top left corner. The
 * image address goes through getMediaUrl, and when that gives nothing usable a package icon is
 * drawn instead. The box sets no height of its own, so the caller's style, applied last, has to
 * size it.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { FillingPicture } from "core/ui/FillingPicture";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Package from "lucide-react-native/icons/package";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { Product } from "../marketRecords";

interface Props {
  product: Product;
  style: StyleProp<ViewStyle>;
}

/** A product's picture with its status. */
export function ProductPicture({ product, style }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { mainImageUrl, status } = product;
  const source = getMediaUrl(mainImageUrl);
  // Only "active" gets a translated label and the green background. Another status, such as
  // "draft", would appear as its raw text on amber.
  const isActive = status === "active";
  return (
    <View style={[styles.picture, { backgroundColor: colors.accentSoft }, style]}>
      {source ? (
        <FillingPicture address={source} />
      ) : (
        <Package size={32} strokeWidth={1.4} color={colors.textSecondary} />
      )}
      <Text kind="caption" lines={1} style={[styles.status, isActive ? styles.active : styles.other]}>
        {isActive ? t("market.seller.active") : status}
      </Text>
    </View>
  );
}

/**
 * The label is positioned absolutely, so it lies over the centred picture or icon without shifting
 * it.
 */
const styles = StyleSheet.create({
  picture: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  status: {
    position: "absolute",
    top: 6,
    left: 6,
    paddingHorizontal: 7,
    borderRadius: 8,
    overflow: "hidden",
    color: "#FFFFFF",
    fontSize: 11,
    lineHeight: 18,
    fontWeight: "700",
  },
  // Darker than the theme's green and amber, for enough contrast with white text.
  active: { backgroundColor: "#15803D" },
  other: { backgroundColor: "#B45309" },
});
