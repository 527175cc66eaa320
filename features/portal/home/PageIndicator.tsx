/*
 * Draws one dot for each page and a line of text below, coloured for the background that is shown.
 * It only displays the page it is given. It lies over the bottom edge of its parent and lets
 * touches through, so it can't switch pages itself.
 */
import { useTranslation } from "core/language/useTranslation";
import { MaxFontScale, Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { useGround } from "./background/ground";
import type { PortalPageName } from "./pages/SwitchLog";

/**
 * The order of the names is the order of the dots from left to right.
 */
const pages = ["portal", "widgets"] as const;

/** Page indicator at the bottom of the portal, with a hint about swiping. */
export function PageIndicator({ page }: { page: PortalPageName }) {
  const { t } = useTranslation();
  const { isDark } = useGround();
  const { brand, inks } = useTheme("light");
  // Colour of the dots of pages that are not open, translucent so that they stay weaker than the
  // brand colour.
  const unlit = isDark ? "rgba(255,255,255,0.45)" : "rgba(15,23,42,0.28)";
  return (
    <View style={styles.indicator}>
      <View style={styles.dots}>
        {pages.map((name) => (
          <View
            key={name}
            style={[styles.dot, { backgroundColor: name === page ? brand.colors.primary : unlit }]}
          />
        ))}
      </View>
      <MaxFontScale value={1.2}>
        <Text
          kind="caption"
          lines={1}
          style={[styles.hint, isDark ? styles.light : { color: inks.primary, opacity: 0.8 }]}
        >
          {t(page === "portal" ? "portal.headerHint" : "portal.widgets.returnHint")}
        </Text>
      </MaxFontScale>
    </View>
  );
}

/**
 * `pointerEvents: "none"` is needed because the indicator is positioned absolutely and would
 * otherwise take touches meant for what lies beneath it.
 */
const styles = StyleSheet.create({
  indicator: {
    position: "absolute",
    bottom: 8,
    left: 16,
    right: 16,
    alignItems: "center",
    gap: 4,
    pointerEvents: "none",
  },
  dots: { flexDirection: "row", gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  hint: { fontSize: 12, lineHeight: 16 },
  light: { color: "#FFFFFF", textShadowColor: "rgba(0,0,0,0.8)", textShadowRadius: 4 },
});
