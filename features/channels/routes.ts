import type { RouteList } from "core/navigation/routes";

export type ChannelsRoutes = {
  ChannelsHub: undefined;
  ChannelDetails: ChannelDetailsParams;
  CreateChannel: undefined;
  ChannelPostComposer: ChannelPostComposerParams;
  ChannelManage: { channelId: number };
  ChannelTeam: { channelId: number };
  ChannelRoadmapManage: { channelId: number; pointId?: number };
  ChannelPreacherBioManage: { channelId: number };
};

export interface ChannelDetailsParams {
  channelId: number;
  /** "sadhu_sanga" opens the channel as a preacher's page. */
  source?: string;
  focusSection?: "seminars";
}

export interface ChannelPostComposerParams {
  channelId: number;
  /** The post to edit. Undefined for a new one. */
  postId?: number;
}

export const channelsRoutes: RouteList<ChannelsRoutes> = {
  ChannelsHub: { screen: () => import("./hub/ChannelsHubScreen") },
  ChannelDetails: { screen: () => import("./page/ChannelDetailsScreen"), subject: "channelId" },
  CreateChannel: { screen: () => import("./founding/CreateChannelScreen") },
  ChannelPostComposer: {
    screen: () => import("./composer/ChannelPostComposerScreen"),
    subject: ["channelId", "postId"],
  },
  ChannelManage: { screen: () => import("./manage/ChannelManageScreen"), subject: "channelId" },
  ChannelTeam: { screen: () => import("./team/ChannelTeamScreen"), subject: "channelId" },
  ChannelRoadmapManage: {
    screen: () => import("./preacher/roadmap/ChannelRoadmapManageScreen"),
    subject: "channelId",
  },
  ChannelPreacherBioManage: {
    screen: () => import("./preacher/biography/ChannelPreacherBioManageScreen"),
    subject: "channelId",
  },
};
