import { queryOptions } from "@tanstack/react-query";
import { getJson } from "core/api/getJson";
import { type Json, list, number, text } from "core/api/records";

export interface ReferralOverview {
  invite: ReferralInvite | null;
  stats: ReferralStats | null;
  referrals: ReferralEntry[];
}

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

export type ReferralInvite = ReturnType<typeof readInvite>;
const readInvite = (invite: Json) => ({
  inviteCode: text(invite.inviteCode),
  /** Leads to the sign-up, with the code filled in. */
  webLink: text(invite.webLink),
});

export type ReferralStats = ReturnType<typeof readStats>;
const readStats = (stats: Json) => ({
  totalInvited: number(stats.totalInvited),
  activeInvited: number(stats.activeInvited),
  /** In QMX. */
  totalEarned: number(stats.totalEarned),
});

export type ReferralEntry = ReturnType<typeof readReferral>;
const readReferral = (referral: Json) => ({
  id: text(referral.id),
  name: text(referral.name),
  /** A date in words, as the server writes it. */
  joinedAt: text(referral.joinedAt),
  /** "active" once the friend has done something here. */
  status: text(referral.status),
});
