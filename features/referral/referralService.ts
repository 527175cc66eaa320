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
  /** Opens the sign-up with the code filled in. */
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
  /** A formatted date from the server. */
  joinedAt: text,
  /** "active" once the friend has been active in the app. */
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

/** Includes the user's own code, so the key contains the user's id. */
export const referralOverviewQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: [userId, "referral-overview"],
    queryFn: () => referralService.getOverview(50),
    enabled: userId !== undefined,
    staleTime: 0, // friends can join at any time
  });
