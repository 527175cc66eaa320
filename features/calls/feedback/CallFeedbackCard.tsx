import { useState } from "react";
import { RatingStep } from "./RatingStep";
import { SupportStep } from "./SupportStep";

export interface FinishedCall {
  sessionId: string;
  peerUserId?: number;
  direction: "incoming" | "outgoing";
  /** In milliseconds. Unset if the call never connected. */
  connectedAt?: number;
  /** The connection broke. */
  isLost?: boolean;
}

interface Props {
  call: FinishedCall;
  onClose: () => void;
}

/** Asks for a rating and then for a donation. Both can be skipped. */
export function CallFeedbackCard({ call, onClose }: Props) {
  const [rating, setRating] = useState<"asked" | "sent" | "failed">("asked");
  if (rating === "asked") return <RatingStep call={call} onClose={onClose} onDone={setRating} />;
  return <SupportStep call={call} wasRatingLost={rating === "failed"} onClose={onClose} />;
}
