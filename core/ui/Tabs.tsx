/*
 * Renders one equally wide button per tab and highlights the one that equals `value`. The parent
 * holds the choice and shows the matching content; a press only reports the tab.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props<Tab extends string> {
  /**
   * Each string is also the React key and the end of the `testID`, so it must be unique and is
   * best kept apart from the translated title.
   */
  tabs: readonly Tab[];
  value: Tab;
  titleOf: (tab: Tab) => string;
  /**
   * Also called when the chosen tab is pressed again.
   */
  onChange: (tab: Tab) => void;
  /** Prefix of each tab's `testID`: "rooms-tab-my". */
  testID?: string;
}

/** Tab bar for two or three views of the same content. */
export function Tabs<Tab extends string>({ tabs, value, titleOf, onChange, testID }: Props<Tab>) {
  const { colors, onAccent } = useTheme();
  return (
    <View
      role="tablist"
      style={[styles.bar, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      {tabs.map((tab) => {
        // If `value` matches none of the tabs, none is highlighted.
        const isChosen = tab === value;
        return (
          <Touchable
            key={tab}
            role="tab"
            testID={testID && `${testID}-${tab}`}
            selected={isChosen}
            onPress={() => onChange(tab)}
            style={[styles.tab, isChosen && { backgroundColor: colors.accent }]}
          >
            <Text kind="strong" align="center" lines={1} style={isChosen && { color: onAccent }}>
              {titleOf(tab)}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", borderWidth: 1, borderRadius: 16, padding: 4, gap: 4 },
  tab: { flex: 1, alignItems: "center", justifyContent: "center", borderRadius: 12, paddingHorizontal: 8 },
});
