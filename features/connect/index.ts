export type {
  ApplicationStatus,
  ConnectApplication,
  ConnectCommunity,
  ConnectFeed,
  ConnectOpportunity,
  ConnectOpportunityPage,
  ConnectProfile,
  ConnectSourceLink,
  ConnectTrustSummary,
  FeedbackFlags,
  OpportunityRequest,
  OpportunityStatus,
} from "./connectRecords";
