/*
 * Lays a back button over the top of a page and switches between two looks. While `isShown` is
 * false, the bar is transparent and the white arrow sits on a dark disc; otherwise the bar gets a
 * background, a border and the title. It doesn't follow the scrolling itself: the parent decides
 * when to switch.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import { StyleSheet, View } from "react-native";

export const coverHeight = 240;

/** The way back, over the cover; with the cafe's name once the cover is scrolled away. */
export function TopBar({ title, isShown }: { title: string; isShown: boolean }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View
      style={[
        styles.bar,
        isShown && [styles.solid, { backgroundColor: colors.background, borderColor: colors.border }],
      ]}
    >
      <View style={!isShown && styles.round}>
        <IconButton
          icon={ChevronLeft}
          label={t("common.back")}
          color={isShown ? undefined : "#FFFFFF"}
          onPress={() => goBackOr("CafeHome")}
          size={26}
        />
      </View>
      {isShown ? (
        <Text kind="title" lines={1} align="center" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {isShown ? <View style={styles.balance} /> : null}
    </View>
  );
}

/**
 * With `box-none`, touches beside the button and title reach the page behind the bar. `balance` is
 * an empty view as wide as the 44 disc that a radius of 22 suggests, so the title is centred in
 * the bar and not just in the space right of the arrow.
 */
const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    minHeight: 56,
    paddingHorizontal: 8,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    pointerEvents: "box-none",
  },
  solid: { borderBottomWidth: StyleSheet.hairlineWidth },
  round: { borderRadius: 22, backgroundColor: "rgba(10, 10, 20, 0.45)" },
  title: { flex: 1, fontSize: 19, lineHeight: 26 },
  balance: { width: 44 },
});
