/*
 * Reads the configuration of a section's donation prompt and sends donations together with where
 * they came from. A gift and its attribution pass through describe, which builds the full request
 * for charityService.
 */
import { getJson } from "core/api/getJson";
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

/** For screens that ask for donations: the charity area, and other sections that are funded by them. */
export const sectionSupport = {
  async getConfig(service: string): Promise<SupportPromptConfig> {
    return readSupportPrompt(await getJson("/support/config", { service }));
  },

  async donate(gift: Gift, from: SupportAttribution): Promise<void> {
    await charityService.donate(describe(gift, from));
  },
};

/**
 * The later entries win over the spread gift, so a missing isAnonymous becomes false. The context
 * is taken out of the attribution because it is sent in serialized form, and includeTips also
 * fills platformContributionEnabled.
 */
const describe = (gift: Gift, { sourceContext, ...source }: SupportAttribution): DonationRequest => ({
  ...gift,
  isAnonymous: gift.isAnonymous ?? false,
  wantsCertificate: false,
  ...source,
  sourceContext: supportAttributionService.serializeContext(sourceContext),
  platformContributionEnabled: gift.includeTips,
});
