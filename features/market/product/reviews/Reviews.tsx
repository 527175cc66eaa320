/*
 * Lists a product's reviews page by page and offers to add one. Reading and writing are separate
 * hooks on the same product ID; a sent review invalidates the cached list, which brings the new
 * entry in without any state here. An empty list gets its own layout with an invitation to write.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Skeleton } from "core/ui/Skeleton";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { StyleSheet, View } from "react-native";
import type { Product } from "../../marketRecords";
import { ReviewRow } from "./ReviewRow";
import { useReviews } from "./useReviews";
import { useReviewWriting } from "./useReviewWriting";

/**
 * The number in the heading comes from the product and not from the rows, so it can exceed what
 * has been loaded so far.
 */
export function Reviews({ product: { ID, reviewsCount } }: { product: Product }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { query, reviews } = useReviews(ID);
  const { write, isSending } = useReviewWriting(ID);
  // Built once because both layouts below use it. It shows as busy while a review is being sent.
  const add = (
    <Button kind="secondary" title={`+ ${t("market.addReview")}`} onPress={write} busy={isSending} />
  );
  // Before the first page arrives, reviews is undefined and this test fails, so loading is never
  // mistaken for an empty list.
  if (reviews?.length === 0)
    return (
      <View>
        <Text kind="heading">{`${t("market.reviews")} (${format.number(reviewsCount)})`}</Text>
        <Empty icon={MessageCircle} title={t("market.noReviewsTitle")} body={t("market.noReviewsMsg")}>
          {add}
        </Empty>
      </View>
    );
  // The heading and the add button stay visible while the reviews load or if they fail; only the
  // rows give way to the read state.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text kind="heading">{`${t("market.reviews")} (${format.number(reviewsCount)})`}</Text>
        {add}
      </View>
      {reviews ? (
        reviews.map((review) => <ReviewRow key={review.ID} review={review} />)
      ) : (
        <ReadState query={query} loading={<ReviewSkeletons />} />
      )}
      {query.hasNextPage ? (
        <Button
          kind="quiet"
          title={t("market.loadMoreReviews")}
          onPress={() => void query.fetchNextPage()}
          busy={query.isFetchingNextPage}
        />
      ) : null}
    </View>
  );
}

/**
 * Two placeholder rows, with a round block of 40 where the avatar will be.
 */
const ReviewSkeletons = () =>
  [1, 2].map((row) => (
    <View key={row} style={styles.skeleton}>
      <Skeleton width={40} height={40} borderRadius={20} />
      <View style={styles.bars}>
        <Skeleton width="40%" height={14} />
        <Skeleton height={48} borderRadius={10} />
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  section: { gap: 12 },
  head: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 10,
  },
  skeleton: { flexDirection: "row", gap: 12 },
  bars: { flex: 1, gap: 8 },
});
