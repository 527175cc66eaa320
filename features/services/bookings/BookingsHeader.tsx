/*
 * Puts a title, a detail text and a badge with the formatted number of bookings into the common
 * header.
 */
import { useFormat } from "core/language/useFormat";
import { Header } from "core/ui/Header";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  detail: string;
  /** Number of bookings. Undefined until loaded. */
  count: number | undefined;
}

export function BookingsHeader({ title, detail, count }: Props) {
  const { colors } = useTheme();
  const { number } = useFormat();
  // Compared with undefined, not tested for truth, so a loaded count of 0 still gets its badge.
  const badge =
    count === undefined ? undefined : (
      <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
        <Text kind="strong">{number(count)}</Text>
      </View>
    );
  return <Header title={title} detail={detail} actions={badge} />;
}

/**
 * A short number gives a circle, 36 wide with radius 18; a longer one widens it to a pill.
 */
const styles = StyleSheet.create({
  badge: {
    minWidth: 36,
    height: 36,
    borderRadius: 18,
    marginRight: 10,
    paddingHorizontal: 10,
    alignItems: "center",
    justifyContent: "center",
  },
});
