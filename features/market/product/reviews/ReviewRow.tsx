/*
 * Shows one review: the author and day, the stars with an optional mark for a verified purchase,
 * then the title and comment if there are any. The stars are plain characters, so their row
 * carries a spoken label with the rating.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { ProductReview } from "../../marketRecords";

export function ReviewRow({ review }: { review: ProductReview }) {
  const { t } = useTranslation();
  const format = useFormat();
  // The rating is drawn as filled stars padded with hollow ones to five, so 4 gives "★★★★☆" and 0
  // gives five hollow stars. It must not be negative, since repeat throws on that.
  const { rating, title, comment, isVerifiedPurchase, CreatedAt } = review;
  const name = review.user.name || t("market.review.someone");
  return (
    <View style={styles.row}>
      <Avatar name={name} size={40} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text kind="strong" lines={1} style={styles.name}>
            {name}
          </Text>
          <Text kind="caption" tone="secondary">
            {format.numericDay(CreatedAt)}
          </Text>
        </View>
        <View aria-label={t("calls.feedback.stars", { stars: rating })} role="img" style={styles.head}>
          <Text kind="label" style={styles.stars}>
            {"★".repeat(rating).padEnd(5, "☆")}
          </Text>
          {isVerifiedPurchase ? (
            <Text kind="caption" tone="success">
              {t("market.review.verified")}
            </Text>
          ) : null}
        </View>
        {title ? <Text kind="strong">{title}</Text> : null}
        {comment ? <Text>{comment}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12 },
  texts: { flex: 1, gap: 3 },
  head: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  name: { flex: 1 },
  stars: { color: "#D97706", letterSpacing: 1 },
});
