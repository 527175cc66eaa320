/*
 * Sends the volunteering area's requests and passes the data it reads through the readers of
 * connectRecords, so screens don't handle raw JSON. Reads go through getJson; saving the profile
 * uses apiClient directly, and the other changes go through submit. The user's feedback is also
 * kept on the device: submitFeedback writes the copy and getOpportunity falls back on it.
 */
import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { list } from "core/api/records";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { personalValue } from "core/storage/storedValue";
import { submit } from "core/submit/submit";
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

/** The user's own feedback by opportunity. Many servers don't return it, and the form would start empty. */
const ownFeedback = personalValue<Record<number, FeedbackRequest>>("connect_feedback", { initial: {} });

/** API client for volunteering opportunities and communities. */
export const connectService = {
  async getFeed(filters: ConnectFeedFilters = {}): Promise<ConnectFeed> {
    return readFeed(await getJson("/connect/feed", filters));
  },

  /** Null until a profile has been saved. */
  async getProfile(): Promise<ConnectProfile | null> {
    return readProfile((await getJson("/connect/profile")).profile);
  },

  async saveProfile(profile: ConnectProfile): Promise<ConnectProfile | null> {
    return readProfile((await apiClient.put("/connect/profile", profile)).data.profile);
  },

  async getOpportunity(opportunityId: number): Promise<ConnectOpportunityPage> {
    const page = readOpportunityPage(await getJson(`/connect/opportunities/${opportunityId}`));
    // Picks this opportunity's entry out of the stored map, which belongs to the signed-in user,
    // or to id 0 without one. If reading the storage fails, an empty map takes its place, so the
    // page still opens.
    const { [opportunityId]: kept } = await ownFeedback(getSession().user?.ID ?? 0)
      .get()
      .catch((): Record<number, FeedbackRequest> => ({}));
    // The server's feedback wins over the local copy, which may be undefined too.
    return { ...page, viewerFeedback: page.viewerFeedback ?? kept };
  },

  async getCommunity(communityId: number): Promise<ConnectCommunityPage> {
    return readCommunityPage(await getJson(`/connect/communities/${communityId}`));
  },

  createOpportunity: (opportunity: OpportunityRequest) =>
    submit("/connect/opportunities", opportunity, "ask"),

  apply: (opportunityId: number, body: { message: string }) =>
    act(`/connect/opportunities/${opportunityId}/apply`, body),

  async submitFeedback(opportunityId: number, feedback: FeedbackRequest): Promise<void> {
    await act(`/connect/opportunities/${opportunityId}/feedback`, feedback);
    // Reached only if `act` didn't fail, so refused feedback isn't kept. The update merges into
    // the map: { 3: a } becomes { 3: a, 5: b } after feedback b on opportunity 5. A storage
    // failure is only logged, because the submission itself has already succeeded.
    await ownFeedback(getSession().user?.ID ?? 0)
      .update((all) => ({ ...all, [opportunityId]: feedback }))
      .catch((error) => log.failure("Failed to store the user's own feedback:", error));
  },

  async getModerationQueue(status: OpportunityStatus = "moderation"): Promise<ConnectOpportunity[]> {
    return list((await getJson("/admin/connect/opportunities", { status })).opportunities, readOpportunity);
  },

  approveOpportunity: (opportunityId: number, body: { reason?: string } = {}) =>
    act(`/admin/connect/opportunities/${opportunityId}/approve`, body),

  rejectOpportunity: (opportunityId: number, body: { reason?: string } = {}) =>
    act(`/admin/connect/opportunities/${opportunityId}/reject`, body),

  async getApplications(opportunityId: number, status?: ApplicationStatus): Promise<ConnectApplication[]> {
    // Without a status there is no query at all, so the request doesn't narrow the applications.
    const query = status ? { status } : undefined;
    const { applications } = await getJson(`/connect/opportunities/${opportunityId}/applications`, query);
    return list(applications, readApplication);
  },

  updateApplicationStatus: (applicationId: number, body: { status: ApplicationStatus; note: string }) =>
    act(`/connect/applications/${applicationId}/status`, body),
};

/**
 * Stands below the service that uses it, which works because the methods run only after the module
 * has loaded.
 */
const act = (path: string, body: object) => submit(path, body, "no retry");
