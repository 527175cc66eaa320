export type {
  CharityEvidenceItem,
  CharityProject,
  Donation,
  KarmaFeedItem,
} from "./charityRecords";
export { sectionSupport } from "./sectionSupport";
export { supportAttributionService } from "./supportAttributionService";
export type { SupportPromptConfig } from "./supportPrompt";
export { useSupportPrompt } from "./useSupportPrompt";
