/*
 * Presents what is known about a dish as a name, a description and rows of small pills. Details
 * without a value are left out, so two dishes can show quite different sets. The dietary pills are
 * coloured, while the measured ones use the neutral default colours.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Clock from "lucide-react-native/icons/clock";
import Flame from "lucide-react-native/icons/flame";
import Leaf from "lucide-react-native/icons/leaf";
import Scale from "lucide-react-native/icons/scale";
import WheatOff from "lucide-react-native/icons/wheat-off";
import Zap from "lucide-react-native/icons/zap";
import { StyleSheet, View } from "react-native";
import type { CafeDish } from "../cafeRecords";

/** Name, price and details such as weight, calories and cooking time. */
export function DishFacts({ dish }: { dish: CafeDish }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // The three numbers are compared with 0 and not just tested for truth: `weight && …` would yield
  // a bare 0, which React Native can't render outside a text element. A cooking time of 15 becomes
  // "~15" and the unit.
  const { name, description, isVegetarian, isSpicy, isGlutenFree, weight, calories, cookingTime } = dish;
  return (
    <View style={styles.facts}>
      <Text kind="display" isTitle style={styles.name} selectable>
        {name}
      </Text>
      <View style={styles.row}>
        {isVegetarian ? (
          <Pill icon={Leaf} text={t("cafe.dish.vegetarian")} color={inks.success} edge={colors.success} />
        ) : null}
        {isSpicy ? (
          <Pill icon={Flame} text={t("cafe.dish.spicy")} color={inks.danger} edge={colors.danger} />
        ) : null}
        {isGlutenFree ? (
          <Pill icon={WheatOff} text={t("cafe.dish.glutenFree")} color={inks.warning} edge={colors.warning} />
        ) : null}
      </View>
      {description ? (
        <Text tone="secondary" selectable>
          {description}
        </Text>
      ) : null}
      <View style={styles.row}>
        {weight > 0 ? <Pill icon={Scale} text={`${weight} ${t("cafe.dish.weight")}`} /> : null}
        {calories > 0 ? <Pill icon={Zap} text={`${calories} ${t("cafe.dish.kcal")}`} /> : null}
        {cookingTime > 0 ? <Pill icon={Clock} text={`~${cookingTime} ${t("cafe.dish.mins")}`} /> : null}
      </View>
    </View>
  );
}

/**
 * The colours are optional as a pair: `color` is for icon and text, `edge` for the border. The
 * dietary pills take the first from `inks` and the second from `colors`.
 */
interface PillProps {
  icon: LucideIcon;
  text: string;
  color?: string;
  edge?: string;
}

/**
 * `icon` is renamed to a capitalised name because JSX treats lowercase tags as built-in elements.
 * Without `color` the icon turns secondary, while the text gets no override and keeps the colour
 * of its kind.
 */
function Pill({ icon: Icon, text, color, edge }: PillProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.pill, { borderColor: edge ?? colors.border, backgroundColor: colors.surface }]}>
      <Icon size={14} color={color ?? colors.textSecondary} />
      <Text kind="label" style={color !== undefined && { color }}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The rows wrap, so long translations move pills to the next line instead of squeezing them. The
 * radius of 16 is half the minimum height of 32, which gives round ends.
 */
const styles = StyleSheet.create({
  facts: { gap: 12 },
  name: { fontSize: 27, lineHeight: 35 },
  row: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    minHeight: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
  },
});
