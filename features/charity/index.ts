export type {
  CharityEvidenceItem,
  CharityProject,
  Donation,
  DonationRequest,
  KarmaFeedItem,
} from "./charityRecords";
export { charityService } from "./charityService";
export { sectionSupport } from "./sectionSupport";
export {
  type SupportAttribution,
  supportAttributionService,
} from "./supportAttributionService";
export type { SupportPromptConfig } from "./supportPrompt";
export { useSupportPrompt } from "./useSupportPrompt";
