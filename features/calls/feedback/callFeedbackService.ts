/*
 * Sends the rating and the donation of a finished call through `submit`, after trimming the texts
 * they contain.
 */
import { submit } from "core/submit/submit";

export interface CallFeedback {
  callSessionId: string;
  peerUserId?: number;
  direction: "incoming" | "outgoing";
  /** When the call connected. */
  startedAt?: string;
  endedAt: string;
  /**
   * Zero if the call never connected.
   */
  durationSec: number;
  rating: number;
  reasons: string[];
  comment?: string;
  platform: string;
  networkType?: string;
  appVersion?: string;
  deviceModel?: string;
}

/** A donation after a call. The server knows the recipient. */
export interface CallSupportTransfer {
  callSessionId: string;
  amount: number;
}

export const callFeedbackService = {
  // Optional texts that are blank become undefined, so a comment of two spaces counts as none. The
  // cleaned fields must follow the spread, or the raw ones would overwrite them.
  submitFeedback: (feedback: CallFeedback) =>
    submit(
      "/calls/feedback",
      {
        ...feedback,
        callSessionId: feedback.callSessionId.trim(),
        comment: feedback.comment?.trim() || undefined,
        networkType: feedback.networkType?.trim() || undefined,
        appVersion: feedback.appVersion?.trim() || undefined,
        deviceModel: feedback.deviceModel?.trim() || undefined,
      },
      "no retry",
    ),

  // The amount is passed twice: in the body for the server, and as the price for `submit`.
  sendSupportTransfer: ({ callSessionId, amount }: CallSupportTransfer) =>
    submit("/calls/support-transfer", { callSessionId: callSessionId.trim(), amount }, { price: amount }),
};
