/*
 * Maps the charity endpoints to typed calls. Reads go through getJson, and most of them pass the
 * answer through a reader from charityRecords. Writes go through submit, whose last argument sets
 * how a repeated request is treated.
 */
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { list } from "core/api/records";
import type { TraditionFilter } from "core/godMode/useTradition";
import { submit } from "core/submit/submit";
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

/** API client for charity projects and donations. */
export const charityService = {
  getOrganizations: (query: TraditionFilter) => getJson("/charity/organizations", query),

  createOrganization: (organization: object) => submit("/charity/organizations", organization, "ask"),

  async getProjects(query: TraditionFilter): Promise<CharityProject[]> {
    return list((await getJson("/charity/projects", query)).projects, readProject);
  },

  /** Null if the project doesn't exist. */
  async getProjectById(projectId: number, query: TraditionFilter): Promise<CharityProject | null> {
    // ifThere gives an empty result for a 404 and lets other failures through, so null means that
    // the project is missing, not that the request failed.
    const project = await ifThere(getJson(`/charity/projects/${projectId}`, query));
    return project ? readProject(project) : null;
  },

  createProject: (project: object) => submit("/charity/projects", project, "ask"),

  donate(request: DonationRequest) {
    // The request carries the amount without the tip, but the price includes it: 100 with a tip
    // gives 105. The kind names the project and not the screen, so a repeat from another screen
    // counts as the same gift, while a gift to another project doesn't.
    return submit("/charity/donate", request, {
      price: countSums(request.amount, request.includeTips).total,
      kind: `gift to project ${request.projectId}`,
      question: {
        title: "charity.donate.secondTitle",
        message: "charity.donate.second",
        yes: "charity.donate.submitNothing",
      },
    });
  },

  async getMyDonations(query: TraditionFilter): Promise<Donation[]> {
    const answer = await getJson("/charity/my-donations", query);
    return list(answer.donations, readDonation);
  },

  // The path alone identifies the donation, so the body is empty. A refusal rejects, and
  // failureText can show the server's own reason, such as "Too late".
  refundDonation: (donationId: number) => submit(`/charity/refund/${donationId}`, {}, "no retry"),

  async getProjectEvidence(projectId: number, query: TraditionFilter): Promise<CharityEvidenceItem[]> {
    return list((await getJson(`/charity/evidence/${projectId}`, query)).evidence, readEvidence);
  },

  uploadEvidence: (evidence: object) => submit("/charity/evidence", evidence, "ask"),

  async getKarmaFeed(
    query: TraditionFilter & { projectId: number; limit: number },
  ): Promise<KarmaFeedItem[]> {
    const answer = await getJson("/charity/karma-feed", query);
    return list(answer.feed, readKarma);
  },
};
