import { choice, flag, id, type Json, list, many, number, oneOf, shape, text } from "core/api/records";
import type { DATING_INTENTIONS } from "features/account";

/** People look for each other by what they hope to find. */
export type DatingMode = (typeof DATING_INTENTIONS)[number];

/** An empty text means any. */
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

/** What somebody tells about themselves in the union section, "birthTime" as "06:40" and "dob" as "1991-04-12". */
export interface DatingProfileValues
  extends Record<(typeof profileTexts)[number], string>,
    Record<(typeof profileLists)[number], string[]> {
  datingEnabled: boolean;
  datingSocialLinks: DatingSocialLink[];
}

export interface DatingSocialLink {
  /** Only links that the server knows have one. */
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

/** Lists also come as one text with commas. */
export function normalizeCsvList(value: unknown): string[] {
  const items = typeof value === "string" ? value.split(",") : Array.isArray(value) ? value : [];
  return items.map((item) => String(item ?? "").trim()).filter(Boolean);
}

/** Somebody whom the union section shows to others. Texts may be empty, and `age` is 0 where nobody told it. */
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

/** Russian and Hindi call women and men by different words. */
export const isWoman = ({ gender }: Pick<DatingCandidate, "gender">): boolean => gender === "Female";

/** Photos come as addresses or as records with one. */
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
    /** The person as their card shows them. */
    card: {
      ...card,
      // Here the place has its country with it.
      city: card.city.split(",")[0] ?? "",
      // The other posts are there for their author alone.
      datingPosts: datingPosts.filter(({ status }) => status === "active"),
    },
  };
}

const readFields = <Name extends string, Value>(names: readonly Name[], read: (name: Name) => Value) =>
  Object.fromEntries(names.map((name) => [name, read(name)])) as Record<Name, Value>;

/** The server takes links under another name than it gives them, and the intentions as one text. */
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
  /** The reading that was saved with it, or "". */
  compatibilityScore: text(favorite.compatibilityScore),
});

const readApprovalStatus = (status: unknown) => oneOf(status, approvalStatuses) ?? "pending";

/** The friends whose word somebody can ask for, and what those who were asked have said. */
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

/** Somebody asks for our word on their profile. */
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
  /** The one that stands for the person. */
  isProfile: flag,
});

/** How many profiles there are: all, in one city, and since yesterday. */
export type DatingStats = ReturnType<typeof readStats>;
export const readStats = shape({
  total: number,
  city: number,
  new: number,
});
