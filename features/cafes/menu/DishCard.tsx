/*
 * Draws a dish as a row, with the picture and its badges on the left and the name, description and
 * price on the right. What appears depends on the dish record: the badges follow its two flags,
 * the struck price needs a higher old price, and an unavailable dish gets a dark cover with a
 * label. The card holds no state and leaves the reaction to a press to its parent through
 * `onPress`.
 */
import { useTranslation } from "core/language/useTranslation";
import { shades } from "core/theme/shades";
import { Card } from "core/ui/Card";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Flame from "lucide-react-native/icons/flame";
import Leaf from "lucide-react-native/icons/leaf";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import type { CafeDish } from "../cafeRecords";
import { DishPicture } from "../DishPicture";
import { useRoubles } from "../useRoubles";

/** A dish on the menu. Sold-out dishes stay visible but can't be opened. */
export function DishCard({ dish, onPress }: { dish: CafeDish; onPress: () => void }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  const { colors, onAccent } = useTheme();
  // The old price appears if it is higher than the current one: 450 against 390 shows both, while
  // 390 against 390 shows one. A missing old price fails the comparison too, so it needs no check
  // of its own.
  const { name, description, price, oldPrice, imageUrl, isAvailable, isVegetarian, isSpicy } = dish;
  // Order matters here: the sold-out cover comes last, so it is drawn over the picture and its
  // badges. The plus is a plain view without a handler, so a press on it counts as a press on the
  // card.
  return (
    <Card onPress={onPress} disabled={!isAvailable} style={styles.card}>
      <View>
        <DishPicture url={imageUrl} width={120} height={140} />
        <View style={styles.badges}>
          {isVegetarian ? <Badge icon={Leaf} name={t("cafe.dish.vegetarian")} color="#16A34A" /> : null}
          {isSpicy ? <Badge icon={Flame} name={t("cafe.dish.spicy")} color="#DC2626" /> : null}
        </View>
      </View>
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {name}
        </Text>
        <Text kind="caption" tone="secondary" lines={2}>
          {description}
        </Text>
        <View style={styles.foot}>
          <View style={styles.prices}>
            <Text kind="heading" isHeading={false} tone="accent">
              {roubles(price)}
            </Text>
            {oldPrice > price ? (
              <Text kind="caption" tone="secondary" style={styles.struck}>
                {roubles(oldPrice)}
              </Text>
            ) : null}
          </View>
          <View style={[styles.plus, { backgroundColor: colors.accent }]}>
            <Plus size={18} color={onAccent} />
          </View>
        </View>
      </View>
      {isAvailable ? null : (
        <View style={styles.over}>
          <Text kind="label" style={styles.out}>
            {t("cafe.dish.outOfStock")}
          </Text>
        </View>
      )}
    </Card>
  );
}

/**
 * The name goes to `LabelledIcon`, since the small icon has no text beside it. White suits the
 * fixed green and red passed in above, so neither colour follows the theme.
 */
const Badge = ({ icon: Icon, name, color }: { icon: typeof Leaf; name: string; color: string }) => (
  <LabelledIcon name={name} style={[styles.badge, { backgroundColor: color }]}>
    <Icon size={13} color="#FFFFFF" />
  </LabelledIcon>
);

/**
 * `over` repeats the picture's width of 120, so the texts stay uncovered; change both together.
 * `minHeight` equals the picture's height of 140, and longer texts can make the card taller, which
 * is why the cover takes 100% of the height. The auto margin of `foot` pushes the price to the
 * bottom when the texts are short.
 */
const styles = StyleSheet.create({
  card: { minHeight: 140, padding: 0, gap: 0, flexDirection: "row", overflow: "hidden" },
  badges: { position: "absolute", top: 8, left: 8, flexDirection: "row", gap: 4 },
  badge: { width: 24, height: 24, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, padding: 12, gap: 4 },
  foot: { marginTop: "auto", flexDirection: "row", alignItems: "center", gap: 8 },
  prices: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 8 },
  struck: { textDecorationLine: "line-through" },
  plus: { width: 32, height: 32, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  over: {
    position: "absolute",
    top: 0,
    left: 0,
    width: 120,
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: shades.words,
  },
  out: { color: "#FFFFFF", textAlign: "center", textTransform: "uppercase", letterSpacing: 0.5 },
});
