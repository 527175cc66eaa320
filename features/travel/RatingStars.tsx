/*
 * Draws a rating as five stars. Without `onChange` the row is a single image whose label states
 * the rating. With it, each star is a radio button that reports its own number. The rating isn't
 * stored here, so the stars change only when the caller passes a new `value`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import Star from "lucide-react-native/icons/star";
import { StyleSheet, View } from "react-native";

interface Props {
  /** From 1 to 5. */
  value: number;
  /** Makes the stars selectable. */
  onChange?: (value: number) => void;
  /** What is rated, for screen readers. */
  label?: string;
  size?: number;
  /** Colours of selected and unselected stars. */
  tints?: readonly [string, string];
}

const gold = ["#FFD700", "#8A8A8E"] as const;

export function RatingStars({ value, onChange, label, size = 24, tints = gold }: Props) {
  const { t } = useTranslation();
  const draw = (star: number) => {
    // A value of 3 lights stars 1 to 3. So does 3.7, since 4 is above it: there are no half stars.
    const isLit = star <= value;
    return <Star key={star} size={size} color={tints[isLit ? 0 : 1]} fill={isLit ? tints[0] : "none"} />;
  };
  const stars = [1, 2, 3, 4, 5];
  if (!onChange)
    return (
      <View role="img" aria-label={t("calls.feedback.stars", { stars: value })} style={styles.shown}>
        {stars.map(draw)}
      </View>
    );
  return (
    <View role="radiogroup" aria-label={label} style={styles.choice}>
      {stars.map((star) => (
        <Touchable
          key={star}
          role="radio"
          label={t("calls.feedback.stars", { stars: star })}
          selected={star === value}
          onPress={() => onChange(star)}
          style={styles.star}
        >
          {draw(star)}
        </Touchable>
      ))}
    </View>
  );
}

/**
 * A selectable star keeps a touch area of 44 whatever its `size`. At the default 24 that leaves 10
 * on each side, so `choice` needs no gap.
 */
const styles = StyleSheet.create({
  shown: { flexDirection: "row", gap: 4 },
  choice: { flexDirection: "row" },
  star: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
