import { apiClient } from "core/api/apiClient";
import { isGone } from "core/api/failure";
import { payOnce } from "core/api/payOnce";
import { confirmSecond, postOnce } from "core/api/postOnce";
import { id, type Json, list } from "core/api/records";
import type { OfMath } from "core/godMode/useMath";
import {
  type CharityEvidenceItem,
  type CharityProject,
  type Donation,
  type DonationRequest,
  type KarmaFeedItem,
  readDonation,
  readEvidence,
  readKarma,
  readProject,
} from "./charityRecords";
import { countSums } from "./giving/sums";

/** Most calls take an access token, for one that is not the session's own. */
export const charityService = {
  getOrganizations: (token?: string) => get("/charity/organizations", { token }),

  createOrganization: (token: string | undefined, organization: object) =>
    post("/charity/organizations", organization, token),

  async getProjects({ math }: OfMath, token?: string): Promise<CharityProject[]> {
    return list((await get("/charity/projects", { math, token })).projects, readProject);
  },

  /** Gives null when there is no such project. */
  async getProjectById(projectId: number, token?: string): Promise<CharityProject | null> {
    try {
      return readProject(await get(`/charity/projects/${projectId}`, { token }));
    } catch (error) {
      if (isGone(error)) return null;
      throw error;
    }
  },

  createProject: (token: string | undefined, project: object) => post("/charity/projects", project, token),

  donate(token: string | undefined, request: DonationRequest) {
    const { total } = countSums(request.amount, request.includeTips);
    return payOnce("/charity/donate", request, total, undefined, authorize(token));
  },

  /** Asks first when another gift to the same project got no answer. */
  confirmDonation: (request: DonationRequest) =>
    confirmSecond("/charity/donate", request, ({ projectId }) => id(projectId) === request.projectId, {
      title: "charity.donate.secondTitle",
      message: "charity.donate.second",
      yes: "charity.donate.submitNothing",
    }),

  async getMyDonations(token?: string, status?: string): Promise<Donation[]> {
    const answer = await get("/charity/my-donations", { token, status: status || undefined });
    return list(answer.donations, readDonation);
  },

  refundDonation: (token: string | undefined, donationId: number) =>
    post(`/charity/refund/${donationId}`, {}, token),

  async getProjectEvidence(projectId: number): Promise<CharityEvidenceItem[]> {
    return list((await get(`/charity/evidence/${projectId}`)).evidence, readEvidence);
  },

  uploadEvidence: (token: string | undefined, evidence: object) => post("/charity/evidence", evidence, token),

  async getKarmaFeed(projectId?: number, limit = 20): Promise<KarmaFeedItem[]> {
    const answer = await get("/charity/karma-feed", { limit, projectId: projectId || undefined });
    return list(answer.feed, readKarma);
  },
};

interface Query {
  token?: string;
  [name: string]: string | number | undefined;
}

const get = async (path: string, { token, ...query }: Query = {}): Promise<Json> =>
  (await apiClient.get(path, { headers: authorize(token), query })).data;

const post = (path: string, body: object, token?: string): Promise<Json> =>
  postOnce(path, body, authorize(token));

const authorize = (token?: string) => (token ? { authorization: `Bearer ${token}` } : undefined);
