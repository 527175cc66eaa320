import { apiClient } from "core/api/apiClient";
import {
  charityService,
  readSupportPrompt,
  type SupportPromptConfig,
  supportAttributionService,
} from "features/charity";

export const roomSupportService = {
  async getSupportConfig(): Promise<SupportPromptConfig> {
    const { data } = await apiClient.get("/support/config", { query: { service: "rooms" } });
    return readSupportPrompt(data);
  },

  async donateToRooms(
    projectId: number,
    amount: number,
    includeTips: boolean,
    karmaMessage: string,
    roomId: number,
  ): Promise<void> {
    const { sourceContext, ...source } = supportAttributionService.build("rooms", "support_prompt", {
      roomId,
      screen: "RoomChat",
      feature: "rooms_support_prompt",
    });
    await charityService.donate(undefined, {
      projectId,
      amount,
      includeTips,
      karmaMessage,
      isAnonymous: false,
      wantsCertificate: false,
      ...source,
      sourceRoomId: roomId,
      sourceContext: supportAttributionService.serializeContext(sourceContext),
      platformContributionEnabled: includeTips,
    });
  },
};
