import { useState } from "react";
import { RatingStep } from "./RatingStep";
import { SupportStep } from "./SupportStep";

/** The call that is spoken of. */
export interface FinishedCall {
  sessionId: string;
  peerUserId?: number;
  direction: "incoming" | "outgoing";
  /** In milliseconds; none when nothing came through. */
  connectedAt?: number;
  /** Nobody has hung up. */
  isLost?: boolean;
}

interface Props {
  call: FinishedCall;
  onClose: () => void;
}

/** Asks how the call was, and then for a gift. Both can be skipped. */
export function CallFeedbackCard({ call, onClose }: Props) {
  const [rating, setRating] = useState<"asked" | "sent" | "failed">("asked");
  if (rating === "asked") return <RatingStep call={call} onClose={onClose} onDone={setRating} />;
  return <SupportStep call={call} wasRatingLost={rating === "failed"} onClose={onClose} />;
}
