/*
 * Turns the server's JSON into records of a known form, so that screens needn't check the fields
 * again. Plain records are built with `shape`, a map from field to reader; those that need the
 * request time or a default for a whole nested object are functions. The exported types are the
 * readers' return types, so changing a reader changes its type too. Page readers hand the same
 * `askedAt` down to each post or channel they contain.
 */
import { choice, flag, id, type Json, list, many, number, oneOf, shape, text } from "core/api/records";
import { parsePostMedia } from "./postMedia";

/**
 * Serves twice: as the source of the `ChannelRole` type and as the list that `readRole` checks at
 * run time. The checks in channelRights name the roles themselves, so a role added here has no
 * rights until it is added there.
 */
export const channelRoles = ["owner", "admin", "editor", "subscriber"] as const;
export type ChannelRole = (typeof channelRoles)[number];

export type Channel = ReturnType<typeof readChannel>;
/**
 * Calls `readLive`, which is defined further down. That works because the call happens only when a
 * channel is read, after the whole module has run.
 */
export const readChannel = (channel: Json, askedAt: number) => ({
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
  /** From `withRequestTime`, for `useInstantValue`. */
  askedAt,
  /** "live" or "scheduled" while there is a session, else empty. */
  liveStatus: text(channel.liveStatus),
  currentLiveSession: channel.currentLiveSession ? readLive(channel.currentLiveSession) : null,
  UpdatedAt: text(channel.UpdatedAt),
});

export const readChannels = ({ channels }: Json, askedAt: number) =>
  list(channels, (channel) => readChannel(channel, askedAt));

/**
 * A role outside the list becomes undefined, and for that both checks in channelRights return
 * false.
 */
const readRole = (role: unknown): ChannelRole | undefined => oneOf(role, channelRoles);

export type ChannelPost = ReturnType<typeof readPost>;
/**
 * A count in `stats` wins even if it is 0, because `??` moves on only for null or undefined:
 * `stats.views` 0 with `viewCount` 12 gives 0. In the nested channel, a missing `isPublic` counts
 * as public, and a post without a channel keeps the empty value it came with.
 */
export const readPost = (post: Json, askedAt: number) => ({
  ID: id(post.ID),
  channelId: id(post.channelId),
  authorId: id(post.authorId),
  type: text(post.type),
  content: text(post.content),
  ...parsePostMedia(text(post.mediaJson)),
  /** "order_products" and "book_service" give the post a button. */
  ctaType: text(post.ctaType) || "none",
  /** JSON text that the author typed for the button. */
  ctaPayloadJson: text(post.ctaPayloadJson),
  /** Undefined if the server doesn't send it. */
  deliverPersonally: post.deliverPersonally == null ? undefined : flag(post.deliverPersonally),
  /** "published" or another server status, such as "draft". */
  status: text(post.status),
  isPinned: flag(post.isPinned),
  publishedAt: text(post.publishedAt),
  scheduledAt: text(post.scheduledAt),
  CreatedAt: text(post.CreatedAt),
  /** Emoji of the user's own reaction. */
  myReaction: text(post.myReaction),
  // Depending on the server, counts come in `stats` or as separate fields.
  views: number(post.stats?.views ?? post.viewCount),
  reactions: number(post.stats?.reactions ?? post.reactionCount),
  comments: number(post.stats?.comments ?? post.commentCount),
  shares: number(post.stats?.shares ?? post.shareCount),
  /** From `withRequestTime`, for `useInstantValue`. */
  askedAt,
  /** Only set in the feed, which mixes posts of many channels. */
  channel: post.channel && {
    title: text(post.channel.title),
    isPublic: post.channel.isPublic == null || flag(post.channel.isPublic),
    isFollowing: flag(post.channel.isFollowing),
    followersCount: number(post.channel.followersCount),
  },
});

export type ChannelComment = ReturnType<typeof readComment>;
/**
 * In a shape, a shorthand such as `id` means that the field and its reader have the same name.
 */
export const readComment = shape({
  ID: id,
  userId: id,
  body: text,
  CreatedAt: text,
  user: shape({
    id,
    spiritualName: text,
    karmicName: text,
    avatarUrl: text,
  }),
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
export const readShowcase = shape({
  ID: id,
  title: text,
  /** Shows services if it contains "service", else products. */
  kind: text,
  /** JSON text of the filter. */
  filterJson: text,
  position: number,
  isActive: flag,
});

export type ChannelLiveSession = ReturnType<typeof readLive>;
export const readLive = shape({
  id,
  /** "live", "scheduled", "ended" or "cancelled". */
  status: text,
  title: text,
  description: text,
  // `||` rather than `??`, so that an empty text gets the fallback as well.
  broadcastLanguage: (value) => text(value) || "ru",
  scheduledAt: text,
  startedAt: text,
  accessPolicy: text,
});

export type LiveParticipant = ReturnType<typeof readParticipant>;
export const readParticipant = shape({
  userId: id,
  spiritualName: text,
  karmicName: text,
  isActive: flag,
  isMuted: flag,
  isBlocked: flag,
  joinCount: number,
});

/** All stops: the current one first, then future and past ones. */
export const readRoadmap = ({ current, future, past }: Json): RoadmapPoint[] => [
  ...(current ? [readPoint(current)] : []),
  ...list(future, readPoint),
  ...list(past, readPoint),
];

/** A stop on a preacher's route. */
export type RoadmapPoint = ReturnType<typeof readPoint>;
/**
 * Must stay a constant above any shape that takes it directly; `readRoadmap` may stand before it
 * because it uses it only when called.
 */
const readPoint = shape({
  id,
  title: text,
  status: choice(["past", "current", "future"], "future"),
  city: text,
  address: text,
  eventAt: text,
  /** IANA timezone of `eventAt`, such as "Asia/Kolkata". Empty in older records. */
  timezone: text,
  note: text,
  // A missing coordinate stays undefined, so a stop without a position can be told from one at 0
  // degrees.
  latitude: (value) => (value == null ? undefined : number(value)),
  longitude: (value) => (value == null ? undefined : number(value)),
  mapUrl: text,
});

export type PreacherProfile = ReturnType<typeof readPreacher>;
export type PreacherEvent = PreacherProfile["events"][number];
export const readPreacher = shape({
  bio: text,
  /** Dates such as "1962-08-30". */
  birthDate: text,
  birthPlace: text,
  departureDate: text,
  // A reader also receives the whole record as its second argument. The field's own value is
  // skipped here because the name may have to come from `mathKey` instead.
  organizationName: (_, { organizationName, mathKey }) => text(organizationName) || text(mathKey),
  events: many(
    shape({
      id,
      title: text,
      eventDate: text,
      description: text,
      position: number,
    }),
  ),
});

/**
 * Lifts negative numbers to zero: -3 becomes 0, while 12 stays 12.
 */
const amount = (value: unknown) => Math.max(0, number(value));

export type PreacherAnalytics = ReturnType<typeof readAnalytics>;
export const readAnalytics = shape({
  totalLectureViews: amount,
  seminarRegistrations: amount,
  liveSessionsTotal: amount,
  liveUniqueViewersTotal: amount,
  liveWatchMinutesTotal: amount,
  activeCities: many(
    shape({
      city: text,
      registrations: amount,
    }),
  ),
});

export type PromotedAd = ReturnType<typeof readPromotedAd>;
const readPromotedAd = shape({
  id,
  title: text,
  description: text,
  city: text,
  /** Undefined if the author set no price. */
  price: (value) => (value == null ? undefined : number(value)),
  // Filled in even when `price` is undefined, so a currency alone doesn't mean that there is a
  // price.
  currency: (value) => text(value) || "RUB",
  isFree: flag,
});

/**
 * Has to be defined before `readFacets`, which passes it to `many` while the module loads. Values
 * are trimmed but keep their case.
 */
const readFacet = shape({ value: (value) => text(value).trim(), count: amount });

export type SadhuSangaFacets = ReturnType<typeof readFacets>;
export const readFacets = shape({
  cities: many(readFacet),
  languages: many(readFacet),
  topics: many(readFacet),
  mathas: many(readFacet),
});

export type SadhuSangaPushPreference = ReturnType<typeof readPushPreference>;
/**
 * Both reminders are on unless the server sends a value that says otherwise. City, language and
 * topics are trimmed and lower-cased, so " Delhi " and "delhi" compare as equal; the timezone is
 * left as sent, since IANA names contain capitals.
 */
export function readPushPreference(preference: Json) {
  const plain = (value: unknown) => text(value).trim().toLowerCase();
  // Only null or undefined gives the fallback. An hour of 0 is midnight and must stay 0, which
  // `||` would turn into 8 or 22.
  const hour = (value: unknown, fallback: number) => (value == null ? fallback : number(value));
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
export const readFollowStatus = shape({
  isFollowing: flag,
  followersCount: number,
});

export type PostsPage = ReturnType<typeof readPosts>;
export const readPosts = (page: Json, askedAt: number) => ({
  posts: list(page.posts, (post) => readPost(post, askedAt)),
  total: number(page.total),
  page: number(page.page),
  totalPages: number(page.totalPages),
  viewerRole: readRole(page.viewerRole),
});

/** A channel with the user's role in it, which readers don't have. */
export type ChannelAnswer = ReturnType<typeof readAnswer>;
/**
 * A subscriber counts as following even if the channel's own flag is off. For the other roles the
 * flag alone decides: an editor whose flag is off isn't following.
 */
export function readAnswer({ channel = {}, viewerRole }: Json, askedAt: number) {
  const role = readRole(viewerRole);
  const known = readChannel(channel, askedAt);
  return { channel: { ...known, isFollowing: known.isFollowing || role === "subscriber" }, viewerRole: role };
}

export type FeedPage = ReturnType<typeof readFeed>;
export function readFeed(feed: Json, askedAt: number) {
  // Values below 2 are replaced: 0 or 1 gives 4, while 2 stays 2 and 7 stays 7.
  const every = number(feed.promotedInsertEvery);
  return {
    posts: list(feed.posts, (post) => readPost(post, askedAt)),
    promotedAds: list(feed.promotedAds, readPromotedAd),
    /** Number of posts between two ads. */
    promotedInsertEvery: every >= 2 ? every : 4,
    totalPages: number(feed.totalPages),
  };
}

export type SadhuSangaRecommendation = ReturnType<typeof readRecommendation>;
/**
 * A missing channel is read as an empty object, which gives a record with the readers' fallbacks,
 * such as "UTC" for the timezone, instead of an exception.
 */
export const readRecommendation = ({ channel = {}, score, reason }: Json, askedAt: number) => ({
  channel: readChannel(channel, askedAt),
  score: number(score),
  reason: text(reason),
});
