import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Props {
  isFollowing: boolean;
  onPress: () => void;
  /** What it says to those who don't follow yet, and to those who do. */
  titles: readonly [string, string];
  /** Is filled for those who follow. Otherwise it steps back then. */
  isFilled?: boolean;
}

export function FollowButton({ isFollowing, onPress, titles: [follow, following], isFilled }: Props) {
  const { colors, onAccent } = useTheme();
  const look = !isFollowing
    ? { borderColor: colors.accent }
    : isFilled
      ? { borderColor: colors.accent, backgroundColor: colors.accent }
      : { borderColor: colors.border };
  return (
    <Touchable label={follow} role="switch" selected={isFollowing} onPress={onPress} style={styles.button}>
      <View style={[styles.pill, look]}>
        <Text
          kind="caption"
          lines={1}
          tone={isFollowing ? "secondary" : "accent"}
          style={[styles.title, isFollowing && isFilled && { color: onAccent }]}
        >
          {isFollowing ? following : follow}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { justifyContent: "center" },
  pill: {
    height: 32,
    justifyContent: "center",
    paddingHorizontal: 10,
    borderRadius: 16,
    borderWidth: 1,
  },
  title: { fontWeight: "600" },
});
