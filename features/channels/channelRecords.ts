import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";
import { nextMoment } from "core/query/useInstantValue";
import { type PostCircle, type PostImage, parsePostMedia } from "./postMedia";

export const channelRoles = ["owner", "admin", "editor", "subscriber"] as const;
export type ChannelRole = (typeof channelRoles)[number];

export interface Channel {
  ID: number;
  title: string;
  description: string;
  slug: string;
  isPublic: boolean;
  ownerId: number;
  avatarUrl: string;
  coverUrl: string;
  timezone: string;
  followersCount: number;
  isFollowing: boolean;
  /** When the server was asked, for `useInstantValue`. */
  askedAt: number;
  /** "live" or "scheduled" while there is a session. */
  liveStatus: string;
  currentLiveSession: ChannelLiveSession | null;
  UpdatedAt: string;
}

/** What somebody is in a channel. A reader without a role has none. */
export interface ChannelAnswer {
  channel: Channel;
  viewerRole?: ChannelRole;
}

export interface ChannelPost {
  ID: number;
  channelId: number;
  authorId: number;
  type: string;
  content: string;
  images: PostImage[];
  circles: PostCircle[];
  /** "order_products" and "book_service" give the post a button. */
  ctaType: string;
  /** What the author typed for the button, as the text of a JSON object. */
  ctaPayloadJson: string;
  /** Absent where the server doesn't say. */
  deliverPersonally?: boolean;
  /** "published", or what the server calls a post that isn't. */
  status: string;
  isPinned: boolean;
  publishedAt: string;
  scheduledAt: string;
  CreatedAt: string;
  /** The emoji with which the reader has answered. */
  myReaction: string;
  views: number;
  reactions: number;
  comments: number;
  shares: number;
  /** When the server was asked, for `useInstantValue`. */
  askedAt: number;
  /** In the feed, where posts of many channels meet. */
  channel?: { title: string } & FollowStatus;
}

export interface FollowStatus {
  isFollowing: boolean;
  followersCount: number;
}

export interface ChannelComment {
  ID: number;
  userId: number;
  body: string;
  CreatedAt: string;
  user: { id: number; spiritualName: string; karmicName: string; avatarUrl: string };
}

export interface ChannelMember {
  userId: number;
  role: string;
  userInfo: { spiritualName: string; karmicName: string; avatarUrl: string; nickname: string };
}

export interface ChannelShowcase {
  ID: number;
  title: string;
  /** With "service" in it, it shows services; else products. */
  kind: string;
  /** What it shows, as the text of a JSON object. */
  filterJson: string;
  position: number;
  isActive: boolean;
}

export interface ChannelLiveSession {
  id: number;
  /** "live", "scheduled", "ended" or "cancelled". */
  status: string;
  title: string;
  description: string;
  broadcastLanguage: string;
  scheduledAt: string;
  startedAt: string;
  accessPolicy: string;
}

export interface LiveParticipant {
  userId: number;
  spiritualName: string;
  karmicName: string;
  isActive: boolean;
  isMuted: boolean;
  isBlocked: boolean;
  joinCount: number;
}

/** A stop on a preacher's way. */
export interface RoadmapPoint {
  id: number;
  title: string;
  status: "past" | "current" | "future";
  city: string;
  address: string;
  eventAt: string;
  /** By whose clock that hour is meant: "Asia/Kolkata". Older stops name none. */
  timezone: string;
  note: string;
  latitude?: number;
  longitude?: number;
  mapUrl: string;
}

export interface PreacherProfile {
  bio: string;
  /** Days, as "1962-08-30". */
  birthDate: string;
  birthPlace: string;
  departureDate: string;
  organizationName: string;
  events: PreacherEvent[];
}

export interface PreacherEvent {
  id: number;
  title: string;
  eventDate: string;
  description: string;
  position: number;
}

export interface PreacherAnalytics {
  totalLectureViews: number;
  seminarRegistrations: number;
  liveSessionsTotal: number;
  liveUniqueViewersTotal: number;
  liveWatchMinutesTotal: number;
  activeCities: { city: string; registrations: number }[];
}

export interface PromotedAd {
  id: number;
  title: string;
  description: string;
  city: string;
  /** Absent when the author named none. */
  price?: number;
  currency: string;
  isFree: boolean;
}

export interface FeedPage {
  posts: ChannelPost[];
  promotedAds: PromotedAd[];
  /** After how many posts an ad comes. */
  promotedInsertEvery: number;
  totalPages: number;
}

export interface PostsPage {
  posts: ChannelPost[];
  total: number;
  page: number;
  totalPages: number;
  viewerRole?: ChannelRole;
}

export interface SadhuSangaRecommendation {
  channel: Channel;
  score: number;
  reason: string;
}

export interface SadhuSangaFacets {
  cities: Facet[];
  languages: Facet[];
  topics: Facet[];
  mathas: Facet[];
}

export interface Facet {
  value: string;
  count: number;
}

export interface SadhuSangaPushPreference {
  enabled: boolean;
  reminder1h: boolean;
  reminder10m: boolean;
  city: string;
  language: string;
  topics: string[];
  useTimeWindow: boolean;
  startHour: number;
  endHour: number;
  timezone: string;
}

export const readChannel = (channel: Json, askedAt = nextMoment()): Channel => ({
  ID: id(channel.ID),
  title: text(channel.title),
  description: text(channel.description),
  slug: text(channel.slug),
  isPublic: flag(channel.isPublic),
  ownerId: id(channel.ownerId),
  avatarUrl: text(channel.avatarUrl),
  coverUrl: text(channel.coverUrl),
  timezone: text(channel.timezone) || "UTC",
  followersCount: number(channel.followersCount),
  isFollowing: flag(channel.isFollowing),
  askedAt,
  liveStatus: text(channel.liveStatus),
  currentLiveSession: channel.currentLiveSession ? readLive(channel.currentLiveSession) : null,
  UpdatedAt: text(channel.UpdatedAt),
});

export const readRole = (role: unknown): ChannelRole | undefined => oneOf(role, channelRoles);

export const readPost = (post: Json, askedAt = nextMoment()): ChannelPost => ({
  ID: id(post.ID),
  channelId: id(post.channelId),
  authorId: id(post.authorId),
  type: text(post.type),
  content: text(post.content),
  ...parsePostMedia(text(post.mediaJson)),
  ctaType: text(post.ctaType) || "none",
  ctaPayloadJson: text(post.ctaPayloadJson),
  deliverPersonally: post.deliverPersonally == null ? undefined : flag(post.deliverPersonally),
  status: text(post.status),
  isPinned: flag(post.isPinned),
  publishedAt: text(post.publishedAt),
  scheduledAt: text(post.scheduledAt),
  CreatedAt: text(post.CreatedAt),
  myReaction: text(post.myReaction),
  // Servers send them in one of two ways.
  views: number(post.stats?.views ?? post.viewCount),
  reactions: number(post.stats?.reactions ?? post.reactionCount),
  comments: number(post.stats?.comments ?? post.commentCount),
  shares: number(post.stats?.shares ?? post.shareCount),
  askedAt,
  channel: post.channel && {
    title: text(post.channel.title),
    isFollowing: flag(post.channel.isFollowing),
    followersCount: number(post.channel.followersCount),
  },
});

export const readComment = (comment: Json): ChannelComment => ({
  ID: id(comment.ID),
  userId: id(comment.userId),
  body: text(comment.body),
  CreatedAt: text(comment.CreatedAt),
  user: {
    id: id(comment.user?.id),
    spiritualName: text(comment.user?.spiritualName),
    karmicName: text(comment.user?.karmicName),
    avatarUrl: text(comment.user?.avatarUrl),
  },
});

export const readMember = ({ userId, role, userInfo = {} }: Json): ChannelMember => ({
  userId: id(userId),
  role: text(role),
  userInfo: {
    spiritualName: text(userInfo.spiritualName),
    karmicName: text(userInfo.karmicName),
    avatarUrl: text(userInfo.avatarUrl),
    nickname: (text(userInfo.nicknameDisplay) || text(userInfo.nickname)).replace(/^@/, ""),
  },
});

export const readShowcase = (showcase: Json): ChannelShowcase => ({
  ID: id(showcase.ID),
  title: text(showcase.title),
  kind: text(showcase.kind),
  filterJson: text(showcase.filterJson),
  position: number(showcase.position),
  isActive: flag(showcase.isActive),
});

export const readLive = (live: Json): ChannelLiveSession => ({
  id: id(live.id),
  status: text(live.status),
  title: text(live.title),
  description: text(live.description),
  broadcastLanguage: text(live.broadcastLanguage) || "ru",
  scheduledAt: text(live.scheduledAt),
  startedAt: text(live.startedAt),
  accessPolicy: text(live.accessPolicy),
});

export const readParticipant = (participant: Json): LiveParticipant => ({
  userId: id(participant.userId),
  spiritualName: text(participant.spiritualName),
  karmicName: text(participant.karmicName),
  isActive: flag(participant.isActive),
  isMuted: flag(participant.isMuted),
  isBlocked: flag(participant.isBlocked),
  joinCount: number(participant.joinCount),
});

/** The whole way, from where the preacher is now: what comes next, then what is past. */
export const readRoadmap = ({ current, future, past }: Json): RoadmapPoint[] => [
  ...(current ? [readPoint(current)] : []),
  ...list(future, readPoint),
  ...list(past, readPoint),
];

const readPoint = (point: Json): RoadmapPoint => ({
  id: id(point.id),
  title: text(point.title),
  status: oneOf(point.status, ["past", "current", "future"]) ?? "future",
  city: text(point.city),
  address: text(point.address),
  eventAt: text(point.eventAt),
  timezone: text(point.timezone),
  note: text(point.note),
  latitude: point.latitude == null ? undefined : number(point.latitude),
  longitude: point.longitude == null ? undefined : number(point.longitude),
  mapUrl: text(point.mapUrl),
});

export const readPreacher = (profile: Json): PreacherProfile => ({
  bio: text(profile.bio),
  birthDate: text(profile.birthDate),
  birthPlace: text(profile.birthPlace),
  departureDate: text(profile.departureDate),
  organizationName: text(profile.organizationName) || text(profile.mathKey),
  events: list(profile.events, (event) => ({
    id: id(event.id),
    title: text(event.title),
    eventDate: text(event.eventDate),
    description: text(event.description),
    position: number(event.position),
  })),
});

const amount = (value: unknown) => Math.max(0, number(value));

export const readAnalytics = (analytics: Json): PreacherAnalytics => ({
  totalLectureViews: amount(analytics.totalLectureViews),
  seminarRegistrations: amount(analytics.seminarRegistrations),
  liveSessionsTotal: amount(analytics.liveSessionsTotal),
  liveUniqueViewersTotal: amount(analytics.liveUniqueViewersTotal),
  liveWatchMinutesTotal: amount(analytics.liveWatchMinutesTotal),
  activeCities: list(analytics.activeCities, ({ city, registrations }) => ({
    city: text(city),
    registrations: amount(registrations),
  })),
});

export const readPromotedAd = (ad: Json): PromotedAd => ({
  id: id(ad.id),
  title: text(ad.title),
  description: text(ad.description),
  city: text(ad.city),
  price: ad.price == null ? undefined : number(ad.price),
  currency: text(ad.currency) || "RUB",
  isFree: flag(ad.isFree),
});

export const readFacets = (facets: Json): SadhuSangaFacets => ({
  cities: list(facets.cities, readFacet),
  languages: list(facets.languages, readFacet),
  topics: list(facets.topics, readFacet),
  mathas: list(facets.mathas, readFacet),
});

const readFacet = ({ value, count }: Json): Facet => ({ value: text(value).trim(), count: amount(count) });

export function readPushPreference(preference: Json): SadhuSangaPushPreference {
  const plain = (value: unknown) => text(value).trim().toLowerCase();
  const hour = (value: unknown, usual: number) => (value == null ? usual : number(value));
  return {
    enabled: flag(preference.enabled),
    reminder1h: preference.reminder1h == null || flag(preference.reminder1h),
    reminder10m: preference.reminder10m == null || flag(preference.reminder10m),
    city: plain(preference.city),
    language: plain(preference.language),
    topics: list(preference.topics, plain),
    useTimeWindow: flag(preference.useTimeWindow),
    startHour: hour(preference.startHour, 8),
    endHour: hour(preference.endHour, 22),
    timezone: text(preference.timezone),
  };
}
