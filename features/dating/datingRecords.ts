import {
  choice,
  flag,
  id,
  type Json,
  list,
  many,
  normalizeCsvList,
  number,
  oneOf,
  shape,
  text,
} from "core/api/records";
import type { DATING_INTENTIONS } from "features/account";

/** The goal of a search: what people look for in others. */
export type DatingMode = (typeof DATING_INTENTIONS)[number];

/** Empty texts don't filter. */
export interface CandidateFilters {
  mode: DatingMode;
  isNew: boolean;
  city: string;
  minAge: string;
  maxAge: string;
  madh: string;
  yogaStyle: string;
  guna: string;
  identity: string;
  skills: string;
  industry: string;
}

const profileTexts = [
  ...([
    "bio",
    "interests",
    "lookingFor",
    "maritalStatus",
    "city",
    "birthTime",
    "birthPlaceLink",
    "dob",
  ] as const),
  ...(["madh", "yogaStyle", "guna", "identity", "skills", "industry", "lookingForBusiness"] as const),
  ...(["childrenIntent", "elementalPrimary", "elementalSecondary"] as const),
];
const profileLists = ["intentions", "loveLanguages", "meetingPreferences"] as const;

/** Fields of a dating profile, with "birthTime" as "06:40" and "dob" as "1991-04-12". */
export interface DatingProfileValues
  extends Record<(typeof profileTexts)[number], string>,
    Record<(typeof profileLists)[number], string[]> {
  datingEnabled: boolean;
  datingSocialLinks: DatingSocialLink[];
}

export interface DatingSocialLink {
  /** Undefined for links that the server doesn't have yet. */
  id?: number;
  platform: string;
  url: string;
  visible: boolean;
}

export interface DatingPost {
  id: number;
  body: string;
  status: "active" | "pending_review" | "rejected";
  moderationReason: string;
}

const publicationStatuses = [
  "draft",
  "pending_friend_approval",
  "pending_ai_review",
  "pending_admin_review",
  "published",
  "rejected",
  "flagged_after_publish",
] as const;

export type DatingPublicationStatus = ReturnType<typeof readPublicationStatus>;
export const readPublicationStatus = shape({
  status: choice(publicationStatuses, "draft"),
  reason: text,
  approvedCount: number,
  requiredApprovals: (value) => number(value) || 3,
});

const approvalStatuses = ["pending", "approved", "rejected"] as const;
export type ApprovalStatus = (typeof approvalStatuses)[number];

export interface MeetingInvite {
  inviteeId: number;
  placeType: "personal" | "bhakti_vriksha" | "temple_sunday_program" | "event";
  /** In the sender's language. */
  message: string;
}

/** A person in the search results. Texts may be empty, and `age` is 0 if it is unknown. */
export type DatingCandidate = ReturnType<typeof readCandidate>;
export const readCandidate = shape({
  ID: id,
  spiritualName: (_, { spiritualName, spiritual_name }) => text(spiritualName ?? spiritual_name),
  gender: text,
  age: id,
  city: text,
  /** The tradition. */
  madh: (_, { madh, sampradaya }) => text(madh ?? sampradaya),
  bio: text,
  industry: text,
  lookingForBusiness: text,
  childrenIntent: text,
  elementalPrimary: text,
  loveLanguages: normalizeCsvList,
  datingPosts: many(shape({ body: text })),
  photos: normalizeProfilePhotos,
  avatarUrl: (_, { avatarUrl, avatar_url }) => text(avatarUrl ?? avatar_url),
});

/** Russian and Hindi texts differ for women and men. */
export const isWoman = ({ gender }: Pick<DatingCandidate, "gender">): boolean => gender === "Female";

/** Photos arrive as addresses, or as records that contain one. */
export function normalizeProfilePhotos(photos: unknown): { url: string }[] {
  const read = (photo: Json) => ({ url: typeof photo === "string" ? photo : text(photo.url) });
  return list(photos, read).filter(({ url }) => url.trim());
}

export type DatingProfile = ReturnType<typeof readProfile>;
export function readProfile(profile: Json) {
  const datingPosts = list(profile.datingPosts, (post) => ({
    id: id(post.id ?? post.ID),
    body: text(post.body),
    status: oneOf(post.status, ["active", "pending_review", "rejected"]) ?? "pending_review",
    moderationReason: text(post.moderationReason),
  }));
  const card = readCandidate(profile);
  return {
    ...readFields(profileTexts, (name) => text(profile[name])),
    ...readFields(profileLists, (name) => normalizeCsvList(profile[name])),
    datingEnabled: flag(profile.datingEnabled),
    datingSocialLinks: list(profile.datingSocialLinks, (link) => ({
      id: id(link.id ?? link.ID) || undefined,
      platform: text(link.platform),
      url: text(link.url),
      visible: link.visible === undefined || flag(link.visible),
    })),
    datingPosts,
    /** The same person as a card in the search results. */
    card: {
      ...card,
      // Profiles include the country here.
      city: card.city.split(",")[0] ?? "",
      // Only the author can see the other posts.
      datingPosts: datingPosts.filter(({ status }) => status === "active"),
    },
  };
}

const readFields = <Name extends string, Value>(names: readonly Name[], read: (name: Name) => Value) =>
  Object.fromEntries(names.map((name) => [name, read(name)])) as Record<Name, Value>;

/** The server expects links under another name than in its response, and the intentions as one text. */
export function writeProfile({ datingSocialLinks, intentions, ...values }: DatingProfileValues) {
  const socialLinks = datingSocialLinks.filter(({ url }) => url.trim());
  return { ...values, intentions: intentions.join(","), socialLinks };
}

export type DatingFavorite = ReturnType<typeof readFavorite>;
export const readFavorite = (favorite: Json) => ({
  ID: id(favorite.ID ?? favorite.id),
  candidateId: id(favorite.candidateId ?? favorite.candidate_id ?? favorite.CandidateID),
  candidate: {
    spiritualName: text(favorite.candidate?.spiritualName),
    madh: text(favorite.candidate?.madh),
    city: text(favorite.candidate?.city),
    avatarUrl: text(favorite.candidate?.avatarUrl),
  },
  /** The compatibility reading that was saved with it, or "". */
  compatibilityScore: text(favorite.compatibilityScore),
});

const readApprovalStatus = (status: unknown) => oneOf(status, approvalStatuses) ?? "pending";

/** Friends who can be asked for approval, and the responses so far. */
export type DatingApprovals = ReturnType<typeof readApprovals>;
export const readApprovals = shape({
  friends: many((friend) => ({
    id: id(friend.id ?? friend.ID),
    spiritualName: text(friend.spiritualName),
    karmicName: text(friend.karmicName),
  })),
  approvals: many((approval) => ({
    approverId: id(approval.approverId ?? approval.ApproverID ?? approval.approver_id),
    status: readApprovalStatus(approval.status ?? approval.Status),
  })),
});

/** A friend's request to vouch for their profile. */
export type UnionApprovalRequest = ReturnType<typeof readApprovalRequest>;
export function readApprovalRequest(request: Json) {
  const user = request.user ?? request.User;
  return {
    id: id(request.id ?? request.ID),
    userId: id(request.userId ?? request.UserID),
    user: {
      spiritualName: text(user?.spiritualName ?? user?.spiritual_name),
      karmicName: text(user?.karmicName ?? user?.karmic_name),
      city: text(user?.city),
      avatarUrl: text(user?.avatarUrl ?? user?.avatar_url),
    },
    status: readApprovalStatus(request.status ?? request.Status),
    note: text(request.note ?? request.Note),
  };
}

export type MediaPhoto = ReturnType<typeof readPhoto>;
export const readPhoto = shape({
  ID: id,
  url: text,
  /** Whether it is the main photo. */
  isProfile: flag,
});

/** Number of profiles: all, in one city, and since yesterday. */
export type DatingStats = ReturnType<typeof readStats>;
export const readStats = shape({
  total: number,
  city: number,
  new: number,
});
