import { queryOptions } from "@tanstack/react-query";
import { getJson } from "core/api/getJson";
import { list, number, shape, text } from "core/api/records";

export interface ReferralOverview {
  invite: ReferralInvite | null;
  stats: ReferralStats | null;
  referrals: ReferralEntry[];
}

export type ReferralInvite = ReturnType<typeof readInvite>;
const readInvite = shape({
  inviteCode: text,
  /** Leads to the sign-up, with the code filled in. */
  webLink: text,
});

export type ReferralStats = ReturnType<typeof readStats>;
const readStats = shape({
  totalInvited: number,
  activeInvited: number,
  /** In QMX. */
  totalEarned: number,
});

export type ReferralEntry = ReturnType<typeof readReferral>;
const readReferral = shape({
  id: text,
  name: text,
  /** A date in words, as the server writes it. */
  joinedAt: text,
  /** "active" once the friend has done something here. */
  status: text,
});

const referralService = {
  async getOverview(limit: number): Promise<ReferralOverview> {
    const data = await getJson("/referral/overview", { limit });
    return {
      invite: data.invite ? readInvite(data.invite) : null,
      stats: data.stats ? readStats(data.stats) : null,
      referrals: list(data.referrals, readReferral),
    };
  },
};

/** The code is the person's own, so it is kept under their id. */
export const referralOverviewQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: [userId, "referral-overview"],
    queryFn: () => referralService.getOverview(50),
    enabled: userId !== undefined,
    staleTime: 0, // friends join meanwhile
  });
