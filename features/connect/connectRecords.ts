import { flag, id, type Json, list, number, text, whole } from "core/api/records";

export const CONNECT_ENTRY_LEVEL_OPTIONS = ["intro", "one_time", "regular", "team_based"] as const;
export const CONNECT_FORMAT_OPTIONS = ["offline", "online", "hybrid"] as const;

type EntryLevel = (typeof CONNECT_ENTRY_LEVEL_OPTIONS)[number];
type ParticipationFormat = (typeof CONNECT_FORMAT_OPTIONS)[number];
/** Together with others, or quietly behind the scenes. */
type ParticipationMode = "social" | "organizational";
export type OpportunityStatus = "moderation" | "active" | "filled" | "completed" | "paused";
export type ApplicationStatus = "pending" | "approved" | "attended" | "completed" | "rejected";

/** Levels, formats and statuses may be newer than the app, which then shows them as they are. */
export interface ConnectOpportunity {
  id: number;
  title: string;
  description: string;
  city: string;
  district: string;
  locationLabel: string;
  category: string;
  entryLevel: string;
  participationFormat: string;
  participationModes: string[];
  newcomerFriendly: boolean;
  mentorAvailable: boolean;
  requiresApproval: boolean;
  status: string;
  startsAt: string;
  /** How well it suits the viewer, in percent. */
  score: number;
  /** What speaks for it. */
  why: string[];
  sourceLink?: ConnectSourceLink;
  community?: Pick<ConnectCommunity, "id" | "name" | "description">;
  trustSummary?: ConnectTrustSummary;
  /** What follows is told to moderators alone. */
  createdAt: string;
  createdByUser?: PersonSummary;
  moderationNote: string;
  moderatedAt: string;
  moderatedByUserId: number;
}

/** By what the server chooses for somebody. */
export interface ConnectProfile {
  city: string;
  district: string;
  radiusKm: number;
  interests: string[];
  preferredEntryLevels: string[];
  participationFormats: string[];
  participationModes: string[];
  availableTimeLabels: string[];
  hasTransport: boolean;
  quietServicePreferred: boolean;
  needsMentor: boolean;
  wantsCompany: boolean;
  onboardingMode: string;
}

export interface FeedbackFlags {
  feltSafe: boolean;
  newcomerFriendly: boolean;
  wouldReturn: boolean;
}

export interface OpportunityRequest {
  title: string;
  description: string;
  city: string;
  category: string;
  entryLevel: EntryLevel;
  participationFormat: ParticipationFormat;
  newcomerFriendly: boolean;
  mentorAvailable: boolean;
  participationModes: ParticipationMode[];
}

export interface FeedbackRequest extends FeedbackFlags {
  rating: number;
  comment: string;
  tags: string[];
}

export const readOpportunity = (record: Json): ConnectOpportunity => ({
  id: id(record.id),
  title: text(record.title),
  description: text(record.description),
  city: text(record.city),
  district: text(record.district),
  locationLabel: text(record.locationLabel),
  category: text(record.category),
  entryLevel: text(record.entryLevel),
  participationFormat: text(record.participationFormat),
  participationModes: list(record.participationModes, text),
  newcomerFriendly: flag(record.newcomerFriendly),
  mentorAvailable: flag(record.mentorAvailable),
  requiresApproval: flag(record.requiresApproval),
  status: text(record.status),
  startsAt: text(record.startsAt),
  score: number(record.score),
  why: list(record.why, text),
  sourceLink: record.sourceLink && readSourceLink(record.sourceLink),
  community: record.community && readCommunity(record.community),
  trustSummary: readTrust(record.trustSummary),
  createdAt: text(record.createdAt),
  createdByUser: readPerson(record.createdByUser),
  moderationNote: text(record.moderationNote),
  moderatedAt: text(record.moderatedAt),
  moderatedByUserId: id(record.moderatedByUserId),
});

/** The record of another section from which an opportunity comes: "yatra", "seva" or "service". */
export type ConnectSourceLink = ReturnType<typeof readSourceLink>;
const readSourceLink = ({ type, id: source, label }: Json) => ({
  type: text(type),
  id: id(source),
  label: text(label),
});

export type ConnectCommunity = ReturnType<typeof readCommunity>;
const readCommunity = (record: Json) => ({
  id: id(record.id),
  name: text(record.name),
  communityType: text(record.communityType),
  /** Empty for those who meet online. */
  city: text(record.city),
  description: text(record.description),
  newcomerFriendly: flag(record.newcomerFriendly),
  mentorAvailable: flag(record.mentorAvailable),
  verificationStatus: text(record.verificationStatus),
});

export type ConnectApplication = ReturnType<typeof readApplication>;
export const readApplication = (record: Json) => ({
  id: id(record.id),
  opportunityId: id(record.opportunityId),
  userId: id(record.userId),
  user: readPerson(record.user),
  message: text(record.message),
  status: text(record.status),
  reviewNote: text(record.reviewNote),
});

/** Somebody whom coordinators and moderators have to recognise. */
export type PersonSummary = NonNullable<ReturnType<typeof readPerson>>;
const readPerson = (person?: Json) =>
  person && {
    spiritualName: text(person.spiritualName),
    karmicName: text(person.karmicName),
    email: text(person.email),
  };

const readOpinion = (record: Json) => ({
  rating: number(record.rating),
  comment: text(record.comment),
  feltSafe: flag(record.feltSafe),
  newcomerFriendly: flag(record.newcomerFriendly),
  wouldReturn: flag(record.wouldReturn),
});

export type ConnectFeedback = ReturnType<typeof readFeedback>;
const readFeedback = (record: Json) => ({
  id: id(record.id),
  authorLabel: text(record.authorLabel),
  ...readOpinion(record),
});

export type ConnectTrustSummary = NonNullable<ReturnType<typeof readTrust>>;
const readTrust = (trust?: Json) =>
  trust && {
    averageRating: number(trust.averageRating),
    reviewsCount: number(trust.reviewsCount),
    feltSafePercent: number(trust.feltSafePercent),
    newcomerFriendlyPercent: number(trust.newcomerFriendlyPercent),
    wouldReturnPercent: number(trust.wouldReturnPercent),
  };

/** Kept whole: a saved profile goes back with the fields that this app doesn't know. */
export const readProfile = (profile?: Json): ConnectProfile | null =>
  profile ? { ...whole<ConnectProfile>(profile), interests: list(profile.interests, text) } : null;

export type ConnectOpportunityPage = ReturnType<typeof readOpportunityPage>;
export const readOpportunityPage = (page: Json) => {
  const opportunity = page.opportunity && readOpportunity(page.opportunity);
  return {
    opportunity,
    trustSummary: readTrust(page.trustSummary) ?? opportunity?.trustSummary,
    feedback: list(page.feedback, readFeedback),
    /** What the viewer has said before. */
    viewerFeedback: page.viewerFeedback && readOpinion(page.viewerFeedback),
    canSubmitFeedback: flag(page.canSubmitFeedback),
    canManageApplications: flag(page.canManageApplications),
    viewerApplication: page.viewerApplication && readApplication(page.viewerApplication),
  };
};

export type ConnectFeed = ReturnType<typeof readFeed>;
export const readFeed = (feed: Json) => ({
  opportunities: list(feed.opportunities, readOpportunity),
  communities: list(feed.communities, readCommunity),
  profile: readProfile(feed.profile),
});

export type ConnectCommunityPage = ReturnType<typeof readCommunityPage>;
export const readCommunityPage = (page: Json) => ({
  community: page.community && readCommunity(page.community),
  opportunities: list(page.opportunities, readOpportunity),
});
