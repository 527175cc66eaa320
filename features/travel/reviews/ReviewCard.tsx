import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import Star from "lucide-react-native/icons/star";
import ThumbsUp from "lucide-react-native/icons/thumbs-up";
import { StyleSheet, View } from "react-native";
import type { YatraReview } from "../yatraRecords";
import { night } from "./looks";

export function ReviewCard({ review }: { review: YatraReview }) {
  const { t } = useTranslation();
  const { numericDay } = useFormat();
  const { author, overallRating, comment, recommendation, createdAt } = review;
  const name = author.spiritualName || author.karmicName || t("travel.reviews.participant");
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Avatar name={name} url={author.avatarUrl} size={30} />
        <Text kind="strong" lines={1} style={styles.fill}>
          {name}
        </Text>
        <View
          role="img"
          aria-label={t("calls.feedback.stars", { stars: overallRating })}
          style={styles.rating}
        >
          <Star size={15} color="#FFD700" fill="#FFD700" />
          <Text kind="label">{overallRating}</Text>
        </View>
      </View>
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

const styles = StyleSheet.create({
  card: { gap: 10, padding: 14, borderRadius: 16, backgroundColor: night.surface },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  rating: { flexDirection: "row", alignItems: "center", gap: 4 },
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
