/*
 * Shows how many calls are waiting, as a link or as a plain note. Both forms share the same
 * content and style; whether onPress is given decides between them. The note has the role of a
 * status, the link gets a label and an arrow.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import CircleAlert from "lucide-react-native/icons/circle-alert";
import { StyleSheet, View } from "react-native";

interface Props {
  count: number;
  /** Opens the calls. Undefined on the screen that lists them. */
  onPress?: () => void;
}

/** Number of waiting calls. Renders nothing if there are none. */
export function WaitingBanner({ count, onPress }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // Must stay below the hooks: React needs the same hooks in every render, also when the count
  // drops to 0.
  if (count === 0) return null;
  // Just two forms: 1 takes the first, 2 and more the second.
  const text = count === 1 ? "cafe.staff.waiterCalls.alert_one" : "cafe.staff.waiterCalls.alert_many";
  // Used twice, as the visible text and as the link's label.
  const words = t(text, { count });
  const content = (
    <>
      <CircleAlert size={20} color={inks.warning} />
      <Text kind="strong" tone="warning" style={styles.text}>
        {words}
      </Text>
    </>
  );
  const style = [styles.banner, { backgroundColor: colors.accentSoft }];
  if (!onPress)
    return (
      <View role="status" style={style}>
        {content}
      </View>
    );
  return (
    <Touchable label={words} onPress={onPress} style={style}>
      {content}
      <ChevronRight size={20} color={inks.warning} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    marginHorizontal: 16,
    marginTop: 8,
    padding: 12,
    borderRadius: 14,
  },
  text: { flex: 1 },
});
