import { apiClient } from "core/api/apiClient";

export const channelService = {
  /** Tells the channel that this person no longer takes part in its live. */
  async leaveChannelLive(channelId: number, liveId: number): Promise<void> {
    await apiClient.post(`/channels/${channelId}/live/${liveId}/leave`, {});
  },
};
