/*
 * Draws a small pill that shows whether the user follows somebody and reports presses. It keeps no
 * state: the caller changes `isFollowing` after `onPress`, and the text and colours follow from
 * that.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Props {
  /** Whom one follows by it. */
  name: string;
  isFollowing: boolean;
  onPress: () => void;
}

/**
 * The spoken label stays "subscribe" plus the name in both states, because the switch role and
 * `selected` already tell whether it is on. The visible text does change. The name tells apart the
 * buttons of a list.
 */
export function FollowButton({ name, isFollowing, onPress }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable
      role="switch"
      label={`${t("portal.sadhuSangaHub.channelCard.subscribe")}, ${name}`}
      selected={isFollowing}
      onPress={onPress}
      style={styles.area}
    >
      <View
        style={[
          styles.pill,
          isFollowing
            ? { borderColor: colors.border }
            : { borderColor: colors.accent, backgroundColor: colors.accentSoft },
        ]}
      >
        <Text kind="caption" lines={1} tone={isFollowing ? "secondary" : "accent"} style={styles.text}>
          {t(`portal.sadhuSangaHub.channelCard.${isFollowing ? "subscribed" : "subscribe"}`)}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { justifyContent: "center" },
  pill: { minHeight: 34, borderRadius: 17, borderWidth: 1, paddingHorizontal: 12, justifyContent: "center" },
  text: { fontWeight: "700" },
});
