/*
 * Defines the trust questions once, for the form, the summaries and the request.
 */
import type { FeedbackFlags, FeedbackRequest } from "../connectRecords";

/** Questions for participants, in display order. */
export const trustSigns = [
  { flag: "feltSafe", tag: "felt_safe", text: "portal.connect.feedback.feltSafe" },
  { flag: "newcomerFriendly", tag: "newcomer_friendly", text: "portal.connect.feedback.newcomerFriendly" },
  { flag: "wouldReturn", tag: "would_return", text: "portal.connect.feedback.wouldReturn" },
] as const;

/**
 * Derives the tags from the flags and sends both: if only feltSafe is true, tags is ["felt_safe"].
 */
export const writeFeedback = (
  feedback: FeedbackFlags & { rating: number; comment: string },
): FeedbackRequest => ({
  ...feedback,
  tags: trustSigns.filter(({ flag }) => feedback[flag]).map(({ tag }) => tag),
});
