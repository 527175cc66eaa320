import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { postOnce } from "core/api/postOnce";
import { list } from "core/api/records";
import { repeatIfLost } from "core/api/repeatIfLost";
import {
  type ApplicationStatus,
  type ConnectApplication,
  type ConnectCommunityPage,
  type ConnectFeed,
  type ConnectOpportunity,
  type ConnectOpportunityPage,
  type ConnectProfile,
  type FeedbackRequest,
  type OpportunityRequest,
  type OpportunityStatus,
  readApplication,
  readCommunityPage,
  readFeed,
  readOpportunity,
  readOpportunityPage,
  readProfile,
} from "./connectRecords";
import type { ConnectFeedFilters } from "./routes";

/** Where people can help, and the communities that serve together. */
export const connectService = {
  async getFeed(filters: ConnectFeedFilters = {}): Promise<ConnectFeed> {
    return readFeed(await getJson("/connect/feed", filters));
  },

  /** None before the first one was saved. */
  async getProfile(): Promise<ConnectProfile | null> {
    return readProfile((await getJson("/connect/profile")).profile);
  },

  async saveProfile(profile: ConnectProfile): Promise<ConnectProfile | null> {
    return readProfile((await apiClient.put("/connect/profile", profile)).data.profile);
  },

  async getOpportunity(opportunityId: number): Promise<ConnectOpportunityPage> {
    return readOpportunityPage(await getJson(`/connect/opportunities/${opportunityId}`));
  },

  async getCommunity(communityId: number): Promise<ConnectCommunityPage> {
    return readCommunityPage(await getJson(`/connect/communities/${communityId}`));
  },

  createOpportunity: (opportunity: OpportunityRequest) => postOnce("/connect/opportunities", opportunity),

  apply: (opportunityId: number, body: { message: string }) =>
    act(`/connect/opportunities/${opportunityId}/apply`, body),

  submitFeedback: (opportunityId: number, feedback: FeedbackRequest) =>
    act(`/connect/opportunities/${opportunityId}/feedback`, feedback),

  async getModerationQueue(status: OpportunityStatus = "moderation"): Promise<ConnectOpportunity[]> {
    return list((await getJson("/admin/connect/opportunities", { status })).opportunities, readOpportunity);
  },

  approveOpportunity: (opportunityId: number, body: { reason?: string } = {}) =>
    act(`/admin/connect/opportunities/${opportunityId}/approve`, body),

  rejectOpportunity: (opportunityId: number, body: { reason?: string } = {}) =>
    act(`/admin/connect/opportunities/${opportunityId}/reject`, body),

  async getApplications(opportunityId: number, status?: ApplicationStatus): Promise<ConnectApplication[]> {
    const query = status ? { status } : undefined;
    const { applications } = await getJson(`/connect/opportunities/${opportunityId}/applications`, query);
    return list(applications, readApplication);
  },

  updateApplicationStatus: (applicationId: number, body: { status: ApplicationStatus; note: string }) =>
    act(`/connect/applications/${applicationId}/status`, body),
};

/** The server does it once, so it may be sent again when only the answer got lost. */
const act = (path: string, body: object) => repeatIfLost(() => postOnce(path, body));
