export type {
  Channel,
  ChannelComment,
  ChannelLiveSession,
  ChannelMember,
  ChannelPost,
  ChannelRole,
  ChannelShowcase,
  FeedPage,
  FollowStatus,
  LiveParticipant,
  PostsPage,
  PreacherAnalytics,
  PreacherProfile,
  PromotedAd,
  RoadmapPoint,
  SadhuSangaFacets,
  SadhuSangaPushPreference,
  SadhuSangaRecommendation,
} from "./channelRecords";
export { channelService } from "./channelService";
export { channelsKeys } from "./channelsQueries";
export { FollowButton } from "./FollowButton";
export { useJoinLive } from "./preacher/live/useJoinLive";
export { showSeminarRoute } from "./preacher/seminars/seminarRoute";
export { withDates } from "./preacher/seminars/useSeminars";
export type { ChannelDetailsParams, ChannelPostComposerParams } from "./routes";
export { useFollowing } from "./useFollowing";
