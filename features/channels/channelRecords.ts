import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";
import { nextMoment } from "core/query/useInstantValue";
import { parsePostMedia } from "./postMedia";

export const channelRoles = ["owner", "admin", "editor", "subscriber"] as const;
export type ChannelRole = (typeof channelRoles)[number];

export type Channel = ReturnType<typeof readChannel>;
export const readChannel = (channel: Json, askedAt = nextMoment()) => ({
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
  /** When the server was asked, for `useInstantValue`. */
  askedAt,
  /** "live" or "scheduled" while there is a session. */
  liveStatus: text(channel.liveStatus),
  currentLiveSession: channel.currentLiveSession ? readLive(channel.currentLiveSession) : null,
  UpdatedAt: text(channel.UpdatedAt),
});

const readRole = (role: unknown): ChannelRole | undefined => oneOf(role, channelRoles);

export type ChannelPost = ReturnType<typeof readPost>;
export const readPost = (post: Json, askedAt = nextMoment()) => ({
  ID: id(post.ID),
  channelId: id(post.channelId),
  authorId: id(post.authorId),
  type: text(post.type),
  content: text(post.content),
  ...parsePostMedia(text(post.mediaJson)),
  /** "order_products" and "book_service" give the post a button. */
  ctaType: text(post.ctaType) || "none",
  /** What the author typed for the button, as the text of a JSON object. */
  ctaPayloadJson: text(post.ctaPayloadJson),
  /** Absent where the server doesn't say. */
  deliverPersonally: post.deliverPersonally == null ? undefined : flag(post.deliverPersonally),
  /** "published", or what the server calls a post that isn't. */
  status: text(post.status),
  isPinned: flag(post.isPinned),
  publishedAt: text(post.publishedAt),
  scheduledAt: text(post.scheduledAt),
  CreatedAt: text(post.CreatedAt),
  /** The emoji with which the reader has answered. */
  myReaction: text(post.myReaction),
  // Servers send them in one of two ways.
  views: number(post.stats?.views ?? post.viewCount),
  reactions: number(post.stats?.reactions ?? post.reactionCount),
  comments: number(post.stats?.comments ?? post.commentCount),
  shares: number(post.stats?.shares ?? post.shareCount),
  /** When the server was asked, for `useInstantValue`. */
  askedAt,
  /** In the feed, where posts of many channels meet. */
  channel: post.channel && {
    title: text(post.channel.title),
    isPublic: post.channel.isPublic == null || flag(post.channel.isPublic),
    isFollowing: flag(post.channel.isFollowing),
    followersCount: number(post.channel.followersCount),
  },
});

export type ChannelComment = ReturnType<typeof readComment>;
export const readComment = (comment: Json) => ({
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

export type ChannelMember = ReturnType<typeof readMember>;
export const readMember = ({ userId, role, userInfo = {} }: Json) => ({
  userId: id(userId),
  role: text(role),
  userInfo: {
    spiritualName: text(userInfo.spiritualName),
    karmicName: text(userInfo.karmicName),
    avatarUrl: text(userInfo.avatarUrl),
    nickname: (text(userInfo.nicknameDisplay) || text(userInfo.nickname)).replace(/^@/, ""),
  },
});

export type ChannelShowcase = ReturnType<typeof readShowcase>;
export const readShowcase = (showcase: Json) => ({
  ID: id(showcase.ID),
  title: text(showcase.title),
  /** With "service" in it, it shows services; else products. */
  kind: text(showcase.kind),
  /** What it shows, as the text of a JSON object. */
  filterJson: text(showcase.filterJson),
  position: number(showcase.position),
  isActive: flag(showcase.isActive),
});

export type ChannelLiveSession = ReturnType<typeof readLive>;
export const readLive = (live: Json) => ({
  id: id(live.id),
  /** "live", "scheduled", "ended" or "cancelled". */
  status: text(live.status),
  title: text(live.title),
  description: text(live.description),
  broadcastLanguage: text(live.broadcastLanguage) || "ru",
  scheduledAt: text(live.scheduledAt),
  startedAt: text(live.startedAt),
  accessPolicy: text(live.accessPolicy),
});

export type LiveParticipant = ReturnType<typeof readParticipant>;
export const readParticipant = (participant: Json) => ({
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

/** A stop on a preacher's way. */
export type RoadmapPoint = ReturnType<typeof readPoint>;
const readPoint = (point: Json) => ({
  id: id(point.id),
  title: text(point.title),
  status: oneOf(point.status, ["past", "current", "future"]) ?? "future",
  city: text(point.city),
  address: text(point.address),
  eventAt: text(point.eventAt),
  /** By whose clock that hour is meant: "Asia/Kolkata". Older stops name none. */
  timezone: text(point.timezone),
  note: text(point.note),
  latitude: point.latitude == null ? undefined : number(point.latitude),
  longitude: point.longitude == null ? undefined : number(point.longitude),
  mapUrl: text(point.mapUrl),
});

export type PreacherProfile = ReturnType<typeof readPreacher>;
export type PreacherEvent = PreacherProfile["events"][number];
export const readPreacher = (profile: Json) => ({
  bio: text(profile.bio),
  /** Days, as "1962-08-30". */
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

export type PreacherAnalytics = ReturnType<typeof readAnalytics>;
export const readAnalytics = (analytics: Json) => ({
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

export type PromotedAd = ReturnType<typeof readPromotedAd>;
const readPromotedAd = (ad: Json) => ({
  id: id(ad.id),
  title: text(ad.title),
  description: text(ad.description),
  city: text(ad.city),
  /** Absent when the author named none. */
  price: ad.price == null ? undefined : number(ad.price),
  currency: text(ad.currency) || "RUB",
  isFree: flag(ad.isFree),
});

export type SadhuSangaFacets = ReturnType<typeof readFacets>;
export const readFacets = (facets: Json) => ({
  cities: list(facets.cities, readFacet),
  languages: list(facets.languages, readFacet),
  topics: list(facets.topics, readFacet),
  mathas: list(facets.mathas, readFacet),
});

const readFacet = ({ value, count }: Json) => ({ value: text(value).trim(), count: amount(count) });

export type SadhuSangaPushPreference = ReturnType<typeof readPushPreference>;
export function readPushPreference(preference: Json) {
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

export type FollowStatus = ReturnType<typeof readFollowStatus>;
export const readFollowStatus = (status: Json) => ({
  isFollowing: flag(status.isFollowing),
  followersCount: number(status.followersCount),
});

export type PostsPage = ReturnType<typeof readPosts>;
export const readPosts = (page: Json, askedAt: number) => ({
  posts: list(page.posts, (post) => readPost(post, askedAt)),
  total: number(page.total),
  page: number(page.page),
  totalPages: number(page.totalPages),
  viewerRole: readRole(page.viewerRole),
});

/** What somebody is in a channel. A reader without a role has none. */
export type ChannelAnswer = ReturnType<typeof readAnswer>;
export function readAnswer({ channel = {}, viewerRole }: Json, askedAt: number) {
  const role = readRole(viewerRole);
  const known = readChannel(channel, askedAt);
  return { channel: { ...known, isFollowing: known.isFollowing || role === "subscriber" }, viewerRole: role };
}

export type FeedPage = ReturnType<typeof readFeed>;
export function readFeed(feed: Json, askedAt: number) {
  const every = number(feed.promotedInsertEvery);
  return {
    posts: list(feed.posts, (post) => readPost(post, askedAt)),
    promotedAds: list(feed.promotedAds, readPromotedAd),
    /** After how many posts an ad comes. */
    promotedInsertEvery: every >= 2 ? every : 4,
    totalPages: number(feed.totalPages),
  };
}

export type SadhuSangaRecommendation = ReturnType<typeof readRecommendation>;
export const readRecommendation = ({ channel = {}, score, reason }: Json, askedAt: number) => ({
  channel: readChannel(channel, askedAt),
  score: number(score),
  reason: text(reason),
});
