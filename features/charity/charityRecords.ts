import { flag, id, type Json, list, number, text } from "core/api/records";

export interface CharityProject {
  id: number;
  title: string;
  description: string;
  category: string;
  /** May be empty. */
  coverUrl: string;
  raisedAmount: number;
  /** 0 when there is no goal. */
  goalAmount: number;
  donationsCount: number;
  /** 0 when any amount will do. */
  minDonation: number;
  isUrgent: boolean;
  /** When the organisation owes its next report. May be empty. */
  nextReportDue: string;
  /** What so many QMX bring about. */
  impactMetrics: ImpactMetric[];
  organization: { name: string; website: string; isPremium: boolean };
}

interface ImpactMetric {
  icon: string;
  unitCost: number;
  labelEn: string;
  /** Empty where the organisation has written English alone. */
  labelRu: string;
  labelHi: string;
}

/** What an organisation shows of its work. */
export interface CharityEvidenceItem {
  id: number;
  /** "photo", "video", "receipt" or "report". */
  type: string;
  thumbnailUrl: string;
  mediaUrl: string;
  createdAt: string;
  title: string;
  description: string;
}

/** A recent donation. Of an anonymous donor neither name nor picture is known. */
export interface KarmaFeedItem {
  donorAvatar: string;
  donorName: string;
  createdAt: string;
  amount: number;
  message: string;
}

/** What a person has given. */
export interface Donation {
  id: number;
  /** "pending", "confirmed" or "refunded". */
  status: string;
  amount: number;
  tipsAmount: number;
  /** Both together. */
  totalPaid: number;
  karmaMessage: string;
  createdAt: string;
  /** Empty when it can't be taken back. */
  canRefundUntil: string;
  project?: { title: string; organization?: { name: string } };
}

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

export const readProject = (project: Json): CharityProject => ({
  id: id(project.id),
  title: text(project.title),
  description: text(project.description),
  category: text(project.category),
  coverUrl: text(project.coverUrl),
  raisedAmount: number(project.raisedAmount),
  goalAmount: number(project.goalAmount),
  donationsCount: number(project.donationsCount),
  minDonation: number(project.minDonation),
  isUrgent: flag(project.isUrgent),
  nextReportDue: text(project.nextReportDue),
  impactMetrics: list(project.impactMetrics, (metric) => ({
    icon: text(metric.icon),
    unitCost: number(metric.unitCost),
    labelEn: text(metric.labelEn),
    labelRu: text(metric.labelRu),
    labelHi: text(metric.labelHi),
  })),
  organization: {
    name: text(project.organization?.name),
    website: text(project.organization?.website),
    isPremium: flag(project.organization?.isPremium),
  },
});

export const readEvidence = (item: Json): CharityEvidenceItem => ({
  id: id(item.id),
  type: text(item.type),
  thumbnailUrl: text(item.thumbnailUrl),
  mediaUrl: text(item.mediaUrl),
  createdAt: text(item.createdAt),
  title: text(item.title),
  description: text(item.description),
});

export const readKarma = (item: Json): KarmaFeedItem => ({
  donorAvatar: text(item.donorAvatar),
  donorName: text(item.donorName),
  createdAt: text(item.createdAt),
  amount: number(item.amount),
  message: text(item.message),
});

export const readDonation = (donation: Json): Donation => ({
  id: id(donation.id),
  status: text(donation.status),
  amount: number(donation.amount),
  tipsAmount: number(donation.tipsAmount),
  totalPaid: number(donation.totalPaid),
  karmaMessage: text(donation.karmaMessage),
  createdAt: text(donation.createdAt),
  canRefundUntil: text(donation.canRefundUntil),
  project: donation.project && {
    title: text(donation.project.title),
    organization: { name: text(donation.project.organization?.name) },
  },
});
