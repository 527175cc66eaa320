export type {
  CharityEvidenceItem,
  CharityProject,
  Donation,
  DonationRequest,
  KarmaFeedItem,
} from "./charityRecords";
export { charityService } from "./charityService";
