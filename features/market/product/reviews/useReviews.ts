import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dropRepeated } from "core/ui/PagedList";
import { marketKeys } from "../../marketQueries";
import type { ProductReviewsPage } from "../../marketRecords";
import { marketService } from "../../marketService";

/** What people say about a product, ten at a time. */
export function useReviews(productId: number) {
  const query = useReadPages({
    queryKey: marketKeys.reviews(useUserId(), productId),
    queryFn: ({ pageParam }) => marketService.getProductReviews(productId, pageParam),
    initialPageParam: 1,
    getNextPageParam: ({ reviews, total }, pages, page) =>
      reviews.length > 0 && join(pages).length < total ? page + 1 : undefined,
  });
  return { query, reviews: query.data && join(query.data.pages) };
}

/** One that moved on to the next page meanwhile stands there once. */
const join = (pages: ProductReviewsPage[]) =>
  dropRepeated(
    pages.flatMap(({ reviews }) => reviews),
    ({ ID }) => ID,
  );
