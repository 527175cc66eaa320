import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { payAs } from "core/api/payOnce";
import { confirmSecond, longestMemory, postOnce } from "core/api/postOnce";
import { id, list } from "core/api/records";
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

const giving = "/charity/donate";

/** People read that a gift is never taken twice. So it is the same one on whichever page it is given again. */
const readGift = ({ projectId, amount, includeTips, karmaMessage, isAnonymous }: DonationRequest) => ({
  projectId,
  amount,
  includeTips,
  karmaMessage,
  isAnonymous,
});

/** Where gifts go, and what became of them. */
export const charityService = {
  getOrganizations: () => getJson("/charity/organizations"),

  createOrganization: (organization: object) => postOnce("/charity/organizations", organization),

  async getProjects(query: OfMath): Promise<CharityProject[]> {
    return list((await getJson("/charity/projects", query)).projects, readProject);
  },

  /** Gives null when there is no such project. */
  async getProjectById(projectId: number): Promise<CharityProject | null> {
    const project = await ifThere(getJson(`/charity/projects/${projectId}`));
    return project ? readProject(project) : null;
  },

  createProject: (project: object) => postOnce("/charity/projects", project),

  donate(request: DonationRequest) {
    const { total } = countSums(request.amount, request.includeTips);
    const known = { by: readGift(request), doubt: longestMemory };
    return payAs(total, (mark) => postOnce(giving, request, mark, known));
  },

  /** Asks first when another gift to the same project got no answer. */
  confirmDonation: (request: DonationRequest) =>
    confirmSecond(
      giving,
      readGift(request),
      ({ projectId }) => id(projectId) === request.projectId,
      {
        title: "charity.donate.secondTitle",
        message: "charity.donate.second",
        yes: "charity.donate.submitNothing",
      },
      longestMemory,
    ),

  async getMyDonations(status?: string): Promise<Donation[]> {
    const answer = await getJson("/charity/my-donations", { status: status || undefined });
    return list(answer.donations, readDonation);
  },

  refundDonation: (donationId: number) => postOnce(`/charity/refund/${donationId}`, {}),

  async getProjectEvidence(projectId: number): Promise<CharityEvidenceItem[]> {
    return list((await getJson(`/charity/evidence/${projectId}`)).evidence, readEvidence);
  },

  uploadEvidence: (evidence: object) => postOnce("/charity/evidence", evidence),

  async getKarmaFeed(projectId?: number, limit = 20): Promise<KarmaFeedItem[]> {
    const answer = await getJson("/charity/karma-feed", { limit, projectId: projectId || undefined });
    return list(answer.feed, readKarma);
  },
};
