/*
 * Lays a bar with a back button over the top of the screen content. The caller decides through
 * isOverText which of two looks applies: a bare button on a dark disc, or a filled bar with the
 * title.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import { StyleSheet, View } from "react-native";

interface Props {
  /**
   * Drawn only while isOverText is true, cut to one line.
   */
  title: string;
  /**
   * When false, the bar has no background and the icon is white, so the disc keeps it readable on
   * a picture.
   */
  isOverText: boolean;
}

/** The way back, over the cover; with the title once the cover is scrolled away. */
export function BackBar({ title, isOverText }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={[styles.bar, isOverText && { backgroundColor: colors.background }]}>
      <View style={!isOverText && styles.round}>
        <IconButton
          icon={ChevronLeft}
          label={t("common.back")}
          color={isOverText ? undefined : "#FFFFFF"}
          size={26}
          onPress={() => goBackOr("TravelHome")}
        />
      </View>
      {isOverText ? (
        <Text kind="heading" lines={1} style={styles.title}>
          {title}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The bar spans the full width, so box-none lets touches beside the button reach the content
 * below.
 */
const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    minHeight: 56,
    paddingHorizontal: 10,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    pointerEvents: "box-none",
  },
  round: { borderRadius: 22, backgroundColor: "rgba(10,10,20,0.45)" },
  title: { flex: 1, paddingRight: 12 },
});
