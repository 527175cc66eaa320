/*
 * Sends the requests of the channels area and turns the answers that screens use into records with
 * the readers of channelRecords. Reading goes through `getJson`, creating and other actions mostly
 * through `submit`, and edits through `apiClient`, whose answer has to be taken from `data`.
 * Channels, posts and recommendations also pass through `withRequestTime`, which gives their
 * readers the time of the request. The service keeps nothing between calls, so callers must hold
 * or reload the results themselves.
 */
import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { id, list, text, whole } from "core/api/records";
import { upload } from "core/files/upload";
import { withRequestTime } from "core/query/useInstantValue";
import { defaultQuestion } from "core/submit/questions";
import { submit } from "core/submit/submit";
import type { PickedFile } from "platform/files.types";
import {
  type Channel,
  type ChannelAnswer,
  type ChannelComment,
  type ChannelLiveSession,
  type ChannelMember,
  type ChannelPost,
  type ChannelRole,
  type ChannelShowcase,
  type FeedPage,
  type FollowStatus,
  type LiveParticipant,
  type PostsPage,
  type PreacherAnalytics,
  type PreacherProfile,
  type RoadmapPoint,
  readAnalytics,
  readAnswer,
  readChannel,
  readChannels,
  readComment,
  readFacets,
  readFeed,
  readFollowStatus,
  readLive,
  readMember,
  readParticipant,
  readPost,
  readPosts,
  readPreacher,
  readPushPreference,
  readRecommendation,
  readRoadmap,
  readShowcase,
  type SadhuSangaFacets,
  type SadhuSangaPushPreference,
  type SadhuSangaRecommendation,
} from "./channelRecords";
import type { PostImage } from "./postMedia";

/**
 * Shared by the channel list and the recommendations. Each field is optional.
 */
interface ChannelsQuery {
  page?: number;
  limit?: number;
  search?: string;
  city?: string;
  language?: string;
  topic?: string;
  /** Only the preachers' channels. */
  sadhuSanga?: boolean;
}

/**
 * Creating and editing both send this full form, so an edit must repeat the fields that didn't
 * change. `mediaJson` and `ctaPayloadJson` are JSON already turned into text, not objects.
 */
export interface PostRequest {
  type: "text" | "media";
  content: string;
  mediaJson: string;
  ctaType: string;
  ctaPayloadJson: string;
  deliverPersonally: boolean;
}

/**
 * All fields are required, and "followers" is the only access policy that can be requested.
 */
interface LiveRequest {
  title: string;
  description: string;
  broadcastLanguage: string;
  scheduledAt: string;
  accessPolicy: "followers";
}

/** Omitted fields are cleared on the server. */
export type PointRequest = Pick<RoadmapPoint, "title" | "status" | "city" | "address" | "note"> &
  Partial<Pick<RoadmapPoint, "eventAt" | "timezone" | "latitude" | "longitude">>;

export interface PreacherRequest extends Partial<Omit<PreacherProfile, "events">> {
  mathKey?: string;
  events: { title: string; eventDate?: string; description?: string; position: number }[];
}

/**
 * The id isn't part of the body; on an update it is in the path.
 */
type ShowcaseRequest = Omit<ChannelShowcase, "ID">;
type Moderation = "mute" | "unmute" | "block" | "unblock" | "kick";

/** API client for channels, posts, teams, broadcasts and showcases. */
export const channelService = {
  // The request is passed as a function, not as a promise, so that `withRequestTime` starts it
  // itself. The reader then gets the answer and `askedAt` as its two arguments.
  getFeed: (query: { page?: number; limit?: number } = {}): Promise<FeedPage> =>
    withRequestTime(() => getJson("/feed", query), readFeed),

  getChannels({ sadhuSanga, ...query }: ChannelsQuery = {}): Promise<Channel[]> {
    // The flag is sent as text, so true becomes "true". Undefined needs its own case, because
    // `String(undefined)` would send the word "undefined" as a value.
    const flags = { sadhuSanga: sadhuSanga === undefined ? undefined : String(sadhuSanga) };
    return withRequestTime(() => getJson("/channels", { ...query, ...flags }), readChannels);
  },

  // Each item wraps a channel with its score and reason, and all items share the time of this one
  // request.
  getSadhuSangaRecommendations: (query: ChannelsQuery = {}): Promise<SadhuSangaRecommendation[]> =>
    withRequestTime(
      () => getJson("/channels/sadhu-sanga/recommendations", query),
      ({ items }, askedAt) => list(items, (item) => readRecommendation(item, askedAt)),
    ),

  async getSadhuSangaFacets(): Promise<SadhuSangaFacets> {
    return readFacets(await getJson("/channels/sadhu-sanga/facets"));
  },

  getMyChannels: (query: { page?: number; limit?: number } = {}): Promise<Channel[]> =>
    withRequestTime(() => getJson("/channels/my", query), readChannels),

  createChannel: (channel: Pick<Channel, "title" | "description" | "isPublic">): Promise<Channel> =>
    withRequestTime(
      () => submit("/channels", channel, { shownIn: "portal.channelsHub.tabs.my" }),
      readChannel,
    ),

  getChannel: (channelId: number): Promise<ChannelAnswer> =>
    withRequestTime(() => getJson(`/channels/${channelId}`), readAnswer),

  // Calls that set or clear a state, such as follow, pin, publish and reaction, pass "retry".
  // Joining, moderating and tracking pass "no retry", and adding a broadcast, stop, comment or
  // showcase passes "ask". Pick the mode by the same pattern for a new call.
  followChannel: (channelId: number) => submit(`/channels/${channelId}/follow`, {}, "retry"),
  // Uses the same path as following; only the method tells them apart, and there is no body.
  unfollowChannel: (channelId: number) =>
    submit(`/channels/${channelId}/follow`, undefined, "retry", { method: "DELETE" }),

  async getFollowStatus(channelId: number): Promise<FollowStatus> {
    return readFollowStatus(await getJson(`/channels/${channelId}/follow-status`));
  },

  async getPreacherAnalytics(channelId: number): Promise<PreacherAnalytics> {
    return readAnalytics(await getJson(`/channels/${channelId}/preacher-analytics`));
  },

  /** Rejects with 404 until a profile exists. */
  async getPreacherProfile(channelId: number): Promise<PreacherProfile> {
    return readPreacher(await getJson(`/channels/${channelId}/preacher-profile`));
  },

  updatePreacherProfile: (channelId: number, profile: PreacherRequest) =>
    apiClient.put(`/channels/${channelId}/preacher-profile`, profile),

  /** The planned or running broadcast. */
  async getChannelLive(channelId: number): Promise<ChannelLiveSession | null> {
    // An answer without a session is a normal case and gives null, whereas a failed request
    // rejects.
    const { session } = await getJson(`/channels/${channelId}/live`);
    return session ? readLive(session) : null;
  },

  async createChannelLive(channelId: number, live: LiveRequest): Promise<ChannelLiveSession> {
    return readLive(await submit(`/channels/${channelId}/live`, live, "ask"));
  },

  // Of a broadcast that exists, only the language can be changed here; its state moves through
  // start, end and cancel.
  updateChannelLive: (channelId: number, liveId: number, live: { broadcastLanguage: string }) =>
    apiClient.patch(`/channels/${channelId}/live/${liveId}`, live).then(({ data }) => readLive(data)),
  startChannelLive: (channelId: number, liveId: number) => moveLive(channelId, liveId, "start"),
  endChannelLive: (channelId: number, liveId: number) => moveLive(channelId, liveId, "end"),
  cancelChannelLive: (channelId: number, liveId: number) => moveLive(channelId, liveId, "cancel"),

  /** Returns the id of the broadcast's room. */
  async joinChannelLive(channelId: number, liveId: number, participantName: string): Promise<number> {
    const guest = { participantName, metadata: { platform: "mobile" } };
    // The answer must be awaited before `roomId` is taken from it, hence the inner brackets. Only
    // the id is returned; the rest of the answer is dropped.
    return id((await submit(`/channels/${channelId}/live/${liveId}/join`, guest, "no retry")).roomId);
  },

  /** Removes the user from the participants of a broadcast. */
  async leaveChannelLive(channelId: number, liveId: number): Promise<void> {
    await submit(`/channels/${channelId}/live/${liveId}/leave`, {}, "no retry");
  },

  async listChannelLiveParticipants(channelId: number, liveId: number): Promise<LiveParticipant[]> {
    const { participants } = await getJson(`/channels/${channelId}/live/${liveId}/participants`);
    return list(participants, readParticipant);
  },

  // Returns the participants from the answer, so the caller can replace its list without a second
  // request.
  async moderateChannelLiveParticipant(
    channelId: number,
    liveId: number,
    moderation: { targetUserId: number; action: Moderation; reason: string },
  ): Promise<LiveParticipant[]> {
    const data = await submit(`/channels/${channelId}/live/${liveId}/moderation`, moderation, "no retry");
    return list(data.participants, readParticipant);
  },

  async getRoadmap(channelId: number): Promise<RoadmapPoint[]> {
    return readRoadmap(await getJson(`/channels/${channelId}/roadmap`));
  },

  createRoadmapPoint: (channelId: number, point: PointRequest) =>
    submit(`/channels/${channelId}/roadmap`, point, "ask"),
  updateRoadmapPoint: (channelId: number, pointId: number, point: PointRequest) =>
    apiClient.patch(`/channels/${channelId}/roadmap/${pointId}`, point),
  deleteRoadmapPoint: (channelId: number, pointId: number) =>
    apiClient.delete(`/channels/${channelId}/roadmap/${pointId}`),
  setCurrentRoadmapPoint: (channelId: number, pointId: number) =>
    submit(`/channels/${channelId}/roadmap/${pointId}/set-current`, {}, "no retry"),
  reorderRoadmapPoints: (channelId: number, orderedIds: number[]) =>
    apiClient.put(`/channels/${channelId}/roadmap/reorder`, { orderedIds }),

  async getSadhuSangaPushPreference(): Promise<SadhuSangaPushPreference> {
    return readPushPreference(await getJson("/channels/sadhu-sanga/push-preferences"));
  },

  // The answer runs through the same reader as a fresh load, so city, language and topics in the
  // result are trimmed and lower-cased and may differ in form from what was passed in.
  async updateSadhuSangaPushPreference(
    preference: SadhuSangaPushPreference,
  ): Promise<SadhuSangaPushPreference> {
    const { data } = await apiClient.put("/channels/sadhu-sanga/push-preferences", preference);
    return readPushPreference(data);
  },

  // `apiClient` resolves to a response, so `data` is unwrapped before the reader sees it; `submit`
  // and `getJson` already give the content. Both access fields are required: to change just one,
  // pass the current value of the other.
  updateChannel: (channelId: number, access: Pick<Channel, "isPublic" | "timezone">) =>
    withRequestTime(async () => (await apiClient.patch(`/channels/${channelId}`, access)).data, readChannel),
  updateBranding: (channelId: number, branding: Pick<Channel, "description">) =>
    withRequestTime(
      async () => (await apiClient.patch(`/channels/${channelId}/branding`, branding)).data,
      readChannel,
    ),

  uploadCover: (channelId: number, picture: PickedFile): Promise<Channel> =>
    withRequestTime(
      () => upload(`/channels/${channelId}/cover/upload`, picture, { part: "cover" }),
      readChannel,
    ),

  // The path holds no post id, so a picture can be uploaded before its post exists. The caller
  // puts the result into the post's `mediaJson`.
  async uploadPostImage(channelId: number, picture: PickedFile): Promise<PostImage> {
    const path = `/channels/${channelId}/posts/media/upload`;
    return whole(await upload(path, picture, { part: "media" }));
  },

  // The person is named by user id or by nickname; one of them is required, and the role always
  // is.
  addMember: (
    channelId: number,
    member: ({ userId: number } | { nickname: string }) & { role: ChannelRole },
  ) => submit(`/channels/${channelId}/members`, member, "no retry"),

  async listMembers(channelId: number): Promise<ChannelMember[]> {
    return list((await getJson(`/channels/${channelId}/members`)).members, readMember);
  },

  updateMemberRole: (channelId: number, userId: number, role: ChannelRole) =>
    apiClient.patch(`/channels/${channelId}/members/${userId}`, { role }),
  removeMember: (channelId: number, userId: number) =>
    apiClient.delete(`/channels/${channelId}/members/${userId}`),

  createPost(channelId: number, post: PostRequest): Promise<ChannelPost> {
    const path = `/channels/${channelId}/posts`;
    // Copies the default question and replaces just its message. `as const` keeps the message's
    // type as this exact key instead of any string.
    const question = { ...defaultQuestion, message: "portal.channelPostComposer.alerts.second" } as const;
    return withRequestTime(() => submit(path, post, { question }), readPost);
  },

  listPosts(
    channelId: number,
    { includeDraft, ...query }: { page?: number; limit?: number; includeDraft?: boolean } = {},
  ): Promise<PostsPage> {
    // False is sent as "false", while undefined leaves the choice to the server.
    const flags = { includeDraft: includeDraft === undefined ? undefined : String(includeDraft) };
    return withRequestTime(() => getJson(`/channels/${channelId}/posts`, { ...query, ...flags }), readPosts);
  },

  // Looks through the channel's posts page by page, drafts included, with one request after
  // another. A post on page 3 of 5 takes three requests; an unknown id takes all five and gives
  // null. It calls `this.listPosts`, so it must be called on the service and not passed around as
  // a bare function.
  async findPost(channelId: number, postId: number): Promise<ChannelPost | null> {
    for (let page = 1; ; page++) {
      const { posts, totalPages } = await this.listPosts(channelId, { page, limit: 100, includeDraft: true });
      const post = posts.find(({ ID }) => ID === postId);
      // The page check also ends the loop for an empty channel: with 0 pages, page 1 is already
      // past the end. `find` gives undefined for no match, which becomes null here.
      if (post || page >= totalPages) return post ?? null;
    }
  },

  updatePost: (channelId: number, postId: number, post: PostRequest) =>
    apiClient.patch(`/channels/${channelId}/posts/${postId}`, post),
  pinPost: (channelId: number, postId: number) => submit(`${pathOf(channelId, postId)}/pin`, {}, "retry"),
  unpinPost: (channelId: number, postId: number) =>
    submit(`${pathOf(channelId, postId)}/pin`, undefined, "retry", { method: "DELETE" }),
  publishPost: (channelId: number, postId: number) =>
    submit(`${pathOf(channelId, postId)}/publish`, {}, "retry"),
  schedulePost: (channelId: number, postId: number, scheduledAt: string) =>
    submit(`${pathOf(channelId, postId)}/schedule`, { scheduledAt }, "retry"),

  // Sent without a retry, like the view and share calls below, since a repeated request could be
  // counted twice.
  trackPostCtaClick: (channelId: number, postId: number) =>
    submit(`${pathOf(channelId, postId)}/cta-click`, {}, "no retry"),
  trackView: (channelId: number, postId: number) =>
    submit(`${pathOf(channelId, postId)}/view`, {}, "no retry"),
  trackShare: (channelId: number, postId: number) =>
    submit(`${pathOf(channelId, postId)}/share`, {}, "no retry"),

  setReaction: (channelId: number, postId: number, emoji: string) =>
    submit(`${pathOf(channelId, postId)}/reactions`, { emoji }, "retry"),
  // Needs no emoji, as a post has just one reaction of the user, kept in `myReaction`.
  removeReaction: (channelId: number, postId: number) =>
    submit(`${pathOf(channelId, postId)}/reactions`, undefined, "retry", { method: "DELETE" }),

  /** Newest first. The returned cursor leads to the next page. */
  async listComments(
    channelId: number,
    postId: number,
    query: { limit?: number; cursor?: string } = {},
  ): Promise<{ comments: ChannelComment[]; nextCursor: string }> {
    const data = await getJson(`${pathOf(channelId, postId)}/comments`, query);
    // Pass `nextCursor` back as `cursor` to go on. It is a string even if the answer has none.
    return { comments: list(data.comments, readComment), nextCursor: text(data.nextCursor) };
  },

  // The new comment is read like those of `listComments`, so it can join a loaded list as it is.
  async addComment(channelId: number, postId: number, body: string): Promise<ChannelComment> {
    const path = `${pathOf(channelId, postId)}/comments`;
    return readComment(await submit(path, { body }, "ask"));
  },

  /** Returns for each tip whether the user has dismissed it for good. */
  async getPromptStatus(keys: string[]): Promise<Record<string, boolean>> {
    // The keys travel as one value, "a,b" for two tips, so a key must not contain a comma.
    const data = await getJson("/channels/prompts/status", { keys: keys.join(",") });
    // Without a status the result is an empty record, so looking up a tip gives undefined, which
    // counts as not dismissed in a plain truth check.
    return whole(data.status ?? {});
  },

  // The key is free text and is encoded to stay a single path segment: "a/b" becomes "a%2Fb". The
  // numeric ids in the other paths don't need this.
  dismissPrompt: (key: string) =>
    submit(`/channels/prompts/${encodeURIComponent(key)}/dismiss`, {}, "no retry"),
  trackPromotedAdClick: (adId: number) => submit(`/channels/promoted-ads/${adId}/click`, {}, "no retry"),

  async listShowcases(channelId: number): Promise<ChannelShowcase[]> {
    return list((await getJson(`/channels/${channelId}/showcases`)).showcases, readShowcase);
  },

  createShowcase: (channelId: number, showcase: ShowcaseRequest) =>
    submit(`/channels/${channelId}/showcases`, showcase, "ask"),
  // Accepts any part of the fields, such as `isActive` alone, whereas creating a showcase needs
  // all of them.
  updateShowcase: (channelId: number, showcaseId: number, changes: Partial<ShowcaseRequest>) =>
    apiClient.patch(`/channels/${channelId}/showcases/${showcaseId}`, changes),
  deleteShowcase: (channelId: number, showcaseId: number) =>
    apiClient.delete(`/channels/${channelId}/showcases/${showcaseId}`),
};

/**
 * Base for the paths below a post: channel 3 and post 7 give "/channels/3/posts/7". It may be
 * defined after the service because it is used only when a method runs.
 */
const pathOf = (channelId: number, postId: number) => `/channels/${channelId}/posts/${postId}`;

/**
 * Shared by start, end and cancel; `move` becomes the last part of the path. The result is the
 * broadcast as the answer describes it, so callers should take the new status from there. A failed
 * request rejects before anything is read.
 */
async function moveLive(channelId: number, liveId: number, move: string): Promise<ChannelLiveSession> {
  const data = await submit(`/channels/${channelId}/live/${liveId}/${move}`, {}, "no retry");
  return readLive(data);
}
