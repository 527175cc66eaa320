export type {
  CharityEvidenceItem,
  CharityProject,
  Donation,
  DonationRequest,
  KarmaFeedItem,
} from "./charityRecords";
export { charityService } from "./charityService";
export {
  type SupportAttribution,
  supportAttributionService,
} from "./supportAttributionService";
export { isPromptDue, readSupportPrompt, type SupportPromptConfig } from "./supportPrompt";
