/*
 * Shows the service categories as a group of round radio buttons. The choice is not kept here: the
 * parent passes the current value and receives the pressed category through `onChange`. Icons and
 * labels come from the shared category helpers.
 */
import { useTranslation } from "core/language/useTranslation";
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { getCategoryIcon, nameCategory } from "../categoryLook";
import { categories } from "../serviceRecords";

/**
 * `value` is "all" or one of `categories`; with anything else no circle is highlighted.
 */
interface Props {
  value: string;
  onChange: (category: string) => void;
}

/**
 * "all" is put in front here, so `categories` must not contain it, or two circles would share a
 * key.
 */
export function CategoryCircles({ value, onChange }: Props) {
  return (
    <SideBySide gap={8} role="radiogroup">
      {["all", ...categories].map((category) => (
        <Circle
          key={category}
          category={category}
          isChosen={category === value}
          onPress={() => onChange(category)}
        />
      ))}
    </SideBySide>
  );
}

interface CircleProps {
  category: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The gradient is laid over the surface colour only when chosen, and the icon switches to
 * `onAccent` to stay readable on it.
 */
function Circle({ category, isChosen, onPress }: CircleProps) {
  const { t } = useTranslation();
  const { colors, role, onAccent } = useTheme();
  const Icon = getCategoryIcon(category);
  const name = nameCategory(category, t);
  return (
    <Touchable role="radio" selected={isChosen} onPress={onPress} style={styles.item}>
      <View style={[styles.circle, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        {isChosen ? (
          <LinearGradient
            colors={[role.accent, role.accentStrong]}
            style={[StyleSheet.absoluteFill, styles.fill]}
          />
        ) : null}
        <Icon size={22} color={isChosen ? onAccent : colors.textSecondary} />
      </View>
      <Text kind="caption" tone={isChosen ? "accent" : "secondary"} align="center" lines={1}>
        {name}
      </Text>
    </Touchable>
  );
}

/**
 * A radius of 27 is half of 54, which makes the circle, and `overflow` clips the square gradient
 * to it. The three numbers have to change together.
 */
const styles = StyleSheet.create({
  // Browsers would draw it over the icon.
  fill: { zIndex: -1 },
  item: { minWidth: 68, alignItems: "center", gap: 6 },
  circle: {
    width: 54,
    height: 54,
    borderRadius: 27,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
});
