import { flag, id, many, number, shape, text } from "core/api/records";

export interface DonationRequest {
  projectId: number;
  /** In QMX, without the tip for the platform. */
  amount: number;
  includeTips: boolean;
  karmaMessage: string;
  isAnonymous: boolean;
  wantsCertificate: boolean;
  /** The app section and the element that led to the donation. */
  sourceService: string;
  sourceTrigger: string;
  sourceRoomId?: number;
  /** JSON, or empty. */
  sourceContext: string;
  /** Same value as `includeTips`. */
  platformContributionEnabled: boolean;
}

export type CharityProject = ReturnType<typeof readProject>;
export const readProject = shape({
  id,
  title: text,
  description: text,
  category: text,
  /** May be empty. */
  coverUrl: text,
  raisedAmount: number,
  /** 0 if there is no goal. */
  goalAmount: number,
  donationsCount: number,
  /** 0 if any amount is accepted. */
  minDonation: number,
  isUrgent: flag,
  /** Due date of the organisation's next report. May be empty. */
  nextReportDue: text,
  /** What a given amount of QMX achieves. */
  impactMetrics: many(
    shape({
      icon: text,
      unitCost: number,
      labelEn: text,
      /** Empty if the organisation provided only English. */
      labelRu: text,
      labelHi: text,
    }),
  ),
  organization: shape({
    name: text,
    website: text,
    isPremium: flag,
  }),
});

/** Proof of an organisation's work. */
export type CharityEvidenceItem = ReturnType<typeof readEvidence>;
export const readEvidence = shape({
  id,
  /** "photo", "video", "receipt" or "report". */
  type: text,
  thumbnailUrl: text,
  mediaUrl: text,
  createdAt: text,
  title: text,
  description: text,
});

/** A recent donation. Anonymous donors have no name or picture. */
export type KarmaFeedItem = ReturnType<typeof readKarma>;
export const readKarma = shape({
  donorAvatar: text,
  donorName: text,
  createdAt: text,
  amount: number,
  message: text,
});

/** A donation by the user. */
export type Donation = ReturnType<typeof readDonation>;
export const readDonation = shape({
  id,
  /** "pending", "confirmed" or "refunded". */
  status: text,
  amount: number,
  tipsAmount: number,
  /** Amount and tip together. */
  totalPaid: number,
  karmaMessage: text,
  createdAt: text,
  /** Empty if no refund is possible. */
  canRefundUntil: text,
  project: (_, { project }) =>
    project && {
      title: text(project.title),
      organization: { name: text(project.organization?.name) },
    },
});
