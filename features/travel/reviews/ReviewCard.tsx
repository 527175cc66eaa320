/*
 * Shows one review: author and overall rating, the comment if there is one, then a badge if the
 * trip is recommended, and the date. The ground comes from darkPalette, and star and badge have
 * fixed colours, so these don't follow the theme.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import ThumbsUp from "lucide-react-native/icons/thumbs-up";
import { StyleSheet, View } from "react-native";
import type { YatraReview } from "../yatraRecords";
import { darkPalette } from "./looks";
import { ReviewAuthor } from "./ReviewAuthor";

export function ReviewCard({ review }: { review: YatraReview }) {
  const { t } = useTranslation();
  const { numericDay } = useFormat();
  // A negative recommendation has no badge of its own; the last line then holds just the date. An
  // empty comment leaves no gap, as its text isn't rendered at all.
  const { author, overallRating, comment, recommendation, createdAt } = review;
  return (
    <View style={styles.card}>
      <ReviewAuthor
        author={author}
        fallbackName={t("travel.reviews.participant")}
        rating={overallRating}
        tint="#FFD700"
      />
      {comment ? <Text selectable>{comment}</Text> : null}
      <View style={styles.line}>
        {recommendation ? (
          <View style={styles.badge}>
            <ThumbsUp size={13} color="#34C759" />
            <Text kind="caption" style={styles.green}>
              {t("travel.reviews.recommends")}
            </Text>
          </View>
        ) : null}
        <Text kind="caption" tone="secondary" align="right" style={styles.fill}>
          {numericDay(createdAt)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The date fills the width beside the badge and is aligned right, so it keeps its place with or
 * without the badge. The badge's ground is the green of its text at 16 percent: 52, 199, 89 is
 * #34C759 in decimal.
 */
const styles = StyleSheet.create({
  card: { gap: 10, padding: 14, borderRadius: 16, backgroundColor: darkPalette.surface },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: "rgba(52, 199, 89, 0.16)",
  },
  green: { color: "#34C759", fontWeight: "700" },
  fill: { flex: 1 },
});
