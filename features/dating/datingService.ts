import { apiClient } from "core/api/apiClient";
import { number } from "core/api/records";

export const datingService = {
  /** How many people wait for the user's word on somebody's union profile. */
  async countApprovalRequests(): Promise<number> {
    const query = { status: "pending", countOnly: true };
    return number((await apiClient.get("/dating/approval-requests", { query })).data.count);
  },
};
