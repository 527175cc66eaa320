/*
 * Renders the reviews block of a trip: a heading with average and total, a few review cards, and a
 * button that opens the form for writing one. A single read feeds the header, the cards and the
 * empty text, so they can't disagree about which answer they show. The whole block, including the
 * form, sits inside a dark `Look`, so its children take their colours from that palette instead of
 * the surrounding theme. Whether the form is mounted is the one piece of local state.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Look } from "core/ui/useTheme";
import Star from "lucide-react-native/icons/star";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { travelKeys } from "../travelQueries";
import { yatraService } from "../yatraService";
import { darkPalette, orange } from "./looks";
import { ReviewCard } from "./ReviewCard";
import { ReviewSheet } from "./ReviewSheet";

interface Props {
  yatraId: number;
  yatraStatus: string;
  /** Whether the user takes or took part. */
  isParticipant: boolean;
}

/**
 * The read asks for page 1 with this limit, while the header shows `total` from the same answer. A
 * trip with 12 reviews therefore says 12 above a list requested with a limit of 5.
 */
const shown = 5;

/** Reviews of a trip. Participants can write one once it is over. */
export function YatraReviewsSection({ yatraId, yatraStatus, isParticipant }: Props) {
  const { t } = useTranslation();
  const { decimal } = useFormat();
  const userId = useUserId();
  const [isWriting, setWriting] = useState(false);
  // The key extends the trip's own key, which holds both the user and the trip, so the list is
  // cached apart for each pair. While `data` is missing, `PartState` takes the place of the cards.
  // An empty list is not nullish, so it passes the `??` and leads to the text for no reviews.
  const reviews = useRead({
    queryKey: [...travelKeys.yatra(userId, yatraId), "reviews"],
    queryFn: () => yatraService.getYatraReviews(yatraId, 1, shown),
  });
  // The defaults cover the time before data arrives. With `total` at 0 the star line stays hidden,
  // so no average of 0 appears for a trip without reviews.
  const { total = 0, averageRating = 0 } = reviews.data ?? {};
  // Decides two things: whether a participant gets the write button, and whether an empty list
  // reads as no reviews yet or as reviews coming after the trip.
  const isOver = yatraStatus === "completed";
  return (
    <Look value={{ mode: "dark", colors: darkPalette }}>
      <View style={styles.section}>
        <View style={styles.head}>
          <View style={styles.titles}>
            <Text kind="heading">{t("travel.reviews.reviews")}</Text>
            {total > 0 ? (
              <View style={styles.line}>
                <Star size={15} color="#FFD700" fill="#FFD700" />
                <Text kind="label">{decimal(averageRating)}</Text>
                <Text kind="label" tone="secondary">
                  {`(${t("travel.home.reviews", { count: total })})`}
                </Text>
              </View>
            ) : null}
          </View>
          {isOver && isParticipant ? (
            <Button gradient={orange} title={t("travel.reviews.write")} onPress={() => setWriting(true)} />
          ) : null}
        </View>
        {reviews.data?.reviews.map((review) => <ReviewCard key={review.id} review={review} />) ?? (
          <PartState query={reviews} />
        )}
        {reviews.data?.reviews.length === 0 ? (
          <Text tone="secondary">
            {t(isOver ? "travel.reviews.noReviewsYet" : "travel.reviews.reviewsAfterTrip")}
          </Text>
        ) : null}
      </View>
      {isWriting ? <ReviewSheet yatraId={yatraId} onClose={() => setWriting(false)} /> : null}
    </Look>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, padding: 16, borderRadius: 24, backgroundColor: darkPalette.background },
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  titles: { flex: 1, gap: 2 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
});
