/*
 * Draws a rounded badge with an optional sign before its title.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { type Tone, useTheme } from "./useTheme";

interface Props {
  title: string;
  /**
   * Colours the title only: the background is `accentSoft` for every tone, and the sign gets no
   * tone. An empty sign is left out, so it leaves no gap.
   */
  tone: Tone;
  /** An emoji before the text. */
  sign?: string;
}

/** Badge with a status in one or two words. */
export function StatusPill({ title, tone, sign }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.pill, { backgroundColor: colors.accentSoft }]}>
      {sign ? <Text kind="caption">{sign}</Text> : null}
      <Text kind="label" tone={tone}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    borderRadius: 14,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
});
