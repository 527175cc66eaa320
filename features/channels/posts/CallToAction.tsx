/*
 * Shows a post's action button, whose label and effect both come from callToAction. The label
 * decides whether there is a button: a ctaType without one renders nothing. The payload is read
 * only on press, so a post with a broken payload still shows its button and explains the problem
 * afterwards.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import { StyleSheet } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { getChannelPostCtaLabel, handleChannelPostCta } from "./callToAction";

/** The post's button for ordering or booking. Most posts have none. */
export function CallToAction({ post }: { post: ChannelPost }) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const title = getChannelPostCtaLabel(post, t);
  if (!title) return null;
  // Only two types have a label and get past the check above, so anything other than
  // "book_service" is "order_products" here.
  const Icon = post.ctaType === "book_service" ? CalendarDays : ShoppingBag;
  return (
    <Touchable
      onPress={() => handleChannelPostCta(post)}
      style={[styles.button, { backgroundColor: colors.accent }]}
    >
      <Icon size={16} color={onAccent} />
      <Text kind="label" lines={1} style={[styles.title, { color: onAccent }]}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 7,
    paddingHorizontal: 18,
    borderRadius: 22,
  },
  title: { fontWeight: "700" },
});
