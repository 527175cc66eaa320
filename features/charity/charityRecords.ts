import { flag, id, many, number, shape, text } from "core/api/records";

export interface DonationRequest {
  projectId: number;
  /** In QMX, without what is added for the platform. */
  amount: number;
  includeTips: boolean;
  karmaMessage: string;
  isAnonymous: boolean;
  wantsCertificate: boolean;
  /** In which section the person gave, and what led to it. */
  sourceService: string;
  sourceTrigger: string;
  sourceRoomId?: number;
  /** JSON, or empty. */
  sourceContext: string;
  /** The same as `includeTips`. */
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
  /** 0 when there is no goal. */
  goalAmount: number,
  donationsCount: number,
  /** 0 when any amount will do. */
  minDonation: number,
  isUrgent: flag,
  /** When the organisation owes its next report. May be empty. */
  nextReportDue: text,
  /** What so many QMX bring about. */
  impactMetrics: many(
    shape({
      icon: text,
      unitCost: number,
      labelEn: text,
      /** Empty where the organisation has written English alone. */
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

/** What an organisation shows of its work. */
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

/** A recent donation. Of an anonymous donor neither name nor picture is known. */
export type KarmaFeedItem = ReturnType<typeof readKarma>;
export const readKarma = shape({
  donorAvatar: text,
  donorName: text,
  createdAt: text,
  amount: number,
  message: text,
});

/** What a person has given. */
export type Donation = ReturnType<typeof readDonation>;
export const readDonation = shape({
  id,
  /** "pending", "confirmed" or "refunded". */
  status: text,
  amount: number,
  tipsAmount: number,
  /** Both together. */
  totalPaid: number,
  karmaMessage: text,
  createdAt: text,
  /** Empty when it can't be taken back. */
  canRefundUntil: text,
  project: (_, { project }) =>
    project && {
      title: text(project.title),
      organization: { name: text(project.organization?.name) },
    },
});
