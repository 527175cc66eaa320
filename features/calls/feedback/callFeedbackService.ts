import { submit } from "core/submit/submit";

export interface CallFeedback {
  callSessionId: string;
  peerUserId?: number;
  direction: "incoming" | "outgoing";
  /** When pictures or sound first came through. */
  startedAt?: string;
  endedAt: string;
  durationSec: number;
  rating: number;
  reasons: string[];
  comment?: string;
  platform: string;
  networkType?: string;
  appVersion?: string;
  deviceModel?: string;
}

/** A gift to the service after a call. The server knows where it goes. */
export interface CallSupportTransfer {
  callSessionId: string;
  amount: number;
}

export const callFeedbackService = {
  async submitFeedback(feedback: CallFeedback) {
    const data = await submit(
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
    );
    return data;
  },

  sendSupportTransfer: ({ callSessionId, amount }: CallSupportTransfer) =>
    submit("/calls/support-transfer", { callSessionId: callSessionId.trim(), amount }, { price: amount }),
};
