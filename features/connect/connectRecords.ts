/*
 * Describes the data of the volunteering area and turns the server's JSON into it. Small readers
 * for a link, a community, a trust summary and a person are combined into readers for
 * opportunities, applications and whole pages, which connectService applies to the answers. The
 * types of what is read are mostly derived from the readers with ReturnType, so a field is added
 * in one place. Requests and the profile have handwritten interfaces instead. Readers are
 * constants, so one that is passed to `shape` must stand above the reader built from it.
 */
import {
  flag,
  id,
  type Json,
  list,
  many,
  number,
  optional,
  record,
  shape,
  text,
  whole,
} from "core/api/records";

/**
 * The order is that of the choices in the filter form. `as const` keeps the literal texts, from
 * which `EntryLevel` below is derived, so a new level here is accepted in requests too.
 */
export const CONNECT_ENTRY_LEVEL_OPTIONS = ["intro", "one_time", "regular", "team_based"] as const;
export const CONNECT_FORMAT_OPTIONS = ["offline", "online", "hybrid"] as const;

type EntryLevel = (typeof CONNECT_ENTRY_LEVEL_OPTIONS)[number];
type ParticipationFormat = (typeof CONNECT_FORMAT_OPTIONS)[number];
/** Working with people, or behind the scenes. */
type ParticipationMode = "social" | "organizational";
export type OpportunityStatus = "moderation" | "active" | "filled" | "completed" | "paused";
export type ApplicationStatus = "pending" | "approved" | "attended" | "completed" | "rejected";

/** Preferences for the server's suggestions. */
export interface ConnectProfile {
  city: string;
  district: string;
  radiusKm: number;
  interests: string[];
  /**
   * Plain strings rather than `EntryLevel`, so the type also admits codes that the app doesn't
   * list.
   */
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

/** The record in another section that an opportunity belongs to: "yatra", "seva" or "service". */
export type ConnectSourceLink = ReturnType<typeof readSourceLink>;
const readSourceLink = shape({
  type: text,
  id,
  label: text,
});

export type ConnectCommunity = ReturnType<typeof readCommunity>;
const readCommunity = shape({
  id,
  name: text,
  communityType: text,
  /** Empty for communities that meet online. */
  city: text,
  description: text,
  newcomerFriendly: flag,
  mentorAvailable: flag,
  verificationStatus: text,
});

export type ConnectTrustSummary = NonNullable<ReturnType<typeof readTrust>>;
/**
 * Optional, so the result may be absent; the exported type strips that case with NonNullable for
 * code that has a real summary in hand.
 */
const readTrust = optional(
  shape({
    averageRating: number,
    reviewsCount: number,
    feltSafePercent: number,
    newcomerFriendlyPercent: number,
    wouldReturnPercent: number,
  }),
);

/** The applicant or author, as shown to coordinators and moderators. */
export type PersonSummary = NonNullable<ReturnType<typeof readPerson>>;
const readPerson = optional(
  shape({
    spiritualName: text,
    karmicName: text,
    email: text,
  }),
);

/** Levels, formats and statuses may be newer than the app, which then shows their codes. */
export type ConnectOpportunity = ReturnType<typeof readOpportunity>;
export const readOpportunity = shape({
  id,
  title: text,
  description: text,
  city: text,
  district: text,
  locationLabel: text,
  category: text,
  entryLevel: text,
  participationFormat: text,
  participationModes: many(text),
  newcomerFriendly: flag,
  mentorAvailable: flag,
  requiresApproval: flag,
  status: text,
  startsAt: text,
  /** How well it matches the user's profile, in percent. */
  score: number,
  /** Reasons for the match. */
  why: many(text),
  sourceLink: optional(readSourceLink),
  community: optional(readCommunity),
  trustSummary: readTrust,
  /** The following fields are only sent to moderators. */
  createdAt: text,
  createdByUser: readPerson,
  moderationNote: text,
  moderatedAt: text,
  moderatedByUserId: id,
});

export type ConnectApplication = ReturnType<typeof readApplication>;
export const readApplication = shape({
  id,
  opportunityId: id,
  userId: id,
  user: readPerson,
  message: text,
  status: text,
  reviewNote: text,
});

/**
 * Shared by two readers: `readFeedback` spreads its fields next to an id and an author, while the
 * opportunity page reads the user's own feedback with it alone.
 */
const readOpinion = shape({
  rating: number,
  comment: text,
  feltSafe: flag,
  newcomerFriendly: flag,
  wouldReturn: flag,
});

export type ConnectFeedback = ReturnType<typeof readFeedback>;
const readFeedback = shape({
  id,
  authorLabel: text,
  ...readOpinion.fields,
});

/** Keeps unknown fields, so that saving a profile doesn't drop them. */
export const readProfile = (profile: unknown): ConnectProfile | null =>
  profile
    ? { ...whole<ConnectProfile>(record(profile)), interests: list(record(profile).interests, text) }
    : null;

export type ConnectOpportunityPage = ReturnType<typeof readOpportunityPage>;
/**
 * Reads the page field by field instead of using `shape`, because the trust summary depends on the
 * opportunity read before it.
 */
export const readOpportunityPage = (page: Json) => {
  // A missing opportunity skips its reader and passes through as it came, so callers must check it
  // before use.
  const opportunity = page.opportunity && readOpportunity(page.opportunity);
  // The page's own trust summary wins; the one inside the opportunity only fills in when the page
  // has none. The optional chaining covers a page without an opportunity, where the summary can
  // end up undefined.
  return {
    opportunity,
    trustSummary: readTrust(page.trustSummary) ?? opportunity?.trustSummary,
    feedback: list(page.feedback, readFeedback),
    /** The user's earlier feedback. */
    viewerFeedback: page.viewerFeedback && readOpinion(page.viewerFeedback),
    canSubmitFeedback: flag(page.canSubmitFeedback),
    canManageApplications: flag(page.canManageApplications),
    viewerApplication: page.viewerApplication && readApplication(page.viewerApplication),
  };
};

export type ConnectFeed = ReturnType<typeof readFeed>;
export const readFeed = shape({
  opportunities: many(readOpportunity),
  communities: many(readCommunity),
  profile: readProfile,
});

export type ConnectCommunityPage = ReturnType<typeof readCommunityPage>;
/**
 * `community` may be absent even in a successful answer, which the details screen shows as
 * missing.
 */
export const readCommunityPage = shape({
  community: optional(readCommunity),
  opportunities: many(readOpportunity),
});
