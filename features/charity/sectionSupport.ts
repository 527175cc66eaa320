import { apiClient } from "core/api/apiClient";
import type { DonationRequest } from "./charityRecords";
import { charityService } from "./charityService";
import { type SupportAttribution, supportAttributionService } from "./supportAttributionService";
import { readSupportPrompt, type SupportPromptConfig } from "./supportPrompt";

type Gift = Pick<
  DonationRequest,
  "projectId" | "amount" | "includeTips" | "karmaMessage" | "sourceRoomId"
> & {
  isAnonymous?: boolean;
};

/** For whoever asks for a gift: the charity's own screens, and sections of the app that live on gifts. */
export const sectionSupport = {
  async getConfig(service: string): Promise<SupportPromptConfig> {
    const { data } = await apiClient.get("/support/config", { query: { service } });
    return readSupportPrompt(data);
  },

  async donate(gift: Gift, { sourceContext, ...source }: SupportAttribution): Promise<void> {
    await charityService.donate(undefined, {
      ...gift,
      isAnonymous: gift.isAnonymous ?? false,
      wantsCertificate: false,
      ...source,
      sourceContext: supportAttributionService.serializeContext(sourceContext),
      platformContributionEnabled: gift.includeTips,
    });
  },
};
