import { queryOptions } from "@tanstack/react-query";
import { apiClient } from "core/api/apiClient";
import { type Json, list, number, text } from "core/api/records";

export interface ReferralOverview {
  invite: ReferralInvite | null;
  stats: ReferralStats | null;
  referrals: ReferralEntry[];
}

export interface ReferralInvite {
  inviteCode: string;
  /** Leads to the sign-up, with the code filled in. */
  webLink: string;
}

export interface ReferralStats {
  totalInvited: number;
  activeInvited: number;
  /** In QMX. */
  totalEarned: number;
}

export interface ReferralEntry {
  id: string;
  name: string;
  /** A date in words, as the server writes it. */
  joinedAt: string;
  /** "active" once the friend has done something here. */
  status: string;
}

export const referralService = {
  async getOverview(limit: number): Promise<ReferralOverview> {
    const { data } = await apiClient.get("/referral/overview", { query: { limit } });
    return {
      invite: data.invite ? readInvite(data.invite) : null,
      stats: data.stats ? readStats(data.stats) : null,
      referrals: list(data.referrals, readReferral),
    };
  },
};

/** The code is the person's own, so it is kept under their id. */
export const referralOverviewQuery = (userId: number | undefined, limit = 50) =>
  queryOptions({
    queryKey: [userId, "referral-overview", limit],
    queryFn: () => referralService.getOverview(limit),
    enabled: userId !== undefined,
    staleTime: 0, // friends join meanwhile
  });

const readInvite = (invite: Json): ReferralInvite => ({
  inviteCode: text(invite.inviteCode),
  webLink: text(invite.webLink),
});

const readStats = (stats: Json): ReferralStats => ({
  totalInvited: number(stats.totalInvited),
  activeInvited: number(stats.activeInvited),
  totalEarned: number(stats.totalEarned),
});

const readReferral = (referral: Json): ReferralEntry => ({
  id: text(referral.id),
  name: text(referral.name),
  joinedAt: text(referral.joinedAt),
  status: text(referral.status),
});
