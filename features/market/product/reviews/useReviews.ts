/*
 * Reads a product's reviews in pages and joins them into one list without duplicates. The list is
 * undefined until the first page has arrived.
 */
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dropRepeated } from "core/ui/PagedList";
import { marketKeys } from "../../marketQueries";
import type { ProductReviewsPage } from "../../marketRecords";
import { marketService } from "../../marketService";

/** Reviews of a product, ten per page. */
export function useReviews(productId: number) {
  const query = useReadPages({
    queryKey: marketKeys.reviews(useUserId(), productId),
    queryFn: ({ pageParam }) => marketService.getProductReviews(productId, pageParam),
    initialPageParam: 1,
    // Counts distinct reviews: with a total of 12, a first page of 10 asks for page 2, and 2 new
    // ones end it. An empty page also ends it, even if the total was never reached.
    getNextPageParam: ({ reviews, total }, pages, page) =>
      reviews.length > 0 && join(pages).length < total ? page + 1 : undefined,
  });
  return { query, reviews: query.data && join(query.data.pages) };
}

/** Removes reviews that moved to the next page between two requests. */
const join = (pages: ProductReviewsPage[]) =>
  dropRepeated(
    pages.flatMap(({ reviews }) => reviews),
    ({ ID }) => ID,
  );
