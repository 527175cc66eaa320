/*
 * Draws a pill-shaped switch that shows whether a channel or user is followed and hands presses to
 * the caller. It keeps no state of its own: label, border, fill and text colour follow from
 * `isFollowing`, so the label stays as it is until the parent passes a new value.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Props {
  /** Name of the followed channel or user, for screen readers. */
  name: string;
  isFollowing: boolean;
  onPress: () => void;
  /** Replaces the usual "follow" label. */
  title?: string;
  /** Filled while following; otherwise the button turns plain then. */
  isFilled?: boolean;
}

export function FollowButton({ name, isFollowing, onPress, title, isFilled }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  // Screen readers get this text in both states, since on or off goes to `selected`. Only the
  // visible caption switches to the "subscribed" wording.
  const follow = title ?? t("portal.channelsHub.subscribe");
  // `isFilled` matters only while following.
  const look = !isFollowing
    ? { borderColor: colors.accent, backgroundColor: colors.accentSoft }
    : isFilled
      ? { borderColor: colors.accent, backgroundColor: colors.accent }
      : { borderColor: colors.border };
  return (
    <Touchable
      label={`${follow}, ${name}`}
      role="switch"
      isSteady
      selected={isFollowing}
      onPress={onPress}
      style={styles.area}
    >
      <View style={[styles.pill, look]}>
        <Text
          kind="caption"
          lines={1}
          tone={isFollowing ? "secondary" : "accent"}
          style={[styles.text, isFollowing && isFilled && { color: onAccent }]}
        >
          {isFollowing ? t("portal.channelsHub.subscribed") : follow}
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
