import { flag, id, type Json, list, number, text } from "core/api/records";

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
export const readProject = (project: Json) => ({
  id: id(project.id),
  title: text(project.title),
  description: text(project.description),
  category: text(project.category),
  /** May be empty. */
  coverUrl: text(project.coverUrl),
  raisedAmount: number(project.raisedAmount),
  /** 0 when there is no goal. */
  goalAmount: number(project.goalAmount),
  donationsCount: number(project.donationsCount),
  /** 0 when any amount will do. */
  minDonation: number(project.minDonation),
  isUrgent: flag(project.isUrgent),
  /** When the organisation owes its next report. May be empty. */
  nextReportDue: text(project.nextReportDue),
  /** What so many QMX bring about. */
  impactMetrics: list(project.impactMetrics, (metric) => ({
    icon: text(metric.icon),
    unitCost: number(metric.unitCost),
    labelEn: text(metric.labelEn),
    /** Empty where the organisation has written English alone. */
    labelRu: text(metric.labelRu),
    labelHi: text(metric.labelHi),
  })),
  organization: {
    name: text(project.organization?.name),
    website: text(project.organization?.website),
    isPremium: flag(project.organization?.isPremium),
  },
});

/** What an organisation shows of its work. */
export type CharityEvidenceItem = ReturnType<typeof readEvidence>;
export const readEvidence = (item: Json) => ({
  id: id(item.id),
  /** "photo", "video", "receipt" or "report". */
  type: text(item.type),
  thumbnailUrl: text(item.thumbnailUrl),
  mediaUrl: text(item.mediaUrl),
  createdAt: text(item.createdAt),
  title: text(item.title),
  description: text(item.description),
});

/** A recent donation. Of an anonymous donor neither name nor picture is known. */
export type KarmaFeedItem = ReturnType<typeof readKarma>;
export const readKarma = (item: Json) => ({
  donorAvatar: text(item.donorAvatar),
  donorName: text(item.donorName),
  createdAt: text(item.createdAt),
  amount: number(item.amount),
  message: text(item.message),
});

/** What a person has given. */
export type Donation = ReturnType<typeof readDonation>;
export const readDonation = (donation: Json) => ({
  id: id(donation.id),
  /** "pending", "confirmed" or "refunded". */
  status: text(donation.status),
  amount: number(donation.amount),
  tipsAmount: number(donation.tipsAmount),
  /** Both together. */
  totalPaid: number(donation.totalPaid),
  karmaMessage: text(donation.karmaMessage),
  createdAt: text(donation.createdAt),
  /** Empty when it can't be taken back. */
  canRefundUntil: text(donation.canRefundUntil),
  project: donation.project && {
    title: text(donation.project.title),
    organization: { name: text(donation.project.organization?.name) },
  },
});
