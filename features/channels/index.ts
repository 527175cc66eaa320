export type {
  Channel,
  ChannelAnswer,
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
export { useJoinLive } from "./preacher/live/useJoinLive";
export type { ChannelDetailsParams, ChannelPostComposerParams } from "./routes";
