/*
 * Draws two tabs of equal width and reports the pressed one through `onChange`. The selected tab
 * comes from `value`, so the highlight moves only when the parent passes the new scope back.
 */
import { useTranslation } from "core/language/useTranslation";
import { Blur } from "core/ui/Blur";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { CircleScope } from "../videoCirclesService";

interface Props {
  value: CircleScope;
  onChange: (scope: CircleScope) => void;
}

/** Switches between all circles and those of friends. */
export function ScopeTabs({ value, onChange }: Props) {
  const { t } = useTranslation();
  const { colors, dark } = useTheme();
  // Keyed by scope, so a tab's title is found with the same value that `onChange` reports.
  const titles = { all: t("videoCircles.feed"), friends: t("videoCircles.friendsCircles") };
  // The blur comes before the tabs because later siblings are drawn on top of earlier ones.
  return (
    <View
      role="tablist"
      style={[
        styles.strip,
        { borderColor: colors.border, backgroundColor: dark ? "rgba(0,0,0,0.25)" : "rgba(255,255,255,0.5)" },
      ]}
    >
      <Blur mode={dark ? "dark" : "light"} />
      {(["all", "friends"] as const).map((scope) => {
        const isChosen = scope === value;
        return (
          <Touchable
            key={scope}
            role="tab"
            selected={isChosen}
            onPress={() => onChange(scope)}
            style={[styles.tab, isChosen && styles.chosen]}
          >
            <Text kind="strong" align="center" lines={1} style={isChosen && styles.ink}>
              {titles[scope]}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * `overflow` clips the blur to the strip's rounded corners. The tabs have a smaller radius than
 * the strip, so their corners roughly follow its own across the padding of 4.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: "row", borderWidth: 1, borderRadius: 16, padding: 4, gap: 4, overflow: "hidden" },
  tab: { flex: 1, alignItems: "center", justifyContent: "center", borderRadius: 12, paddingHorizontal: 8 },
  chosen: { backgroundColor: "#EA580C" },
  ink: { color: inkOnBright },
});
