export type { ReferralEntry, ReferralInvite, ReferralOverview, ReferralStats } from "./referralService";
