import type { Fault } from "core/ui/FormField";

/** Stars alone tell the next guests little. */
export const findFault = ({ comment }: { comment: string }): Fault<{ comment: string }> | undefined =>
  comment.trim() ? undefined : { field: "comment", text: "travel.reviews.writeReviewMessage" };
